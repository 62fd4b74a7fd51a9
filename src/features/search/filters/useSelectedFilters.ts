import { useMemo } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import type { SearchOptions } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';
import type { CoachFilterSection, FilterSection, MultipleChoicesFilterSection } from './documents';
import type { FilterableSearchContentType } from './filterableSearchContentType';
import { useFilterSectionsData } from './useFilterSectionsData';

type Choice = MultipleChoicesFilterSection['choices'][number];
type Coach = CoachFilterSection['coaches'][number];

const flatten = (chosen: { [sectionId: string]: string[] | undefined }) =>
  Object.entries(chosen).flatMap(([sectionId, ids = []]) => ids.map(id => ({ sectionId, id })));

/** What is chosen for one type of content, with its names. Only what the server still offers counts. */
export function getSelectedFilters(sections: FilterSection[], options: SearchOptions, contentType: SearchContentType) {
  const choices = new Map<string, Choice>();
  const coaches = new Map<string, Coach>();
  const checkboxes = new Map<string, string | null>();
  for (const section of sections) {
    if (section.__typename === 'MultipleChoicesFilterSection') {
      for (const choice of section.choices) choices.set(choice.id, choice);
    } else if (section.__typename === 'CoachFilterSection') {
      for (const coach of section.coaches) coaches.set(coach.id, coach);
    } else if (section.__typename === 'SingleCheckboxFilterSection') {
      checkboxes.set(section.id, section.checkboxDisplayName.localized);
    }
  }
  return {
    selectedMultipleChoicesWithSectionIds: flatten(
      options.multipleChoicesFiltersByTypeAndSectionId[contentType],
    ).flatMap(({ sectionId, id }) => {
      const choice = choices.get(id);
      return choice ? { choiceId: id, sectionId, displayName: choice.displayName } : [];
    }),
    selectedCoachesWithSectionIds: flatten(options.coachFiltersByTypeAndSectionId[contentType]).flatMap(
      ({ sectionId, id }) => {
        const coach = coaches.get(id);
        return coach ? { ...coach, sectionId } : [];
      },
    ),
    selectedSingleChoicesWithSectionIds: Object.entries(
      options.singleCheckboxFiltersByTypeAndSectionId[contentType],
    ).flatMap(([sectionId, isChecked]) => {
      const localized = checkboxes.get(sectionId);
      return isChecked && localized !== undefined ? { sectionId, localized } : [];
    }),
  };
}

const noSections: FilterSection[] = [];

export function useSelectedFilters(filterSections: FilterSection[] = noSections, contentType: SearchContentType) {
  const { searchOptions } = useSearchAndFiltersContext();
  return useMemo(
    () => getSelectedFilters(filterSections, searchOptions, contentType),
    [filterSections, searchOptions, contentType],
  );
}

const shorten = (names: (string | null)[], length: number) =>
  names.map(name => (name ?? '').replace(/[\s-]/g, '').slice(0, length)).join(',');

export function summarizeFilters(filters: ReturnType<typeof getSelectedFilters>) {
  const {
    selectedSingleChoicesWithSectionIds: checkboxes,
    selectedMultipleChoicesWithSectionIds: choices,
    selectedCoachesWithSectionIds: coaches,
  } = filters;
  return {
    singleChoices: shorten(
      checkboxes.map(({ localized }) => localized),
      20,
    ),
    singleChoicesCount: checkboxes.length,
    multipleChoices: shorten(
      choices.map(({ displayName }) => displayName.localized),
      8,
    ),
    multipleChoicesCount: choices.length,
    coachChoices: shorten(
      coaches.map(({ name }) => name),
      10,
    ),
    coachChoicesCount: coaches.length,
    totalChoicesCount: checkboxes.length + choices.length + coaches.length,
  };
}

/** The chosen filters as analytics are told of them. */
export function useAnalyticsSelectedFilters(searched: FilterableSearchContentType, categoryId?: string) {
  const { filterSections } = useFilterSectionsData(searched, { categoryId, fetchPolicy: 'cache-first' });
  return summarizeFilters(useSelectedFilters(filterSections, searched.contentType));
}
