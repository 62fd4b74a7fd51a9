import { graphql } from '~/core/graphql';

export const GET_MY_REFERRAL_CODE = graphql(`query myReferralCode { me { id referralCode } }`);

export const JOIN_REFERRAL_PROGRAM_MUTATION = graphql(`
  mutation userJoinReferalProgram { joinReferralProgram { user { id referralCode } } }
`);

export const GET_REFERRALS = graphql(`
  query getReferrals {
    me {
      id
      referrals {
        id
        referredUserFirstname
        step
        eligibleRewards { __typename id ... on EligibleShopDiscountReward { expirationDate } }
        claimedReward { __typename id ... on UserShopDiscountReward { expirationDate } }
      }
    }
  }
`);

export const GET_REFERRAL = graphql(`
  query getReferral($referralId: ID!) {
    me {
      id
      referral(id: $referralId) {
        id
        referredUserFirstname
        eligibleRewards {
          __typename
          id
          reward { __typename id ... on ShopDiscountReward { shopName } }
          ... on EligibleShopDiscountReward { expirationDate }
        }
      }
    }
  }
`);

export const GET_MY_EMAIL_INFO = graphql(`query getMyEmailInfo { me { id email isEmailVerified } }`);

export const CLAIM_REFERRAL_REWARD_MUTATION = graphql(`
  mutation claimReferralReward($eligibleRewardId: ID!, $referralId: ID!) {
    claimReferralReward(input: { eligibleRewardId: $eligibleRewardId, referralId: $referralId }) {
      referringUserReferral {
        id
        step
        claimedReward { __typename id ... on UserShopDiscountReward { expirationDate } }
      }
    }
  }
`);
