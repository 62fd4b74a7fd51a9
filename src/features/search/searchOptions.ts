/*
 * Defines what a search consists of and the pure functions that reset it, clean it and turn it
 * into API parameters. Every criterion is kept per type of content, and filters also per section,
 * so a function called for one type leaves the others as they were. getCriteria decides what
 * counts as narrowing; both the check for active filters and the API parameters rest on it, so
 * they can't disagree. Changes return new options and never alter those passed in.
 */
import type { SearchContentType } from '~/core/schemaEnums';

/**
 * A section that was never touched has no entry, hence the undefined.
 */
type BySectionId<Value> = { [sectionId: string]: Value | undefined };
type ByType<Value> = Record<SearchContentType, Value>;

/** What the user has typed and chosen to narrow the lists of each kind of content. */
export type SearchOptions = {
  queryByType: ByType<string>;
  multipleChoicesFiltersByTypeAndSectionId: ByType<BySectionId<string[]>>;
  coachFiltersByTypeAndSectionId: ByType<BySectionId<string[]>>;
  singleCheckboxFiltersByTypeAndSectionId: ByType<BySectionId<boolean>>;
};

/**
 * These objects are shared: a reset puts the inner ones straight into the state. Changing one in
 * place would change the starting point of every later search, so updates have to copy.
 */
export const initialSearchOptions: SearchOptions = {
  queryByType: { VIDEO: '', PROGRAM: '', RECIPE: '' },
  multipleChoicesFiltersByTypeAndSectionId: { VIDEO: {}, PROGRAM: {}, RECIPE: {} },
  coachFiltersByTypeAndSectionId: { VIDEO: {}, PROGRAM: {}, RECIPE: {} },
  singleCheckboxFiltersByTypeAndSectionId: { VIDEO: {}, PROGRAM: {}, RECIPE: {} },
};

export const SearchAndFiltersTypes = {
  SINGLE_CHECKBOX: 'SINGLE_CHECKBOX',
  MULTIPLE_CHOICES: 'MULTIPLE_CHOICES',
  COACH: 'COACH',
  SEARCH_QUERY: 'SEARCH_QUERY',
} as const;
export type SearchAndFiltersTypes = (typeof SearchAndFiltersTypes)[keyof typeof SearchAndFiltersTypes];

/**
 * The satisfies clause makes a new kind without a field a compile error, while the literal field
 * names are kept for indexing.
 */
const fields = {
  SINGLE_CHECKBOX: 'singleCheckboxFiltersByTypeAndSectionId',
  MULTIPLE_CHOICES: 'multipleChoicesFiltersByTypeAndSectionId',
  COACH: 'coachFiltersByTypeAndSectionId',
  SEARCH_QUERY: 'queryByType',
} as const satisfies Record<SearchAndFiltersTypes, keyof SearchOptions>;

/** Empties these kinds of criteria for one type of content. */
export function resetSearchOptions(
  options: SearchOptions,
  contentType: SearchContentType,
  kinds: SearchAndFiltersTypes[] = Object.values(SearchAndFiltersTypes),
): SearchOptions {
  // Makes pairs of field and new value. For VIDEO and ['COACH'] there is one pair, the coach
  // filters with VIDEO emptied and PROGRAM and RECIPE as before.
  const emptied = kinds.map(kind => {
    const field = fields[kind];
    return [field, { ...options[field], [contentType]: initialSearchOptions[field][contentType] }];
  });
  // Fields of kinds that weren't asked for come from options; an empty list of kinds therefore
  // changes nothing.
  return { ...options, ...Object.fromEntries(emptied) };
}

export function getHasAnyFiltersOrQuery(options: SearchOptions, contentType: SearchContentType) {
  const { multipleChoicesFilters, coachFilters, singleCheckboxFilters, query } = getCriteria(options, contentType);
  // A query of spaces alone was trimmed to nothing and counts as none.
  const hasQuery = query !== undefined;
  const hasAnyFilters = multipleChoicesFilters.length + coachFilters.length + singleCheckboxFilters.length > 0;
  return { hasAnyFiltersOrQuery: hasAnyFilters || hasQuery, hasAnyFilters, hasQuery };
}

