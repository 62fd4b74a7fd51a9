import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { env } from '~/platform/env';
import { GET_PROGRAM_AND_CATEGORY_BY_ID, GET_PROGRAM_BY_ID } from './documents';

/** A program, and the category in which it was found. */
export function useProgram({ programId, categoryId }: { programId: string; categoryId?: string }) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = env;
  const variables = { id: programId, FEATURE_FLAG_SWITCH_VIDEO_QUALITY };
  const alone = useQuery(GET_PROGRAM_BY_ID, { variables, skip: Boolean(categoryId) });
  const withCategory = useQuery(GET_PROGRAM_AND_CATEGORY_BY_ID, {
    variables: { ...variables, categoryId: categoryId ?? '' },
    skip: !categoryId,
  });
  const { refetch, loading, networkStatus } = categoryId ? withCategory : alone;
  const program = (categoryId ? withCategory : alone).data?.program ?? undefined;
  return {
    program,
    category: withCategory.data?.category,
    refetch,
    loading,
    /** Nothing is known to show. Stays true while the user tries again. */
    hasFailed: !program && (!loading || networkStatus === NetworkStatus.refetch),
  };
}
