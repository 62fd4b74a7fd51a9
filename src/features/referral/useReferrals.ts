import { useQuery } from '@apollo/client/react';
import { GET_REFERRALS } from './documents';
import { filterHandledEligibleReward, getReferralStepFromStepId } from './handledReferrals';

/** The friends whom the user invited, as far as this version knows what to say of them. */
export function useReferrals() {
  const { data, refetch, error } = useQuery(GET_REFERRALS);
  const referrals = (data?.me?.referrals ?? [])
    .filter(({ step }) => getReferralStepFromStepId(step))
    .map(referral => ({ ...referral, eligibleRewards: filterHandledEligibleReward(referral.eligibleRewards) }));
  return { referrals, isLoading: !data && !error, hasFailed: !data && !!error, refetch };
}

export type HandledReferral = ReturnType<typeof useReferrals>['referrals'][number];
