import { FilterableFavoriteContentType } from '~/core/schemaEnums';

/** The kinds of content that can be bookmarked. */
export const FavoriteContentType = { Recipe: 'RECIPE', Video: 'VIDEO' } as const;
export type FavoriteContentType = (typeof FavoriteContentType)[keyof typeof FavoriteContentType];

const filterableTypes: Record<FavoriteContentType, FilterableFavoriteContentType> = {
  RECIPE: FilterableFavoriteContentType.Recipe,
  VIDEO: FilterableFavoriteContentType.Video,
};

export const getFilterableFavoriteContentTypeFromContentType = (type: FavoriteContentType) => filterableTypes[type];
