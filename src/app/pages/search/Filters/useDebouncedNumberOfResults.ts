/*
 * Asks the server how many contents match the shared criteria, after a short pause, and hands back
 * the count with loading, error and retry. Each question is reduced to a string key, and an answer
 * is stored together with the key it belongs to. Comparing that key with the current one tells
 * whether the answer still holds. Without criteria nothing is asked, and old answers are hidden.
 */
import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { graphql } from '~/core/graphql';
import type { FilterableSearchContentType } from '~/features/search/filters/filterableSearchContentType';
import { useHandleDeprecatedFilters } from '~/features/search/filters/useHandleDeprecatedFilters';
import {
  type ContentSearchParams,
  getHasAnyFiltersOrQuery,
  getSearchParamsFromSearchOptionsAndType,
} from '~/features/search/searchOptions';
import { useSearchAndFiltersContext } from '~/features/search/searchOptionsState';

const GET_NUMBER_OF_RESULTS = graphql(
  `query getNumberOfResults($contentType: SearchContentType!, $searchParams: ContentSearchParams!) {
    contentsWithCountAndRank(limit: 0, offset: 0, searchParams: $searchParams, contentType: $contentType) { count }
  }`,
);

const GET_NUMBER_OF_FAVORITE_RESULTS = graphql(
  `query getNumberOfFavoriteResults(
    $contentType: FilterableFavoriteContentType!
    $searchParams: ContentSearchParams!
  ) {
    me {
      id
      favoriteContentsWithCountAndRank(
        limit: 0
        offset: 0
        searchParams: $searchParams
        contentType: $contentType
      ) { count }
    }
  }`,
);

const GET_NUMBER_OF_RESULTS_IN_CATEGORY = graphql(
  `query getNumberOfResultsInCategory($input: CategoryInput!, $searchParams: ContentSearchParams!) {
    category(input: $input) { id searchedContents(searchParams: $searchParams, limit: 0, offset: 0) { count } }
  }`,
);

type Question = { searched: FilterableSearchContentType; categoryId?: string; searchParams: ContentSearchParams };

/** Only the number is asked for, never a content. */
async function countResults(client: ApolloClient, { searched, categoryId, searchParams }: Question) {
  // Goes to the server each time and does not settle for a cached count, which also makes a retry
  // a real request.
  const fetchPolicy = 'network-only';
  if (searched.kind === 'FAVORITES') {
    const variables = { contentType: searched.contentType, searchParams };
    const { data } = await client.query({ query: GET_NUMBER_OF_FAVORITE_RESULTS, variables, fetchPolicy });
    return data?.me?.favoriteContentsWithCountAndRank.count;
  }
  // Favourites have returned by now, so a category narrows global searches only. An empty id
  // counts as no category.
  if (categoryId) {
    const variables = { input: { id: categoryId }, searchParams };
    const { data } = await client.query({ query: GET_NUMBER_OF_RESULTS_IN_CATEGORY, variables, fetchPolicy });
    return data?.category?.searchedContents.count;
  }
  const variables = { contentType: searched.contentType, searchParams };
  const { data } = await client.query({ query: GET_NUMBER_OF_RESULTS, variables, fetchPolicy });
  return data?.contentsWithCountAndRank.count;
}

/**
 * The key names the question that was answered; either count or error comes with it.
 */
type Answer = { key: string; count?: number; error?: Error };

type Options = {
  searched: FilterableSearchContentType;
  categoryId?: string;
  /** While the user types, for instance. */
  shouldSkipQuery: boolean;
};

/** How much the criteria leave, asked once they have come to rest. Only the answer to the latest question counts. */
export function useDebouncedNumberOfResults({ searched, categoryId, shouldSkipQuery }: Options) {
  const client = useApolloClient();
  const { searchOptions } = useSearchAndFiltersContext();
  const [answer, setAnswer] = useState<Answer>();
  const [retries, setRetries] = useState(0);
  const { hasQuery, hasAnyFilters, hasAnyFiltersOrQuery } = getHasAnyFiltersOrQuery(
    searchOptions,
    searched.contentType,
  );
  const searchParams = getSearchParamsFromSearchOptionsAndType(searchOptions, searched.contentType);
  const question = { searched, categoryId, searchParams };
  // A string compares by content, whereas the question is a new object on each render and would
  // restart the timer each time. The retries are part of it so that the same criteria can be asked
  // again.
  const key = JSON.stringify({ ...question, retries });
  const isAsked = hasAnyFiltersOrQuery && !shouldSkipQuery;
  // A query alone waits 100 ms; as soon as a filter is set, with or without a query, the wait is
  // 300 ms, which gathers several quick taps into one request.
  const delayMs = hasQuery && !hasAnyFilters ? 100 : 300;

  // Reads the client and question of the latest render without making them dependencies of the
  // effect; the key stands for them there.
  const count = useEffectEvent(() => countResults(client, question));
  useEffect(() => {
    if (!isAsked) return;
    let isLatest = true;
    const settle = (result: Omit<Answer, 'key'>) => isLatest && setAnswer({ key, ...result });
    const timer = setTimeout(() => {
      count().then(
        number => settle({ count: number }),
        error => settle({ error: error instanceof Error ? error : new Error(String(error)) }),
      );
    }, delayMs);
    // Runs when the question changes or the component unmounts. Clearing the timer stops a request
    // not yet sent, and the flag drops the answer of one already under way: "yoga" answered after
    // "zzz" was typed is ignored.
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [key, isAsked, delayMs]);

  const { error } = answer ?? {};
  useHandleDeprecatedFilters(error, searched);
  return {
    count: hasAnyFiltersOrQuery ? answer?.count : undefined,
    // Also while the question waits: what is known answers another one.
    loading: hasAnyFiltersOrQuery && answer?.key !== key,
    error: hasAnyFiltersOrQuery ? error : undefined,
    // Changes the key from, say, retries 0 to 1, which sets loading at once and runs the effect
    // again.
    retry: () => setRetries(retries + 1),
    hasAnyFiltersOrQuery,
  };
}
