import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';
import { AppListRecipeFragment } from '~/features/catalogue/documents';
import { CategoryNameFragment } from '~/features/catalogue/presentation/documents';

const RecipeListFragment = graphql(
  `fragment RecipeList on RecipeList {
    id
    displayName { id ...BaseTranslation }
    description { id ...BaseTranslation }
    thumbnail { id ...BaseImage }
    recipes { id ...AppListRecipe content { id publicationDate isFavorite } }
  }`,
  [BaseTranslationFragment, BaseImageFragment, AppListRecipeFragment],
);

export const GET_RECIPE_LIST_BY_ID = graphql(
  `query appRecipeListById($recipeListId: String!) {
    recipeListById(recipeListId: $recipeListId) { id ...RecipeList }
  }`,
  [RecipeListFragment],
);

export const GET_RECIPE_LIST_AND_CATEGORY_BY_ID = graphql(
  `query appRecipeListAndCategoryById($recipeListId: String!, $categoryId: ID!) {
    recipeListById(recipeListId: $recipeListId) { id ...RecipeList }
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [RecipeListFragment, CategoryNameFragment],
);
