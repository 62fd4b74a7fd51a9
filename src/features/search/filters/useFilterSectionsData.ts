/*
 * Loads the filter sections of a list, keeps the kinds that are handled, and then removes from the
 * shared search options what those sections don't know. Both queries are called on every render,
 * as hooks must be, and skipToken holds back the one that doesn't apply. Using this hook therefore
 * does more than read: it can change the search.
 */
import { skipToken, useQuery } from '@apollo/client/react';
import { equal } from '@wry/equality';
import { useEffect, useMemo } from 'react';
import { getSearchOptionsWithoutUnknownFilters } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';
import { type FilterSection, GET_FAVORITE_FILTER_SECTIONS, GET_FILTER_SECTIONS } from './documents';
import type { FilterableSearchContentType } from './filterableSearchContentType';

const handledTypes: readonly (string | undefined)[] = [
  'CoachFilterSection',
  'MultipleChoicesFilterSection',
  'SingleCheckboxFilterSection',
];

/** A newer server may know other kinds. */
export const filterHandledFilterTypes = (sections: FilterSection[] | undefined) =>
  sections?.filter(({ __typename }) => handledTypes.includes(__typename));

type Options = {
  categoryId?: string;
  /** Asks the server only for what isn't known. */
  fetchPolicy?: 'cache-first';
};

/** The filters of a list. What was chosen and is no longer among them is dropped. */
export function useFilterSectionsData(
  { kind, contentType }: FilterableSearchContentType,
  { categoryId, fetchPolicy }: Options = {},
) {
  const isFavorite = kind === 'FAVORITES';
  // The caller's policy rules the first fetch, and later ones look in the cache first.
  const policies = { fetchPolicy, nextFetchPolicy: 'cache-first' } as const;
  const all = useQuery(
    GET_FILTER_SECTIONS,
    isFavorite ? skipToken : { ...policies, variables: { input: { contentType, categoryId } } },
  );
  const favorites = useQuery(
    GET_FAVORITE_FILTER_SECTIONS,
    isFavorite ? { ...policies, variables: { input: { contentType, categoryId } } } : skipToken,
  );
  const sections = isFavorite
    ? favorites.data?.me?.favoriteContentsGenericFilterSections
    : all.data?.genericFilterSections;
  // Filtering makes a new array, which without the memo would set off the effect below on each
  // render.
  const filterSections = useMemo(() => filterHandledFilterTypes(sections), [sections]);

  const { setSearchOptions } = useSearchAndFiltersContext();
  useEffect(() => {
    // Sections that haven't arrived say nothing about which filters are gone. An empty list does,
    // and goes through.
    if (!filterSections) return;
    setSearchOptions(options => {
      const known = getSearchOptionsWithoutUnknownFilters(options, contentType, filterSections);
      // Hands back the old object when nothing was dropped, so that what depends on its identity
      // isn't recomputed.
      return equal(known, options) ? options : known;
    });
  }, [filterSections, contentType, setSearchOptions]);

  const { error, loading, refetch } = isFavorite ? favorites : all;
  return { filterSections, error, loading, refetch };
}