/** Only what narrows the list: a section that was emptied again doesn't. */
function getCriteria(options: SearchOptions, contentType: SearchContentType) {
  // flatMap drops a section by returning an empty array: { zones: ['legs'], old: [] } gives only
  // zones with ['legs'].
  const listChosen = (sections: BySectionId<string[]>) =>
    Object.entries(sections).flatMap(([sectionId, ids]) => (ids?.length ? { sectionId, ids } : []));
  // A checkbox that was unticked stays in the state as false, and just the ids of the ticked ones
  // go on.
  const checkboxes = Object.entries(options.singleCheckboxFiltersByTypeAndSectionId[contentType]);
  return {
    query: options.queryByType[contentType].trim() || undefined,
    multipleChoicesFilters: listChosen(options.multipleChoicesFiltersByTypeAndSectionId[contentType]),
    coachFilters: listChosen(options.coachFiltersByTypeAndSectionId[contentType]),
    singleCheckboxFilters: checkboxes.flatMap(([sectionId, isChecked]) => (isChecked ? sectionId : [])),
  };
}

/** The criteria as the API takes them. */
export type ContentSearchParams = {
  /**
   * A criterion that doesn't narrow is left out, not sent empty. useAskOnReturn relies on this, as
   * it would take an empty array of checkboxes for a chosen one.
   */
  query?: string;
  multipleChoicesFilters?: { sectionId: string; choicesIds: string[] }[];
  coachFilters?: { sectionId: string; coachesIds: string[] }[];
  singleCheckboxFilters?: string[];
};

export const emptySearchParams: ContentSearchParams = {};

/**
 * A query ' soup ' with zones ['legs'] gives query 'soup' and one multiple choices filter with
 * sectionId 'zones' and choicesIds ['legs'].
 */
export function getSearchParamsFromSearchOptionsAndType(
  options: SearchOptions,
  contentType: SearchContentType,
): ContentSearchParams {
  const { query, multipleChoicesFilters, coachFilters, singleCheckboxFilters } = getCriteria(options, contentType);
  // Spreading undefined or false adds no key, which is how the empty criteria stay out.
  return {
    ...(query && { query }),
    ...(multipleChoicesFilters.length > 0 && {
      multipleChoicesFilters: multipleChoicesFilters.map(({ sectionId, ids }) => ({ sectionId, choicesIds: ids })),
    }),
    ...(coachFilters.length > 0 && {
      coachFilters: coachFilters.map(({ sectionId, ids }) => ({ sectionId, coachesIds: ids })),
    }),
    ...(singleCheckboxFilters.length > 0 && { singleCheckboxFilters }),
  };
}

/** A section as the server offers it: choices, coaches or a checkbox. */
export type OfferedSection = { id: string; choices?: { id: string }[]; coaches?: { id: string }[] };

/** Drops what was chosen but is no longer offered, so that no invisible filter stays on. */
export function getSearchOptionsWithoutUnknownFilters(
  options: SearchOptions,
  contentType: SearchContentType,
  sections: OfferedSection[],
): SearchOptions {
  const offered = new Map(sections.map(section => [section.id, section]));

  // A section goes entirely if it isn't offered or is now of another kind. One that merely loses
  // all its ids stays with an empty list, which getCriteria skips.
  function keepOffered(chosen: BySectionId<string[]>, kind: 'choices' | 'coaches') {
    // The default covers sections whose value is undefined.
    const kept = Object.entries(chosen).flatMap(([sectionId, ids = []]) => {
      const known = offered.get(sectionId)?.[kind];
      return known ? [[sectionId, ids.filter(id => known.some(entry => entry.id === id))]] : [];
    });
    return Object.fromEntries(kept);
  }

  const { multipleChoicesFiltersByTypeAndSectionId: choices, coachFiltersByTypeAndSectionId: coaches } = options;
  const checkboxes = options.singleCheckboxFiltersByTypeAndSectionId;
  // A checkbox is recognised by having neither choices nor coaches. An empty list of choices still
  // makes it a section with choices, so a tick stored under that id is dropped.
  const isCheckbox = (sectionId: string) => {
    const section = offered.get(sectionId);
    return section && !section.choices && !section.coaches;
  };
  const keptCheckboxes = Object.entries(checkboxes[contentType]).filter(([sectionId]) => isCheckbox(sectionId));
  // The typed query and the other types of content pass through unchanged.
  return {
    ...options,
    multipleChoicesFiltersByTypeAndSectionId: {
      ...choices,
      [contentType]: keepOffered(choices[contentType], 'choices'),
    },
    coachFiltersByTypeAndSectionId: { ...coaches, [contentType]: keepOffered(coaches[contentType], 'coaches') },
    singleCheckboxFiltersByTypeAndSectionId: { ...checkboxes, [contentType]: Object.fromEntries(keptCheckboxes) },
  };
}
