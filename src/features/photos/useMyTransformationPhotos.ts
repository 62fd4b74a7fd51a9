import type { ApolloClient } from '@apollo/client';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { findShownQueries } from '~/core/client/findShownQueries';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { GET_MY_TRANSFORMATION_PHOTOS, PAGE_SIZE, type TransformationPhoto } from './documents';
import { notifyPhotoListUpdate } from './transformationPhotosViewerSlice';

const NO_PHOTOS: TransformationPhoto[] = [];

/** Newest first. The viewers learn of each change of the list. */
export function useMyTransformationPhotos(skip = false) {
  const dispatch = useDispatch();
  const { data, loading, ...query } = usePaginatedQuery(GET_MY_TRANSFORMATION_PHOTOS, {
    skip,
    pagination: { limit: PAGE_SIZE, getDataCount: ({ me }) => me?.transformationPhotos.length ?? 0 },
  });
  const transformationPhotos = data?.me?.transformationPhotos;

  useEffect(() => {
    if (transformationPhotos) dispatch(notifyPhotoListUpdate(transformationPhotos));
  }, [dispatch, transformationPhotos]);

  return { ...query, transformationPhotos: transformationPhotos ?? NO_PHOTOS, isLoading: loading };
}

/** Asks anew for the lists on screen, one after the other. Ends also when that fails: the client tells of it. */
export async function refetchMyTransformationPhotos(client: ApolloClient) {
  for (const query of findShownQueries(client, GET_MY_TRANSFORMATION_PHOTOS)) {
    await query.refetch().catch(() => undefined);
  }
}
