import type { ApolloClient } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { GET_BASE_PUBLIC_VIDEO_BY_ID, GET_BASE_VIDEO_BY_ID } from './documents';

type Options = { skip?: boolean; context?: ApolloClient.QueryOptions['context'] };

/** A video that stands alone on its screen. Only a public one can be watched without signing in. */
export function useBaseVideo(id: string | undefined, isPublic: boolean, { skip, ...options }: Options = {}) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = useEnvironmentContext();
  const { data, ...query } = useQuery(isPublic ? GET_BASE_PUBLIC_VIDEO_BY_ID : GET_BASE_VIDEO_BY_ID, {
    ...options,
    variables: { id: id ?? '', FEATURE_FLAG_SWITCH_VIDEO_QUALITY },
    skip: !id || skip,
  });
  return { video: data?.video ?? undefined, ...query };
}
