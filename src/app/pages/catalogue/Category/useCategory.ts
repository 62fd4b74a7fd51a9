/*
 * Loads a category and, while the user searches, puts the found contents in place of its own. The
 * category comes first, since its displayed content type decides whether it can be searched at
 * all; the search options come from a shared context. Both queries are paginated, and the caller
 * gets the loading state and paging functions of the one that applies, so it can treat them as a
 * single list.
 */
import { useMemo } from 'react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import type { ResultOf } from '~/core/graphql';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { DisplayedContentType, type SearchContentType } from '~/core/schemaEnums';
import { useHandleDeprecatedFilters } from '~/features/search/filters/useHandleDeprecatedFilters';
import { useAskOnReturn } from '~/features/search/results/useAskOnReturn';
import {
  emptySearchParams,
  getHasAnyFiltersOrQuery,
  getSearchParamsFromSearchOptionsAndType,
  type SearchOptions,
} from '~/features/search/searchOptions';
import { useIsSearchRefined, useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import {
  type Category,
  GET_CATEGORY_BY_ID,
  GET_CATEGORY_CONTENTS,
  GET_MORE_SEARCHED_CONTENTS,
  GET_SEARCHED_CONTENTS,
} from './documents';

/**
 * The page size of both lists, for the category's own contents and for found ones.
 */
const PAGE_LENGTH = 10;

/** A category with fewer contents offers no search. */
const MIN_CONTENTS_FOR_FILTER = 2;

/**
 * A category of a type that isn't listed gets no `contentType`, and so can't be in a search.
 */
const searchContentTypes: { [Type in DisplayedContentType]?: SearchContentType } = {
  [DisplayedContentType.Program]: 'PROGRAM',
  [DisplayedContentType.Recipe]: 'RECIPE',
  [DisplayedContentType.Video]: 'VIDEO',
};

/** A category with its contents or, while the user searches, with what was found among them. */
export function useCategory(categoryId: string) {
  const own = useCategoryQuery(categoryId);
  const { searchOptions } = useSearchAndFiltersContext();
  // Undefined until the category has loaded, which holds the search back until then.
  const contentType = own.category && searchContentTypes[own.category.displayedContentType];
  const isSearching = !!contentType && getHasAnyFiltersOrQuery(searchOptions, contentType).hasAnyFiltersOrQuery;
  // The criteria change with each press there, and the page isn't seen.
  const isFilterPageFocused = useIsSearchRefined();
  const search = useSearchContentByCategory(categoryId, searchOptions, contentType, {
    skip: !isSearching || isFilterPageFocused,
  });

  // Taken out because `search` is a new object on each render, which would defeat the memo below.
  const { searchContents } = search;
  // Only the contents are exchanged. `canSearch` below counts those of `own.category`, so if a
  // search in a category of 10 finds just 1, searching stays possible.
  const category = useMemo(
    (): Category | undefined =>
      own.category && isSearching ? { ...own.category, contents: searchContents } : own.category,
    [own.category, isSearching, searchContents],
  );
  const { loading, refetch, loadMore, isLoadingMore, retryLoadMore } = isSearching ? search : own;
  return {
    category,
    loading,
    // What was seen before is there without a connection, too.
    hasError: !own.category && !own.loading,
    hasSearchFailed: isSearching && !!search.error && !search.hasAnswer,
    refetch,
    loadMore,
    isLoadingMore,
    retryLoadMore,
    contentType,
    isSearching,
    canSearch: !!own.category && own.category.contents.length >= MIN_CONTENTS_FOR_FILTER,
    isFilterPageFocused,
    isPostponingSearchedContentsCall: isSearching && isFilterPageFocused,
  };
}

/** The category and its first contents; `loadMore` adds the next ones. */
export function useCategoryQuery(categoryId: string) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = useEnvironmentContext();
  const { data, ...query } = usePaginatedQuery(GET_CATEGORY_BY_ID, {
    variables: { categoryId, FEATURE_FLAG_SWITCH_VIDEO_QUALITY },
    pagination: {
      limit: PAGE_LENGTH,
      // Typed by the smaller follow-up answer, whose shape the first answer has too, so it can
      // count either. A null category counts as 0.
      getDataCount: ({ category }: ResultOf<typeof GET_CATEGORY_CONTENTS>) => category?.contents.length ?? 0,
      fetchMoreQuery: GET_CATEGORY_CONTENTS,
    },
  });
  // A null category becomes undefined, just as before the answer; `loading` tells the two apart.
  return { ...query, category: data?.category ?? undefined };
}

/**
 * One shared array, so that a lack of results keeps the same reference.
 */
const none: Category['contents'] = [];

function useSearchContentByCategory(
  categoryId: string,
  searchOptions: SearchOptions,
  contentType: SearchContentType | undefined,
  options: { skip: boolean },
) {
  // Without a content type the caller skips the query, and the empty params merely fill the
  // variable.
  const searchParams = useMemo(
    () => (contentType ? getSearchParamsFromSearchOptionsAndType(searchOptions, contentType) : emptySearchParams),
    [searchOptions, contentType],
  );
  const { data, ...query } = usePaginatedQuery(GET_SEARCHED_CONTENTS, {
    ...options,
    variables: { categoryId, searchParams },
    pagination: {
      limit: PAGE_LENGTH,
      getDataCount: ({ category }) => category?.searchedContents.results.length ?? 0,
      fetchMoreQuery: GET_MORE_SEARCHED_CONTENTS,
    },
  });
  useAskOnReturn(GET_SEARCHED_CONTENTS, searchParams);
  useHandleDeprecatedFilters(query.error, contentType && { kind: 'GLOBAL', contentType });
  const results = data?.category?.searchedContents.results;
  const searchContents = useMemo(() => results?.map(({ content }) => content) ?? none, [results]);
  // An empty answer still counts as one: `[]` gives true, and only missing results give false. So
  // a search that finds nothing isn't taken for a failed one.
  return { ...query, searchContents, hasAnswer: results !== undefined };
}
