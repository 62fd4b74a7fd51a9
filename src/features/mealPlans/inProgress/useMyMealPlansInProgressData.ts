import { NetworkStatus } from '@apollo/client';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { GET_ENROLLED_MEAL_PLANS, MEAL_PLAN_IN_PROGRESS_LIMIT } from './documents';

/** The meal plans that the user follows. */
export function useMyMealPlansInProgressData() {
  const { data, loading, networkStatus, ...query } = usePaginatedQuery(GET_ENROLLED_MEAL_PLANS, {
    variables,
    pagination: {
      limit: MEAL_PLAN_IN_PROGRESS_LIMIT,
      getDataCount: ({ me }) => me?.enrolledMealPlans.length ?? 0,
    },
  });
  return {
    ...query,
    myMealPlansInProgress: data?.me?.enrolledMealPlans,
    isLoading: loading,
    isRefetching: networkStatus === NetworkStatus.refetch,
  };
}

/** Paging belongs to them, so they stay the same. */
const variables = { includeAppFields: true };
