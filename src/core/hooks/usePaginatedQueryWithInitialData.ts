import type { OperationVariables } from '@apollo/client';
import { useEffect, useRef, useState } from 'react';
import { type PagedQuery, type PagedQueryOptions, usePaginatedQuery } from './usePaginatedQuery';

type Pagination<Data, Item> = {
  limit: number;
  /** The list's first page, which came with something else. */
  initialData: readonly Item[];
  getData: (data: Data) => readonly Item[];
  onEndReached?: () => void;
};

/**
 * A paged list whose first page is already there. Nothing is asked before its end is reached.
 * The first page must have been asked with the same `limit`, so that the cache keeps one list.
 */
export function usePaginatedQueryWithInitialData<Data, Item, Variables extends OperationVariables>(
  query: PagedQuery<Data, Variables>,
  {
    pagination: { limit, initialData, getData, onEndReached },
    skip,
    ...options
  }: PagedQueryOptions<Data, Variables> & { pagination: Pagination<Data, Item> },
) {
  const isFirstPageFull = initialData.length >= limit;
  const [isEnabled, setIsEnabled] = useState(false);
  const isEndMarked = useRef(false);
  const countsLoaded = useRef(new Set<number>());

  const { loading, isLoadingMoreRef, hasMoreDataRef, ...paged } = usePaginatedQuery(query, {
    ...options,
    pagination: { limit, initialOffset: limit, getDataCount: (data: Data) => getData(data).length },
    skip: !isFirstPageFull || !isEnabled || skip,
    // By default a second try would drop the first page from the cache.
    refetchWritePolicy: 'merge',
  });
  const data = paged.data ? getData(paged.data) : initialData;

  // A refresh has cut the list back to its first page: what followed is asked for again.
  const lastLength = useRef(0);
  useEffect(() => {
    if (data.length < lastLength.current) {
      isEndMarked.current = false;
      countsLoaded.current.clear();
    }
    lastLength.current = data.length;
  }, [data.length]);

  function markEnd() {
    if (isEndMarked.current) return;
    isEndMarked.current = true;
    onEndReached?.();
  }

  async function loadMore() {
    if (isLoadingMoreRef.current || loading || isEndMarked.current) return;
    if (!isEnabled && isFirstPageFull) return setIsEnabled(true);
    if (paged.error) return void (await paged.refetch());
    if (!hasMoreDataRef.current) return markEnd();

    // A page that brought nothing new is not asked again; one that failed is.
    if (countsLoaded.current.has(data.length)) return;
    const page = await paged.loadMore();
    countsLoaded.current.add(data.length);
    if (page?.dataCount === 0) markEnd();
  }

  return { ...paged, data, loadMore, isLoadingMore: paged.isLoadingMore || loading };
}
