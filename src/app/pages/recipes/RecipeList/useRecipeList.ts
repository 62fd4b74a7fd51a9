import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { GET_RECIPE_LIST_AND_CATEGORY_BY_ID, GET_RECIPE_LIST_BY_ID } from './documents';

/** A list of recipes, and the name of the category in which it was found. */
export function useRecipeList(recipeListId: string, categoryId?: string) {
  const alone = useQuery(GET_RECIPE_LIST_BY_ID, { variables: { recipeListId }, skip: !!categoryId });
  const withCategory = useQuery(GET_RECIPE_LIST_AND_CATEGORY_BY_ID, {
    variables: { recipeListId, categoryId: categoryId ?? '' },
    skip: !categoryId,
  });
  const { data, loading, networkStatus, refetch } = categoryId ? withCategory : alone;
  const recipeList = data?.recipeListById ?? undefined;
  return {
    recipeList,
    categoryName: withCategory.data?.category?.displayName.localized,
    refetch,
    /** Nothing is known to show. Stays true while the user tries again. */
    hasFailed: !recipeList && (!loading || networkStatus === NetworkStatus.refetch),
  };
}
