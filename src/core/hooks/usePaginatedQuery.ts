import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEffect } from 'react';
import { useRefForKey } from './useRefForKey';
import { useStateForKey } from './useStateForKey';

/** A query that takes these variables and the place of the page. */
export type PagedQuery<Data, Variables> = TypedDocumentNode<
  Data,
  NoInfer<Variables> & { limit: number; offset: number }
>;

export type PagedQueryOptions<Data, Variables> = Omit<
  useQuery.Base.Options<Data>,
  'variables' | 'nextFetchPolicy' | 'returnPartialData'
> & { variables?: Variables };

type Pagination<NextData, Variables> = {
  limit: number;
  getDataCount: (data: NextData) => number;
  initialOffset?: number;
  /** Asks less than the query where only the list grows. */
  fetchMoreQuery?: PagedQuery<NextData, Variables>;
};

/** A state that callbacks can also read in the turn in which it changes. */
function useLiveStateForKey<Key, Value>(key: Key, initialValue: Value) {
  const [value, setValue] = useStateForKey(key, initialValue);
  const [ref, setRef] = useRefForKey(key, initialValue);

  function set(changedKey: Key, changed: Value) {
    setRef(changedKey, changed);
    setValue(changedKey, () => changed);
  }
  return [value, ref, set] as const;
}

/** A long list, loaded page by page into one list of the cache. The paging belongs to the variables: others start afresh. */
export function usePaginatedQuery<Data extends NextData, Variables extends OperationVariables, NextData = Data>(
  query: PagedQuery<Data, Variables>,
  {
    pagination: { limit, getDataCount, initialOffset = 0, fetchMoreQuery },
    variables,
    ...options
  }: PagedQueryOptions<Data, Variables> & { pagination: Pagination<NextData, Variables> },
) {
  const [hasMoreData, hasMoreDataRef, setHasMoreData] = useLiveStateForKey<typeof variables, boolean | undefined>(
    variables,
    undefined,
  );
  const [isLoadingMore, isLoadingMoreRef, setIsLoadingMore] = useLiveStateForKey(variables, false);
  const [lastCountRef, setLastCount] = useRefForKey(variables, 0);

  const { fetchMore, ...result } = useQuery<Data>(query, {
    ...options,
    variables: { ...variables, limit, offset: initialOffset },
  });
  const { data, loading, error } = result;
  const count = data ? getDataCount(data) : 0;

  useEffect(() => {
    const isFirstAnswer = !loading && !error && count > 0 && hasMoreDataRef.current === undefined;
    if (count < lastCountRef.current) setHasMoreData(variables, true);
    // More than was asked for is there from before, and doesn't tell where the list ends.
    else if (isFirstAnswer) setHasMoreData(variables, count % limit === 0 || count > initialOffset + limit);
    setLastCount(variables, count);
  });

  async function loadMore() {
    if (!hasMoreDataRef.current || isLoadingMoreRef.current) return undefined;
    setIsLoadingMore(variables, true);
    try {
      const page = await fetchMore<NextData, OperationVariables>({
        query: fetchMoreQuery ?? query,
        variables: { ...variables, limit, offset: count },
      });
      const dataCount = page.data ? getDataCount(page.data) : 0;
      setHasMoreData(variables, dataCount >= limit);
      return { dataCount };
    } finally {
      setIsLoadingMore(variables, false);
    }
  }

  return {
    ...result,
    called: !options.skip,
    hasMoreData: hasMoreData === true,
    hasMoreDataRef,
    isLoadingMore,
    isLoadingMoreRef,
    loadMore,
  };
}
