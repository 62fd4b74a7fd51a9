/*
 * Answers the GraphQL fields on a user's referrals and the two mutations for joining the program
 * and claiming a reward. The fields turn a stored referral into what the schema shows, while the
 * mutations change the signed-in user's record in place. A claim finds its referral through that
 * same user, so it can't reach into another user's list.
 */
import { randomBytes } from 'node:crypto';
import type { User } from '../database';
import { ApiError, badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import type { StoredReferral } from './records';

const findReferral = ({ referral }: User, id: string) => referral.referrals.find(one => one.id === id);

export const referralResolvers: Resolvers = {
  User: {
    referrals: ({ referral }: User) => referral.referrals,
    referral: (user: User, { id }) => findReferral(user, id) ?? null,
  },

  ReferringUserReferral: {
    referredUserFirstname: ({ friendId, firstName }: StoredReferral, _, { accounts }) =>
      friendId ? accounts.findFirstName(friendId) : (firstName ?? null),
    // shopName serves as the id of the inner reward, while the outer id is the one that a claim
    // sends back.
    eligibleRewards: ({ rewards }: StoredReferral) =>
      rewards.map(({ id, shopName, expirationDate }) => ({
        __typename: 'EligibleShopDiscountReward',
        id,
        expirationDate,
        reward: { __typename: 'ShopDiscountReward', id: shopName, shopName },
      })),
    claimedReward({ rewards, claimedRewardId }: StoredReferral) {
      const claimed = rewards.find(({ id }) => id === claimedRewardId);
      return (
        claimed && { __typename: 'UserShopDiscountReward', id: claimed.id, expirationDate: claimed.expirationDate }
      );
    },
  },

  Mutation: {
    joinReferralProgram(_, __, context) {
      const user = requireUser(context);
      // Five bytes give ten hex digits. An existing code stays, since it may already be in links.
      user.referralCode ??= randomBytes(5).toString('hex').toUpperCase();
      return { user };
    },

    claimReferralReward(_, { input: { referralId, eligibleRewardId } }, context) {
      const user = requireUser(context);
      const referral = findReferral(user, referralId);
      const reward = referral?.rewards.find(({ id }) => id === eligibleRewardId);
      if (!referral || !reward) throw badInput(`Unknown reward: ${eligibleRewardId}`);
      // The answer to the first claim may have been lost.
      if (referral.claimedRewardId === reward.id) return { referringUserReferral: referral };
      if (referral.claimedRewardId) throw new ApiError('REWARD_ALREADY_CLAIMED');
      // This and the expiry come after the checks for an earlier claim, so repeating a successful
      // claim still works once the reward has expired.
      if (!user.isEmailVerified) throw new ApiError('EMAIL_NOT_VERIFIED');
      if (reward.expirationDate && Date.parse(reward.expirationDate) < context.now()) {
        throw new ApiError('REWARD_EXPIRED');
      }
      referral.claimedRewardId = reward.id;
      return { referringUserReferral: referral };
    },
  },
};
