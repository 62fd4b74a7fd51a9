import { IngredientUnit } from '~/core/schemaEnums';
import type { RecipesById, ShoppingListRecipe, ShoppingListRecipeIngredient } from './documents';

/** A recipe on the list. */
export type PlannedRecipe = {
  recipeId: string;
  /** The optional ingredients that are wanted too, by the ids of the ingredients themselves. */
  optionalIngredientsIds: string[];
  servings: number;
};

/** What the recipe needs, and what is wanted of its optional ingredients. */
export const getPlannedRecipeIngredients = (
  { optionalIngredientsIds }: PlannedRecipe,
  { ingredientsGroups }: Pick<ShoppingListRecipe, 'ingredientsGroups'>,
) =>
  ingredientsGroups
    .flatMap(({ recipeIngredients }) => recipeIngredients)
    .filter(({ isOptional, ingredient }) => !isOptional || optionalIngredientsIds.includes(ingredient.id));

/** An ingredient of several recipes comes once for each. Recipes that aren't loaded give none. */
export const getPlannedRecipesIngredientsIds = (
  plannedRecipes: PlannedRecipe[],
  recipesById: RecipesById,
  storeSectionRef?: string | null,
) =>
  plannedRecipes.flatMap(plannedRecipe => {
    const recipe = recipesById[plannedRecipe.recipeId];
    if (!recipe) return [];
    return getPlannedRecipeIngredients(plannedRecipe, recipe)
      .filter(({ ingredient }) => !storeSectionRef || ingredient.storeSection.ref === storeSectionRef)
      .map(({ ingredient }) => ingredient.id);
  });

/** Who has bought salt has enough for another recipe, but not who has bought flour. */
const significantUnits: IngredientUnit[] = [IngredientUnit.Gram, IngredientUnit.Milliliter, IngredientUnit.Count];

export const getIngredientsWithSignificantQuantitiesIds = (
  recipeIngredients: Pick<ShoppingListRecipeIngredient, 'doesQuantityDependOnServings' | 'ingredient'>[],
  { ignoreIngredientsWithInvariableQuantities = false } = {},
) =>
  recipeIngredients
    .filter(({ ingredient }) => significantUnits.includes(ingredient.unit))
    .filter(
      ({ doesQuantityDependOnServings }) => doesQuantityDependOnServings || !ignoreIngredientsWithInvariableQuantities,
    )
    .map(({ ingredient }) => ingredient.id);

export const without = (ids: string[], removedIds: string[]) => ids.filter(id => !removedIds.includes(id));

/** Of those ids, the ones that no recipe uses. A recipe that isn't loaded may use any. */
export function getUnusedIds(ids: string[], plannedRecipes: PlannedRecipe[], recipesById: RecipesById) {
  if (plannedRecipes.some(({ recipeId }) => !recipesById[recipeId])) return [];
  return without(ids, getPlannedRecipesIngredientsIds(plannedRecipes, recipesById));
}

type Edition = {
  newRecipe: PlannedRecipe;
  oldRecipe: PlannedRecipe;
  /** As they are before the change. */
  state: { plannedRecipes: PlannedRecipe[]; boughtIngredientsIds: string[] };
  /** Holds the edited recipe. */
  recipesById: RecipesById;
};

/** What of the bought ingredients is still enough once a listed recipe has changed. */
export function getNewBoughtIngredientsIdsAfterEditingOneRecipe({ newRecipe, oldRecipe, state, recipesById }: Edition) {
  const recipe = recipesById[newRecipe.recipeId];
  const ingredients = recipe ? getPlannedRecipeIngredients(newRecipe, recipe) : [];
  const newOptionalIds = without(newRecipe.optionalIngredientsIds, oldRecipe.optionalIngredientsIds);
  const droppedOptionalIds = without(oldRecipe.optionalIngredientsIds, newRecipe.optionalIngredientsIds);
  const plannedRecipes = state.plannedRecipes.map(other => (other.recipeId === newRecipe.recipeId ? newRecipe : other));

  const hasMoreServings = newRecipe.servings > oldRecipe.servings;
  return without(state.boughtIngredientsIds, [
    ...(hasMoreServings
      ? getIngredientsWithSignificantQuantitiesIds(ingredients, { ignoreIngredientsWithInvariableQuantities: true })
      : []),
    ...getIngredientsWithSignificantQuantitiesIds(
      ingredients.filter(({ ingredient }) => newOptionalIds.includes(ingredient.id)),
    ),
    ...getUnusedIds(droppedOptionalIds, plannedRecipes, recipesById),
  ]);
}
