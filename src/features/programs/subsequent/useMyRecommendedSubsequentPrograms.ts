/*
 * Fetches the user's recommendations and unwraps them to plain programs, handing on the rest of
 * the query state.
 */
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { firstSubsequentPrograms, GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS } from './documents';

/** The programs that suit the user after the latest one. */
export function useMyRecommendedSubsequentPrograms() {
  // After the first fetch the cache answers, so changes written to it show without a new request.
  const { data, ...query } = useQuery(GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS, {
    variables: firstSubsequentPrograms,
    nextFetchPolicy: 'cache-first',
  });
  const recommendations = data?.me?.recommendedSubsequentPrograms;
  // Without data or a user this is undefined, not an empty list.
  const recommendedSubsequentPrograms = useMemo(
    () => recommendations?.map(({ program }) => program),
    [recommendations],
  );
  return { ...query, recommendedSubsequentPrograms };
}
