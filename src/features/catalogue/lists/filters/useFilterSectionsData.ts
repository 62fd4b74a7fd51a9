/*
 * Loads the filter sections for a content type, and for a category if one is given, and keeps the
 * kinds that the app handles. Each new set of sections is then used to clean the shared search
 * options, so reading the filters here also writes to that context.
 */
import { useQuery } from '@apollo/client/react';
import { useEffect, useMemo } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import { getSearchOptionsWithoutUnknownFilters } from '~/features/search/searchOptions';
import { useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import { type FilterSection, GET_FILTER_SECTIONS } from './documents';

const handledTypes: readonly (string | undefined)[] = [
  'CoachFilterSection',
  'MultipleChoicesFilterSection',
  'SingleCheckboxFilterSection',
];

/** A newer server may know other kinds. */
const isHandled = ({ __typename }: FilterSection) => handledTypes.includes(__typename);

type Input = { contentType: SearchContentType; categoryId?: string };

/** The filters of a list. What was chosen and is no longer among them is dropped. */
export function useFilterSectionsData(input: Input) {
  const { contentType } = input;
  const { data } = useQuery(GET_FILTER_SECTIONS, { variables: { input }, fetchPolicy: 'cache-first' });
  // The memo keeps the same array until new data comes. A fresh array on each render would run the
  // effect below every time.
  const filterSections = useMemo(() => data?.genericFilterSections.filter(isHandled), [data]);

  const { setSearchOptions } = useSearchAndFiltersContext();
  useEffect(() => {
    // Sections that haven't loaded say nothing about what is gone, so the choices stay untouched
    // until then.
    if (!filterSections) return;
    setSearchOptions(options => getSearchOptionsWithoutUnknownFilters(options, contentType, filterSections));
  }, [filterSections, contentType, setSearchOptions]);
  return { filterSections };
}
