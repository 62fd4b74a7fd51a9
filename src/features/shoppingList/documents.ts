import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';

/** A recipe as the shopping list needs it: complete in the cache, it is there in a shop without reception. */
export const SHOPPING_LIST_RECIPE_FRAGMENT = graphql(
  `fragment ShoppingListRecipe on Recipe {
    id
    displayName { id ...BaseTranslation }
    thumbnail { id ...BaseImage }
    defaultServings
    servingType
    ingredientsGroups {
      id
      recipeIngredients {
        id
        doesQuantityDependOnServings
        quantityForDefaultServings
        displayName { id ...BaseTranslation }
        isOptional
        ingredient {
          id
          displayName { id ...BaseTranslation }
          unit
          storeSection { id ref displayName { id ...BaseTranslation } }
        }
      }
    }
    content { id }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

export const SHOPPING_LIST_RECIPE_QUERY = graphql(
  `query RecipeForShoppingList($recipeId: String!) {
    recipeById(recipeId: $recipeId) { id ...ShoppingListRecipe }
  }`,
  [SHOPPING_LIST_RECIPE_FRAGMENT],
);

export type ShoppingListRecipe = FragmentOf<typeof SHOPPING_LIST_RECIPE_FRAGMENT>;

/** The listed recipes. One that isn't loaded has no record. */
export type RecipesById = Record<string, ShoppingListRecipe | undefined>;

export type ShoppingListRecipeIngredient = ShoppingListRecipe['ingredientsGroups'][number]['recipeIngredients'][number];
