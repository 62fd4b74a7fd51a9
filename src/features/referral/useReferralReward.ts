import { useQuery } from '@apollo/client/react';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { CLAIM_REFERRAL_REWARD_MUTATION, GET_MY_EMAIL_INFO, GET_REFERRAL } from './documents';
import { filterHandledEligibleReward } from './handledReferrals';

/** What one friend has earned the user, and the address that the chosen code goes to. */
export function useReferralReward({ referralId }: { referralId: string }) {
  const referralQuery = useQuery(GET_REFERRAL, { variables: { referralId }, fetchPolicy: 'cache-first' });
  const emailQuery = useQuery(GET_MY_EMAIL_INFO, { fetchPolicy: 'cache-first' });
  const [claim] = useChange(CLAIM_REFERRAL_REWARD_MUTATION);

  /** Whether the reward is the user's now. */
  async function claimReward(eligibleRewardId: string, shopName: string) {
    const { data } = await claim({ eligibleRewardId, referralId });
    if (!data) return false;
    toast.showSuccess(i18n._('Your {shopName} code has been sent to your email address!', { shopName }));
    return true;
  }

  const me = referralQuery.data?.me;
  const referral = me?.referral && {
    ...me.referral,
    eligibleRewards: filterHandledEligibleReward(me.referral.eligibleRewards),
  };
  const emailInfo = emailQuery.data?.me;
  return {
    referral,
    emailInfo,
    claimReward,
    isLoading: (!me && !referralQuery.error) || (!emailInfo && !emailQuery.error),
    hasFailed: !me || !emailInfo,
    refetch: () => Promise.all([referralQuery.refetch(), emailQuery.refetch()]),
  };
}

type Referral = NonNullable<ReturnType<typeof useReferralReward>['referral']>;
export type OfferedReward = Referral['eligibleRewards'][number];
export type EmailInfo = NonNullable<ReturnType<typeof useReferralReward>['emailInfo']>;
