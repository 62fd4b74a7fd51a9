import { useQuery } from '@apollo/client/react';
import { GET_ME } from './documents';

/** The signed-in user's own data: what is known at once, and complete once the server has answered. */
export function useMyProfile() {
  const { data, loading, error, refetch } = useQuery(GET_ME, {
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    returnPartialData: true,
  });
  return { data, loading, error, refetch };
}
