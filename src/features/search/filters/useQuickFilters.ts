/*
 * Gathers the choices of all multiple-choice sections into one list, keeps those with a numeric
 * order and sorts them across sections. Orders 3 and null in one section and 1 in another give 1,
 * 3.
 */
import { useMemo } from 'react';
import type { FilterSection, MultipleChoicesFilterSection } from './documents';

/**
 * The section comes along because a selection is stored under its id.
 */
export type QuickFilter = {
  choice: MultipleChoicesFilterSection['choices'][number];
  section: MultipleChoicesFilterSection;
};

/** The choices that the server wants at hand, in its order. */
export const getQuickFilters = (sections: FilterSection[]): QuickFilter[] =>
  sections
    .flatMap(section =>
      section.__typename === 'MultipleChoicesFilterSection' ? section.choices.map(choice => ({ choice, section })) : [],
    )
    .filter(({ choice }) => typeof choice.quickFilterOrder === 'number')
    .sort((one, other) => Number(one.choice.quickFilterOrder) - Number(other.choice.quickFilterOrder));

/**
 * Undefined while the sections are unknown, which differs from an empty list.
 */
export const useQuickFilters = (filterSections: FilterSection[] | undefined) =>
  useMemo(() => filterSections && getQuickFilters(filterSections), [filterSections]);
