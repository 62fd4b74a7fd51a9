import { NetworkStatus, type TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import type { FragmentOf } from '~/core/graphql';
import type { CategoryNameFragment } from './documents';

type ContentQueries<Data, Content> = {
  query: TypedDocumentNode<Data, { id: string }>;
  /** Asks for the category too. */
  queryWithCategory: TypedDocumentNode<
    Data & { category: FragmentOf<typeof CategoryNameFragment> | null },
    { id: string; categoryId: string }
  >;
  getContent: (data: Data) => Content | null;
};

/** What a page shows, with the name of the category from which it was opened, if it was opened from one. */
export function useContentWithCategory<Data, Content>(
  { query, queryWithCategory, getContent }: ContentQueries<Data, Content>,
  { id, categoryId = '' }: { id: string; categoryId?: string },
) {
  const alone = useQuery(query, { variables: { id }, skip: !!categoryId });
  const withCategory = useQuery(queryWithCategory, { variables: { id, categoryId }, skip: !categoryId });
  const { data, error, loading, networkStatus, refetch } = categoryId ? withCategory : alone;
  const content = (data && getContent(data)) ?? undefined;
  return {
    content,
    categoryName: withCategory.data?.category?.displayName.localized,
    refetch,
    /** What was read before is there without a connection, too. Stays true while the user tries again. */
    hasFailed: !content && (!!error || !loading || networkStatus === NetworkStatus.refetch),
  };
}
