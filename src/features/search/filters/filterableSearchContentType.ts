import type { FilterableFavoriteContentType, SearchContentType } from '~/core/schemaEnums';

/** The list that is searched: all of a type, or the user's favourites among it. */
export type FilterableSearchContentType =
  | { kind: 'GLOBAL'; contentType: SearchContentType }
  | { kind: 'FAVORITES'; contentType: FilterableFavoriteContentType };

/** How the filters page is told which type it filters. */
export const filtersTypeBySearchContentType = { PROGRAM: 'programs', VIDEO: 'videos', RECIPE: 'recipes' } as const;
