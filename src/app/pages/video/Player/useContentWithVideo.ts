import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { GET_CONTENT_WITH_VIDEO_AND_CATEGORY_BY_ID, GET_CONTENT_WITH_VIDEO_BY_ID } from './documents';

/** A content with its video, and the name of the category from which it was opened. */
export function useContentWithVideo(id: string, categoryId = '') {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = useEnvironmentContext();
  const variables = { id, FEATURE_FLAG_SWITCH_VIDEO_QUALITY };
  const alone = useQuery(GET_CONTENT_WITH_VIDEO_BY_ID, { variables, skip: !!categoryId });
  const withCategory = useQuery(GET_CONTENT_WITH_VIDEO_AND_CATEGORY_BY_ID, {
    variables: { ...variables, categoryId },
    skip: !categoryId,
  });
  const { data, loading, networkStatus, refetch } = categoryId ? withCategory : alone;
  const content = data?.content ?? undefined;
  return {
    content,
    categoryName: withCategory.data?.category?.displayName.localized,
    loading,
    refetch,
    /** The content may have gone. Stays true while the user tries again. */
    hasFailed: !content?.video && (!loading || networkStatus === NetworkStatus.refetch),
  };
}
