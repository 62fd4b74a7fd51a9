import type { ApolloClient } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { findShownQueries } from '~/core/client/findShownQueries';
import { promiseAllSettled } from '~/core/utils/promises';
import {
  GET_BODY_EVOLUTION,
  GET_MONTHLY_BODY_MEASUREMENT,
  GET_WEEKLY_BODY_MEASUREMENT,
  GRAPH_DATA_LIMIT,
} from './documents';

const variables = { limit: GRAPH_DATA_LIMIT, offset: 0 };

type Query = { data?: unknown; loading: boolean; error?: unknown; refetch: () => Promise<unknown> };

/** Whether there is nothing to show yet, or nothing because it failed: then there is a way to ask again. */
const getProgress = ({ data, loading, error, refetch }: Query) => ({
  isLoading: loading && !data,
  retry: error && !loading && !data ? refetch : undefined,
});

/** The latest measurements, the objective and the starting point. Counts as loading until it may load. */
export function useMyEvolutionData(shouldLoad: boolean) {
  const query = useQuery(GET_BODY_EVOLUTION, { variables, fetchPolicy: 'cache-first', skip: !shouldLoad });
  const { isLoading, retry } = getProgress(query);
  const me = query.data?.me;
  return {
    bodyMeasurements: me?.bodyMeasurements,
    bodyObjective: me?.bodyObjective ?? undefined,
    bodyStartingPoint: me?.bodyStartingPoint ?? undefined,
    isLoading: !shouldLoad || isLoading,
    retry,
  };
}

// What is shown stays on screen while it is asked for anew.
const afterwardsFromCache = { fetchPolicy: 'cache-and-network', nextFetchPolicy: 'cache-first' } as const;

export function useMyWeeklyBodyMeasurements(shouldLoad: boolean) {
  const query = useQuery(GET_WEEKLY_BODY_MEASUREMENT, { ...afterwardsFromCache, skip: !shouldLoad });
  return { ...getProgress(query), measurements: query.data?.me?.weeklyBodyMeasurements };
}

export function useMyMonthlyBodyMeasurements(shouldLoad: boolean) {
  const query = useQuery(GET_MONTHLY_BODY_MEASUREMENT, { ...afterwardsFromCache, skip: !shouldLoad });
  return { ...getProgress(query), measurements: query.data?.me?.monthlyBodyMeasurements };
}

/** Asks anew for what is on screen or, as long as nothing is, for what will be. Ends also when it fails. */
export function refetchMyEvolution(client: ApolloClient) {
  const shown = [GET_BODY_EVOLUTION, GET_WEEKLY_BODY_MEASUREMENT, GET_MONTHLY_BODY_MEASUREMENT].flatMap(document =>
    findShownQueries(client, document),
  );
  return promiseAllSettled<unknown>(
    shown.length > 0
      ? shown.map(query => query.refetch())
      : [client.query({ query: GET_BODY_EVOLUTION, variables, fetchPolicy: 'network-only' })],
  );
}
