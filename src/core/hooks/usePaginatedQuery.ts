import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors';
import { useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { fetchAnew } from '~/core/client/askAgain';
import { onShownAnswer } from '~/core/client/links/shownQueryLink';
import { recordSilently } from '~/core/errors/recordSilently';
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

/**
 * A long list, loaded page by page into one list of the cache. The paging belongs to the variables: others start afresh.
 * Whenever the first page comes anew, the others are asked for again, one after the other: rows stay until they are
 * replaced, and nobody loses the place.
 */
export function usePaginatedQuery<Data extends NextData, Variables extends OperationVariables, NextData = Data>(
  query: PagedQuery<Data, Variables>,
  {
    pagination: { limit, getDataCount, fetchMoreQuery },
    variables,
    ...options
  }: PagedQueryOptions<Data, Variables> & { pagination: Pagination<NextData, Variables> },
) {
  /** Unknown until the server has answered. */
  const [isMoreKnown, hasMoreDataRef, setHasMoreData] = useLiveStateForKey<typeof variables, boolean | undefined>(
    variables,
    undefined,
  );
  const [isLoadingMore, isLoadingMoreRef, setIsLoadingMore] = useLiveStateForKey(variables, false);
  const [hasFailed, hasFailedRef, setHasFailed] = useLiveStateForKey(variables, false);

  const { fetchMore, observable, client, ...result } = useQuery<Data>(query, {
    ...options,
    variables: { ...variables, limit, offset: 0 },
  });
  const count = result.data ? getDataCount(result.data) : 0;
  const nextPages = fetchMoreQuery ?? query;

  /** Of now: more may come while others are asked for again. */
  function getCount() {
    const { data, dataState } = observable.getCurrentResult();
    return dataState === 'complete' ? getDataCount(data) : 0;
  }

  const renewNextPages = useEffectEvent(async (firstPage: Data) => {
    let length = getDataCount(firstPage);
    setHasFailed(variables, false);
    setHasMoreData(variables, length >= limit);
    for (let offset = limit; offset < getCount() && length >= limit && observable.hasObservers(); offset += limit) {
      const page = await fetchAnew(client, nextPages, { ...variables, limit, offset });
      if (!page) return;
      length = getDataCount(page);
      setHasMoreData(variables, length >= limit);
    }
  });
  useEffect(() => onShownAnswer(observable, renewNextPages), [observable]);

  async function fetchNextPage() {
    setIsLoadingMore(variables, true);
    setHasFailed(variables, false);
    try {
      const { data: page } = await fetchMore<NextData, OperationVariables>({
        query: nextPages,
        variables: { ...variables, limit, offset: count },
      });
      const dataCount = page ? getDataCount(page) : 0;
      setHasMoreData(variables, dataCount >= limit);
      return { dataCount };
    } catch (error) {
      // The client has told of a failure of the server's.
      if (!LinkError.is(error) && !CombinedGraphQLErrors.is(error)) recordSilently('Loading the next page')(error);
      setHasFailed(variables, true);
      return undefined;
    } finally {
      setIsLoadingMore(variables, false);
    }
  }

  const hasMore = (isKnown: boolean | undefined) => isKnown ?? count >= limit;

  /**
   * For the end of the list. Never rejects: after a failure, lists reach their end again by themselves, but only the user
   * tries again.
   */
  async function loadMore() {
    if (!hasMore(hasMoreDataRef.current) || isLoadingMoreRef.current || hasFailedRef.current) return undefined;
    return fetchNextPage();
  }

  return {
    ...result,
    loading: result.loading && !isLoadingMore,
    called: !options.skip,
    hasMoreData: hasMore(isMoreKnown),
    hasMoreDataRef,
    isLoadingMore,
    isLoadingMoreRef,
    loadMore,
    /** There after the next page has failed. */
    retryLoadMore: hasFailed ? () => void fetchNextPage() : undefined,
  };
}
