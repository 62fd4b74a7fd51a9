import { NetworkStatus } from '@apollo/client';

type Query = { loading: boolean; networkStatus: NetworkStatus; refetch: () => Promise<unknown> };

/** Of a record that is asked for in two halves: what is the same for every user, and what the user has made of it. */
export function followBothHalves(record: object | undefined, ...queries: [Query, Query]) {
  const loading = queries.some(query => query.loading);
  const isRefetching = queries.some(({ networkStatus }) => networkStatus === NetworkStatus.refetch);
  return {
    /** The client tells of a failure. */
    refetch: () => Promise.allSettled(queries.map(query => query.refetch())),
    loading,
    /** Nothing is known to show. Stays true while the user tries again. */
    hasFailed: !record && (!loading || isRefetching),
  };
}
