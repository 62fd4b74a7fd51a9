import type { OperationVariables, WatchQueryFetchPolicy } from '@apollo/client';
import { useRef, useState } from 'react';
import { type PagedQuery, type PagedQueryOptions, usePaginatedQuery } from './usePaginatedQuery';

type Pagination<Data, Item> = {
  limit: number;
  /** What came of the list with something else. */
  initialData: readonly Item[];
  getData: (data: Data) => readonly Item[];
  onEndReached?: () => void;
};

/**
 * A paged list whose first page is already there. Nothing is asked before its end is reached, unless an earlier run of the
 * app went further: those pages are asked for again. The first page must have been asked with the same `limit`, so that
 * the cache keeps one list.
 */
export function usePaginatedQueryWithInitialData<Data, Item, Variables extends OperationVariables>(
  query: PagedQuery<Data, Variables>,
  {
    pagination: { limit, initialData, getData, onEndReached },
    ...options
  }: PagedQueryOptions<Data, Variables> & { pagination: Pagination<Data, Item> },
) {
  const [fetchPolicy] = useState<WatchQueryFetchPolicy>(
    initialData.length > limit ? 'cache-and-network' : 'cache-first',
  );
  const isEndMarked = useRef(false);
  const { loading, isLoadingMoreRef, hasMoreDataRef, ...paged } = usePaginatedQuery(query, {
    ...options,
    fetchPolicy,
    pagination: { limit, getDataCount: (data: Data) => getData(data).length },
  });

  async function loadMore() {
    const page = paged.hasMoreData ? await paged.loadMore() : { dataCount: 0 };
    if (page?.dataCount !== 0 || isEndMarked.current) return;
    isEndMarked.current = true;
    onEndReached?.();
  }

  return { ...paged, data: paged.data ? getData(paged.data) : initialData, loadMore };
}
