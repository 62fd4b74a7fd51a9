/*
 * Queries the user's favorite recipes with a page limit of 10 and unwraps the content of each
 * result.
 */
import { useMemo } from 'react';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { GET_MY_FAVORITE_RECIPE_CONTENTS } from '~/features/favorites/documents';
import { emptySearchParams } from '~/features/search/searchOptions';

/**
 * Kept outside the hook so that each render passes the same object.
 */
const variables = { contentType: FilterableFavoriteContentType.Recipe, searchParams: emptySearchParams };

export function useMyFavoriteRecipeContents() {
  const { data, error, loading, refetch } = usePaginatedQuery(GET_MY_FAVORITE_RECIPE_CONTENTS, {
    variables,
    pagination: { limit: 10, getDataCount: ({ me }) => me?.favoriteContentsWithCountAndRank.results.length ?? 0 },
  });
  const results = data?.me?.favoriteContentsWithCountAndRank.results;
  // Stays undefined until results arrive, which lets callers tell "not loaded" from "no
  // favorites".
  const myFavoriteContents = useMemo(() => results?.map(({ content }) => content), [results]);
  return { myFavoriteContents, error, loading, refetch };
}
