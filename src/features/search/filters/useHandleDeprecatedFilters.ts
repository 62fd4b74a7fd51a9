/*
 * Watches a search's error for a message about a filter the server doesn't know. It then fetches
 * the current sections and strips the shared search options of ids missing from them.
 */
import type { ErrorLike } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { getSearchOptionsWithoutUnknownFilters } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';
import { GET_FAVORITE_FILTER_SECTIONS, GET_FILTER_SECTIONS } from './documents';
import type { FilterableSearchContentType } from './filterableSearchContentType';

/**
 * Both wordings must open the message. The match rests on the server's text, so a change there
 * stops the recovery without any error.
 */
const DEPRECATED_FILTER = /^(Unhandled .+ filter section id|Unknown .* filter choice id)/;

/**
 * The cache may still list the filter that has gone, so it is passed over. With 'all', data that
 * comes along with errors is still returned.
 */
const newest = { fetchPolicy: 'network-only', errorPolicy: 'all' } as const;

/** Once, a search that was refused for a filter that has gone from the server is freed of it, and so runs again. */
export function useHandleDeprecatedFilters(
  error: ErrorLike | undefined,
  searched: FilterableSearchContentType | undefined,
) {
  const client = useApolloClient();
  const { setSearchOptions } = useSearchAndFiltersContext();
  const hasFetched = useRef(false);

  async function fetchSections({ kind, contentType }: FilterableSearchContentType) {
    if (kind === 'GLOBAL') {
      const variables = { input: { contentType } };
      const { data } = await client.query({ query: GET_FILTER_SECTIONS, variables, ...newest });
      return data?.genericFilterSections;
    }
    const variables = { input: { contentType } };
    const { data } = await client.query({ query: GET_FAVORITE_FILTER_SECTIONS, variables, ...newest });
    return data?.me?.favoriteContentsGenericFilterSections;
  }

  const dropDeprecatedFilters = useEffectEvent(async () => {
    if (!searched || hasFetched.current) return;
    // Set before the request, so that a second refusal meanwhile doesn't start another. It stays
    // set when the request brings nothing: there is one attempt per mounted component.
    hasFetched.current = true;
    const sections = await fetchSections(searched);
    if (!sections) return;
    setSearchOptions(options => getSearchOptionsWithoutUnknownFilters(options, searched.contentType, sections));
  });
  const isRefused = error !== undefined && DEPRECATED_FILTER.test(error.message);
  // Depends on the boolean, so a new error object with the same kind of message doesn't run it
  // again.
  useEffect(() => {
    if (isRefused) void dropDeprecatedFilters();
  }, [isRefused]);
}
