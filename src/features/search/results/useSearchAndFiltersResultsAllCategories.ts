/*
 * Turns the criteria of the current search into a paginated query and hands its contents to the
 * screen. The same search params feed the query and the hook that asks again on return, and a
 * query error goes to the handler of deprecated filters.
 */
import { useMemo } from 'react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import type { SearchContentType } from '~/core/schemaEnums';
import { useHandleDeprecatedFilters } from '../filters/useHandleDeprecatedFilters';
import { getSearchParamsFromSearchOptionsAndType } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';
import { GET_SEARCH_AND_FILTERS_RESULTS_ALL_CATEGORIES_APP } from './documents';
import { useAskOnReturn } from './useAskOnReturn';

/** All of a type that meets what the user searches for, page by page. Other criteria are another list. */
export function useSearchAndFiltersResultsAllCategories(contentType: SearchContentType) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = useEnvironmentContext();
  const { searchOptions } = useSearchAndFiltersContext();
  // Keeps the same object until the options or the type change, so a new draw alone doesn't bring
  // new variables.
  const searchParams = useMemo(
    () => getSearchParamsFromSearchOptionsAndType(searchOptions, contentType),
    [searchOptions, contentType],
  );
  // The offset is left to usePaginatedQuery, which learns from getDataCount how many results it
  // holds.
  const { data, ...query } = usePaginatedQuery(GET_SEARCH_AND_FILTERS_RESULTS_ALL_CATEGORIES_APP, {
    variables: { contentType, searchParams, FEATURE_FLAG_SWITCH_VIDEO_QUALITY },
    pagination: { limit: 10, getDataCount: ({ contentsWithCountAndRank: { results } }) => results.length },
  });
  useAskOnReturn(GET_SEARCH_AND_FILTERS_RESULTS_ALL_CATEGORIES_APP, searchParams);
  useHandleDeprecatedFilters(query.error, { kind: 'GLOBAL', contentType });
  // Undefined until there is data, and so are the contents.
  const results = data?.contentsWithCountAndRank.results;
  return {
    ...query,
    contents: useMemo(() => results?.map(({ content }) => content), [results]),
  };
}
