/*
 * Declares the queries for filter sections and derives the section types from their result. Both
 * queries spread one fragment, which is why the same types and code serve the global list and the
 * favourites. The __typename of a section tells its kind, and with it which fields it has.
 */
import { BaseTranslationFragment } from '~/core/fragments';
import { graphql, type ResultOf } from '~/core/graphql';

/**
 * A number in quickFilterOrder makes a choice a quick filter and gives its place among them.
 */
const MultipleChoicesFilterSectionFragment = graphql(
  `fragment MultipleChoicesFilterSection on MultipleChoicesFilterSection {
    id
    displayName { id ...BaseTranslation }
    choices {
      id
      displayName { id ...BaseTranslation }
      longDisplayName { id ...BaseTranslation }
      quickFilterOrder
    }
    description { id ...BaseTranslation }
  }`,
  [BaseTranslationFragment],
);

/**
 * There are no choices here: the section is itself the checkbox, and its own id is what gets
 * stored as checked.
 */
const SingleCheckboxFilterSectionFragment = graphql(
  `fragment SingleCheckboxFilterSection on SingleCheckboxFilterSection {
    id
    checkboxDisplayName { id ...BaseTranslation }
  }`,
  [BaseTranslationFragment],
);

const CoachFilterSectionFragment = graphql(
  `fragment CoachFilterSection on CoachFilterSection {
    id
    displayName { id ...BaseTranslation }
    coaches { id name thumbnailUrl title { id ...BaseTranslation } isGuest }
  }`,
  [BaseTranslationFragment],
);

/**
 * A kind without a branch here arrives with no more than __typename and id, so a new kind needs
 * its fragment added as well.
 */
const FilterSectionFragment = graphql(
  `fragment FilterSection on GenericFilterSection {
    __typename
    id
    ... on MultipleChoicesFilterSection { ...MultipleChoicesFilterSection }
    ... on SingleCheckboxFilterSection { ...SingleCheckboxFilterSection }
    ... on CoachFilterSection { ...CoachFilterSection }
  }`,
  [MultipleChoicesFilterSectionFragment, SingleCheckboxFilterSectionFragment, CoachFilterSectionFragment],
);

/** What a list of contents can be narrowed by, as the server offers it. */
export const GET_FILTER_SECTIONS = graphql(
  `query getGenericFilterSections($input: GenericFilterSectionsInput!) {
    genericFilterSections(input: $input) { id ...FilterSection }
  }`,
  [FilterSectionFragment],
);

/** The same for the user's favourites. */
export const GET_FAVORITE_FILTER_SECTIONS = graphql(
  `query getFavoriteFilterSections($input: FavoriteFilterSectionsInput!) {
    me { id favoriteContentsGenericFilterSections(input: $input) { id ...FilterSection } }
  }`,
  [FilterSectionFragment],
);

/**
 * Taken from the global query alone, so the favourites query must go on spreading the same
 * fragment to fit.
 */
export type FilterSection = ResultOf<typeof GET_FILTER_SECTIONS>['genericFilterSections'][number];

/**
 * Picks the member of the union with that __typename, for example the one with coaches for
 * 'CoachFilterSection'.
 */
type SectionOf<Kind extends FilterSection['__typename']> = Extract<FilterSection, { __typename: Kind }>;
export type MultipleChoicesFilterSection = SectionOf<'MultipleChoicesFilterSection'>;
export type CoachFilterSection = SectionOf<'CoachFilterSection'>;
export type SingleCheckboxFilterSection = SectionOf<'SingleCheckboxFilterSection'>;
