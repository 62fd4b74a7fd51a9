/** @jest-environment node */
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';
import { unlockRewards } from './records';

const REFERRALS = `{ me { referrals {
  id referredUserFirstname step
  eligibleRewards { id reward { ... on ShopDiscountReward { shopName } } }
  claimedReward { id }
} } }`;

const CLAIM = `mutation ($referralId: ID!, $eligibleRewardId: ID!) {
  claimReferralReward(input: { referralId: $referralId, eligibleRewardId: $eligibleRewardId }) {
    referringUserReferral { id claimedReward { id ... on UserShopDiscountReward { expirationDate } } }
  }
}`;

/**
 * The code of the invitation travels as the content of the campaign attribution.
 */
const SIGN_UP = `mutation ($code: String) {
  createUser(createUserData: {
    firstName: "Ben", isNewsletterActivated: false, locale: en, campaignAttribution: { source: "referral", content: $code }
  }) { id }
}`;

it('follows an invitation from the code of the link to the claimed reward', async () => {
  const backend = createBackend();
  await signUp(backend, 'ada');
  const send = sendTo(backend, 'ada');
  const join = () => send({ query: 'mutation { joinReferralProgram { user { referralCode } } }' });
  const joined = await join();
  // Joining again keeps the code: a new one would no longer match the links already sent.
  expect(await join()).toEqual(joined);
  const ada = backend.database.users.get('ada');
  if (!ada?.referralCode) throw new Error('No code');

  await sendTo(backend, 'ben')({ query: SIGN_UP, variables: { code: ada.referralCode } });
  const read = async () => (await send<{ me: { referrals: unknown } }>({ query: REFERRALS })).data?.me.referrals;
  const waiting = { referredUserFirstname: 'Ben', step: 'WAITING_REFERRED_USER_SUBSCRIPTION' };
  expect(await read()).toMatchObject([{ ...waiting, eligibleRewards: [], claimedReward: null }]);

  // The stored object itself, so unlocking rewards on it below changes what the backend reads.
  const [referral] = ada.referral.referrals;
  // Looks the reward up at each call, because unlockRewards replaces the list and its ids. Gives
  // the error code if there is one, otherwise the data.
  const claim = async (index: number, uid = 'ada') => {
    const variables = { referralId: referral.id, eligibleRewardId: referral.rewards[index].id };
    const { data, errors } = await sendTo(backend, uid)({ query: CLAIM, variables });
    return errors?.[0].extensions.code ?? data;
  };
  // Rewards last 90 days, so a payment 91 days ago leaves them one day past their end.
  unlockRewards(referral, Date.now() - 91 * 86_400_000);
  expect(await claim(0)).toBe('REWARD_EXPIRED');
  unlockRewards(referral, Date.now());
  expect(await read()).toMatchObject([
    { eligibleRewards: [{ reward: { shopName: 'QRN Training' } }, { reward: { shopName: 'QRN Nutrition' } }] },
  ]);
  // Ben has an account, but a referral is looked up among the caller's own, so Ada's is unknown to
  // him.
  expect(await claim(0, 'ben')).toBe('BAD_USER_INPUT');
  ada.isEmailVerified = false;
  expect(await claim(0)).toBe('EMAIL_NOT_VERIFIED');
  ada.isEmailVerified = true;

  const claimed = await claim(0);
  // Repeating the same claim gives the same answer; only another reward is refused.
  expect(await claim(0)).toEqual(claimed);
  expect(await claim(1)).toBe('REWARD_ALREADY_CLAIMED');
  expect(await read()).toMatchObject([{ claimedReward: { id: referral.rewards[0].id } }]);
});
