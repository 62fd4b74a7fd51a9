/*
 * Joins the ids in the search options with the sections on offer, then sums up the matches as
 * counts and shortened names. Ids are stored by content type and section, so they are first
 * flattened and then looked up among the entries of their kind. An id without a match is left out
 * of names and counts alike.
 */
import { useMemo } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import type { SearchOptions } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';
import type { FilterSection } from './documents';
import type { FilterableSearchContentType } from './filterableSearchContentType';
import { useFilterSectionsData } from './useFilterSectionsData';

/**
 * A section whose ids are undefined adds nothing: { s1: ['a', 'b'], s2: undefined } gives ['a',
 * 'b'].
 */
const listIds = (chosen: { [sectionId: string]: string[] | undefined }) =>
  Object.values(chosen).flatMap((ids = []) => ids);

/**
 * The result follows the order of the ids, not of the offer. An unmatched id yields an empty
 * array, which flatMap drops.
 */
const pick = <Entry extends { id: string }>(ids: string[], offered: Entry[]) =>
  ids.flatMap(id => offered.find(entry => entry.id === id) ?? []);

/** What is chosen for one type of content. Only what the server still offers counts. */
function getSelectedFilters(sections: FilterSection[], options: SearchOptions, type: SearchContentType) {
  // Checkboxes are stored as booleans by section id, so an unchecked one may still have an entry
  // and has to be sorted out below.
  const checked = Object.entries(options.singleCheckboxFiltersByTypeAndSectionId[type]);
  return {
    choices: pick(
      listIds(options.multipleChoicesFiltersByTypeAndSectionId[type]),
      sections.flatMap(section => (section.__typename === 'MultipleChoicesFilterSection' ? section.choices : [])),
    ),
    coaches: pick(
      listIds(options.coachFiltersByTypeAndSectionId[type]),
      sections.flatMap(section => (section.__typename === 'CoachFilterSection' ? section.coaches : [])),
    ),
    checkboxes: pick(
      checked.flatMap(([sectionId, isChecked]) => (isChecked ? sectionId : [])),
      sections.flatMap(section => (section.__typename === 'SingleCheckboxFilterSection' ? section : [])),
    ),
  };
}

/**
 * One shared array, since a default written as [] would be new on each render and defeat the memo.
 */
const noSections: FilterSection[] = [];

/** The chosen filters in numbers and, as analytics take them, in short names. */
export function useSelectedFilters(filterSections: FilterSection[] = noSections, contentType: SearchContentType) {
  const { searchOptions } = useSearchAndFiltersContext();
  return useMemo(
    () => summarizeFilters(getSelectedFilters(filterSections, searchOptions, contentType)),
    [filterSections, searchOptions, contentType],
  );
}

/**
 * Spaces and hyphens go before the cut, so they don't use up the length: 'Full-body stretch' cut
 * to 8 is 'Fullbody'.
 */
const shorten = (length: number, names: string[]) =>
  names.map(name => name.replace(/[\s-]/g, '').slice(0, length)).join(',');

const summarizeFilters = ({ choices, coaches, checkboxes }: ReturnType<typeof getSelectedFilters>) => ({
  singleChoices: shorten(
    20,
    checkboxes.map(({ checkboxDisplayName }) => checkboxDisplayName.localized),
  ),
  singleChoicesCount: checkboxes.length,
  multipleChoices: shorten(
    8,
    choices.map(({ displayName }) => displayName.localized),
  ),
  multipleChoicesCount: choices.length,
  coachChoices: shorten(
    10,
    coaches.map(({ name }) => name),
  ),
  coachChoicesCount: coaches.length,
  totalChoicesCount: checkboxes.length + choices.length + coaches.length,
});

/** The same for a page that doesn't list the filters itself. */
export function useAnalyticsSelectedFilters(searched: FilterableSearchContentType, categoryId?: string) {
  // This also drops unknown filters from the search options, as it does on the filters page.
  const { filterSections } = useFilterSectionsData(searched, { categoryId, fetchPolicy: 'cache-first' });
  return useSelectedFilters(filterSections, searched.contentType);
}
