import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { env } from '~/platform/env';
import { GET_RECIPE_CATEGORY_BY_ID, GET_RECIPE_WITH_NEW_INGREDIENTS_BY_ID } from './documents';

type Options = Pick<useQuery.Options, 'fetchPolicy'> & {
  /** Where it was found. Only analytics hears its name. */
  categoryId?: string;
};

export function useRecipe(id: string, { categoryId, fetchPolicy }: Options = {}) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = env;
  const { data, loading, networkStatus, refetch } = useQuery(GET_RECIPE_WITH_NEW_INGREDIENTS_BY_ID, {
    variables: { id, FEATURE_FLAG_SWITCH_VIDEO_QUALITY },
    fetchPolicy,
  });
  const category = useQuery(GET_RECIPE_CATEGORY_BY_ID, {
    variables: { categoryId: categoryId ?? '' },
    skip: !categoryId,
  });
  const recipe = data?.recipeById ?? undefined;
  return {
    recipe,
    categoryName: category.data?.category?.displayName.localized,
    loading,
    refetch,
    /** Nothing is known to show. Stays true while the user tries again. */
    hasFailed: !recipe && (!loading || networkStatus === NetworkStatus.refetch),
  };
}
