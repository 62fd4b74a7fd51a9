import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { env } from '~/platform/env';
import { GET_VIDEO_BY_ID } from './documents';

/** Asks the server for a video's record, whose addresses are then new. */
export function useFetchFreshVideoCallback() {
  const client = useApolloClient();
  return useCallback(
    async (id: string, context?: ApolloClient.QueryOptions['context']) => {
      const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = env;
      const { data } = await client.query({
        query: GET_VIDEO_BY_ID,
        variables: { id, FEATURE_FLAG_SWITCH_VIDEO_QUALITY },
        fetchPolicy: 'network-only',
        context,
      });
      return data?.video;
    },
    [client],
  );
}
