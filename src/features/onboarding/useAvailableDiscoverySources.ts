import { useQuery } from '@apollo/client/react';
import { useChange } from '~/core/client/useChange';
import { GET_AVAILABLE_DISCOVERY_SOURCES, SET_MY_DISCOVERY_SOURCES } from './documents';

/** The ways to come to know the app, and the mutation that records the user's. */
export function useAvailableDiscoverySources() {
  const { data, loading, refetch, error } = useQuery(GET_AVAILABLE_DISCOVERY_SOURCES);
  const [setMyDiscoverySources, { isLoading: isSubmitting }] = useChange(SET_MY_DISCOVERY_SOURCES);
  return {
    setMyDiscoverySources,
    isSubmitting,
    availableDiscoverySources: data?.availableDiscoverySources,
    loading,
    refetch,
    error,
  };
}
