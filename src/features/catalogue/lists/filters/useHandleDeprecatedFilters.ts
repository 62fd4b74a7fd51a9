/*
 * Watches a search's error for messages about filters the server doesn't know. On a match it
 * fetches the current sections and removes from the shared options whatever they lack.
 */
import type { ErrorLike } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import { getSearchOptionsWithoutUnknownFilters } from '~/features/search/searchOptions';
import { useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import { GET_FILTER_SECTIONS } from './documents';

/**
 * Matches only at the start of the message, so the server's wording matters: a changed text would
 * no longer set off the cleaning.
 */
const DEPRECATED_FILTER = /^(Unhandled .+ filter section id|Unknown .* filter choice id)/;

/** Once, a search that was refused for a filter that has gone from the server is freed of it, and so runs again. */
export function useHandleDeprecatedFilters(error: ErrorLike | undefined, contentType: SearchContentType | undefined) {
  const client = useApolloClient();
  const { setSearchOptions } = useSearchAndFiltersContext();
  // A ref, so it survives renders without causing one. It is never reset: a second refusal while
  // the component stays mounted is left alone, which prevents a loop of refused searches.
  const hasFetched = useRef(false);
  const isRefused = error !== undefined && DEPRECATED_FILTER.test(error.message);

  useEffect(() => {
    async function dropDeprecatedFilters(type: SearchContentType) {
      // Goes past the cache, which may still hold the very filter that was refused. With
      // `errorPolicy: 'all'`, sections that come along with errors are still used.
      const { data } = await client.query({
        query: GET_FILTER_SECTIONS,
        variables: { input: { contentType: type } },
        fetchPolicy: 'network-only',
        errorPolicy: 'all',
      });
      const sections = data?.genericFilterSections;
      if (sections) setSearchOptions(options => getSearchOptionsWithoutUnknownFilters(options, type, sections));
    }

    if (!isRefused || !contentType || hasFetched.current) return;
    // Set before the request starts, so that the effect running again meanwhile doesn't send a
    // second one.
    hasFetched.current = true;
    void dropDeprecatedFilters(contentType);
  }, [isRefused, contentType, client, setSearchOptions]);
}
