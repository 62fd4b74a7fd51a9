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

/** The latest measurements, the objective and the starting point. Counts as loading until it may load. */
export function useMyEvolutionData(shouldLoad: boolean) {
  const { data, loading, ...query } = useQuery(GET_BODY_EVOLUTION, {
    variables,
    fetchPolicy: 'cache-first',
    skip: !shouldLoad,
  });
  return {
    ...query,
    bodyMeasurements: data?.me?.bodyMeasurements,
    bodyObjective: data?.me?.bodyObjective ?? undefined,
    bodyStartingPoint: data?.me?.bodyStartingPoint ?? undefined,
    isLoading: !shouldLoad || (loading && !data),
  };
}

// What is shown stays on screen while it is asked for anew.
const afterwardsFromCache = { fetchPolicy: 'cache-and-network', nextFetchPolicy: 'cache-first' } as const;

export function useMyWeeklyBodyMeasurements(shouldLoad: boolean) {
  const { data, loading } = useQuery(GET_WEEKLY_BODY_MEASUREMENT, { ...afterwardsFromCache, skip: !shouldLoad });
  return { weeklyBodyMeasurements: data?.me?.weeklyBodyMeasurements, isLoading: shouldLoad && loading && !data };
}

export function useMyMonthlyBodyMeasurements(shouldLoad: boolean) {
  const { data, loading } = useQuery(GET_MONTHLY_BODY_MEASUREMENT, { ...afterwardsFromCache, skip: !shouldLoad });
  return { monthlyBodyMeasurements: data?.me?.monthlyBodyMeasurements, isLoading: shouldLoad && loading && !data };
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
