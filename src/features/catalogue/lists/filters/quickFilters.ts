/*
 * Derives two things from the filter sections: the choices to offer as quick filters, and how many
 * filters are chosen. Both are plain functions of their arguments and leave the sections as they
 * were, as the sort works on a new array.
 */
import type { SearchContentType } from '~/core/schemaEnums';
import {
  getSearchOptionsWithoutUnknownFilters,
  getSearchParamsFromSearchOptionsAndType,
  type SearchOptions,
} from '~/features/search/searchOptions';
import type { FilterSection } from './documents';

type MultipleChoicesSection = Extract<FilterSection, { __typename: 'MultipleChoicesFilterSection' }>;

/**
 * Keeps the section's id beside the choice, because flattening the sections would otherwise lose
 * it and chosen ids are stored by section.
 */
export type QuickFilter = { choice: MultipleChoicesSection['choices'][number]; sectionId: string };

/** The choices that the server wants at hand, in its order. */
export const getQuickFilters = (sections: FilterSection[]): QuickFilter[] =>
  sections
    .flatMap(section =>
      section.__typename === 'MultipleChoicesFilterSection'
        ? section.choices.map(choice => ({ choice, sectionId: section.id }))
        : [],
    )
    .filter(({ choice }) => typeof choice.quickFilterOrder === 'number')
    .sort((one, other) => Number(one.choice.quickFilterOrder) - Number(other.choice.quickFilterOrder));

/** Only what the server still offers counts. */
export function countSelectedFilters(options: SearchOptions, type: SearchContentType, sections: FilterSection[]) {
  // Unknown filters have to go before the conversion to parameters, since the count below no
  // longer looks at the sections.
  const known = getSearchOptionsWithoutUnknownFilters(options, type, sections);
  const params = getSearchParamsFromSearchOptionsAndType(known, type);
  // Counts choices, not sections: two choices in one section, one coach and one checkbox make 4. A
  // kind that is absent adds nothing.
  const chosen = [
    ...(params.multipleChoicesFilters ?? []).flatMap(({ choicesIds }) => choicesIds),
    ...(params.coachFilters ?? []).flatMap(({ coachesIds }) => coachesIds),
    ...(params.singleCheckboxFilters ?? []),
  ];
  return chosen.length;
}
