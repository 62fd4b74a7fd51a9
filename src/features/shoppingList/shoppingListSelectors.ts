/*
 * Works out what can be seen of the list from the slice, which holds recipe ids, servings, ticks
 * and own ingredients, and from the loaded recipes that callers pass in. For the rows, the
 * ingredients of all planned recipes are merged, narrowed to a section, sorted and then counted.
 * The yes-or-no answers about what is left to buy need just ids and ticks, so they skip the
 * quantities. A recipe that isn't loaded adds no ingredients, yet still counts for whether the
 * list is empty or full.
 */
import { createSelector } from '@reduxjs/toolkit';
import { removeAccents } from '~/core/utils/text';
import { getCurrentQuantity } from '~/features/recipes/quantities';
import type { RecipesById, ShoppingListRecipeIngredient } from './documents';
import { getPlannedRecipeIngredients, getPlannedRecipesIngredientsIds } from './plannedIngredients';
import {
  type CustomIngredient,
  MAX_NUMBER_CUSTOM_INGREDIENTS,
  MAX_NUMBER_PLANNED_RECIPES,
  type ShoppingListState,
  shoppingListSlice,
} from './shoppingListSlice';

/*
 * What the screens show of the list. Those that give a selector build it for the loaded recipes and, if one is given, a
 * single store section. They keep their answer until the list changes: keep them in turn with `useMemo`.
 */

const { selectSlice } = shoppingListSlice;

export const isShoppingListRecipesEmptySelector = createSelector(
  selectSlice,
  ({ plannedRecipes }) => plannedRecipes.length === 0,
);

export const isShoppingListCustomIngredientsEmptySelector = createSelector(
  selectSlice,
  ({ customIngredients }) => customIngredients.length === 0,
);

export const isShoppingListEmptySelector = createSelector(
  isShoppingListRecipesEmptySelector,
  isShoppingListCustomIngredientsEmptySelector,
  (hasNoRecipe, hasNoCustomIngredient) => hasNoRecipe && hasNoCustomIngredient,
);

/**
 * The inner selector narrows the state to the planned recipes, so a tick that leaves that array
 * alone gives back the same array of ids. A change of servings does make a new array with equal
 * ids, so compare by content where identity matters, as in an effect.
 */
export const shoppingListRecipeIdsSelector = createSelector(
  createSelector(selectSlice, ({ plannedRecipes }) => plannedRecipes),
  plannedRecipes => plannedRecipes.map(({ recipeId }) => recipeId),
);

export const isShoppingListFullSelector = createSelector(
  selectSlice,
  ({ plannedRecipes }) => plannedRecipes.length >= MAX_NUMBER_PLANNED_RECIPES,
);

export const areCustomIngredientsFullSelector = createSelector(
  selectSlice,
  ({ customIngredients }) => customIngredients.length >= MAX_NUMBER_CUSTOM_INGREDIENTS,
);

/**
 * Both `null` and a ref left out stand for the whole shop.
 */
type StoreSectionRef = string | null;

export type ShoppingListIngredient = {
  ingredient: ShoppingListRecipeIngredient['ingredient'];
  /**
   * Ticks go by the ingredient's id, so one tick holds for all recipes that need it.
   */
  hasBeenBought: boolean;
  /** In the ingredient's unit, not rounded. */
  totalQuantity: number;
  /** A recipe may need it twice: for the dough and for the tin. */
  appearancesInRecipes: { recipeId: string; quantity: number }[];
};

export const getIngredientsShoppingListSelector = (recipesById: RecipesById, storeSectionRef?: StoreSectionRef) =>
  createSelector(selectSlice, state => {
    const shoppingListIngredientsList = sortToBuyFirst(
      mergeIngredients(state, recipesById).filter(
        ({ ingredient }) => !storeSectionRef || ingredient.storeSection.ref === storeSectionRef,
      ),
      ({ ingredient }) => ingredient.displayName.localized,
    );
    // Counted after the filter, so the progress is that of the section and not of the whole list.
    return { shoppingListIngredientsList, progression: getProgression(shoppingListIngredientsList) };
  });

/**
 * Gives one entry per ingredient id, in the order of first appearance. The entries are built anew
 * on each run, so adding to them leaves the store untouched.
 */
function mergeIngredients({ plannedRecipes, boughtIngredientsIds }: ShoppingListState, recipesById: RecipesById) {
  const merged = new Map<string, ShoppingListIngredient>();
  for (const plannedRecipe of plannedRecipes) {
    const recipe = recipesById[plannedRecipe.recipeId];
    if (!recipe) continue;
    for (const recipeIngredient of getPlannedRecipeIngredients(plannedRecipe, recipe)) {
      const { ingredient } = recipeIngredient;
      // Scaled for each recipe before it is added up, since recipes differ both in the servings
      // they are written for and in those that are planned.
      const quantity = getCurrentQuantity(recipeIngredient, recipe.defaultServings, plannedRecipe.servings);
      // A new entry starts at zero, so the first appearance is added in the same way as later
      // ones.
      const entry = merged.get(ingredient.id) ?? {
        ingredient,
        hasBeenBought: boughtIngredientsIds.includes(ingredient.id),
        totalQuantity: 0,
        appearancesInRecipes: [],
      };
      entry.totalQuantity += quantity;
      entry.appearancesInRecipes.push({ recipeId: recipe.id, quantity });
      merged.set(ingredient.id, entry);
    }
  }
  return [...merged.values()];
}

export type ShoppingListCustomIngredient = CustomIngredient & { hasBeenBought: boolean };

export const getCustomIngredientsShoppingListSelector = (storeSectionRef?: StoreSectionRef) =>
  createSelector(selectSlice, ({ customIngredients, boughtCustomIngredientsIds }) => {
    // Each ingredient is copied to receive its tick: the objects in the store must not be changed.
    const shoppingListCustomIngredientsList: ShoppingListCustomIngredient[] = sortToBuyFirst(
      customIngredients
        .filter(ingredient => !storeSectionRef || ingredient.storeSectionRef === storeSectionRef)
        .map(ingredient => ({ ...ingredient, hasBeenBought: boughtCustomIngredientsIds.includes(ingredient.id) })),
      ({ ingredientName }) => ingredientName,
    );
    return { shoppingListCustomIngredientsList, progression: getProgression(shoppingListCustomIngredientsList) };
  });

/**
 * An id that comes up for several recipes does no harm, as the search ends at the first one not
 * bought. A no can also mean that the recipes aren't loaded yet.
 */
export const getHasQrnIngredientsToBuySelector = (recipesById: RecipesById, storeSectionRef?: StoreSectionRef) =>
  createSelector(selectSlice, ({ plannedRecipes, boughtIngredientsIds }) =>
    getPlannedRecipesIngredientsIds(plannedRecipes, recipesById, storeSectionRef).some(
      id => !boughtIngredientsIds.includes(id),
    ),
  );

export const getHasCustomIngredientsToBuySelector = (storeSectionRef?: StoreSectionRef) =>
  createSelector(selectSlice, ({ customIngredients, boughtCustomIngredientsIds }) =>
    customIngredients.some(
      ingredient =>
        (!storeSectionRef || ingredient.storeSectionRef === storeSectionRef) &&
        !boughtCustomIngredientsIds.includes(ingredient.id),
    ),
  );

/**
 * Also false when nothing at all is left, so it can't stand in for the opposite of having recipe
 * ingredients to buy.
 */
export const getAreOnlyCustomIngredientsToBuySelector = (recipesById: RecipesById, storeSectionRef?: StoreSectionRef) =>
  createSelector(
    getHasQrnIngredientsToBuySelector(recipesById, storeSectionRef),
    getHasCustomIngredientsToBuySelector(storeSectionRef),
    (hasIngredients, hasCustomIngredients) => !hasIngredients && hasCustomIngredients,
  );

export const getHasAtLeastOneIngredientToBuySelector = (recipesById: RecipesById, storeSectionRef?: StoreSectionRef) =>
  createSelector(
    getHasQrnIngredientsToBuySelector(recipesById, storeSectionRef),
    getHasCustomIngredientsToBuySelector(storeSectionRef),
    (hasIngredients, hasCustomIngredients) => hasIngredients || hasCustomIngredients,
  );

/** Nothing for a recipe that isn't listed or isn't loaded. */
export const getShoppingListRecipeDetailsSelector = (recipesById: RecipesById, recipeId: string) =>
  createSelector(selectSlice, ({ plannedRecipes, boughtIngredientsIds }) => {
    const plannedRecipe = plannedRecipes.find(planned => planned.recipeId === recipeId);
    const recipe = recipesById[recipeId];
    if (!plannedRecipe || !recipe) return undefined;
    // Not merged, unlike the rows of the list: an ingredient that the recipe needs twice counts
    // twice here, and one tick then settles both.
    const ingredients = getPlannedRecipeIngredients(plannedRecipe, recipe).map(({ ingredient }) => ({
      hasBeenBought: boughtIngredientsIds.includes(ingredient.id),
    }));
    const { servings, optionalIngredientsIds } = plannedRecipe;
    return { progression: getProgression(ingredients), servings, optionalIngredientsIds };
  });

/**
 * An empty list gives 0 of 0, so whoever turns this into a ratio has to allow for a total of zero.
 */
const getProgression = (list: { hasBeenBought: boolean }[]) => ({
  boughtIngredientsCount: list.filter(({ hasBeenBought }) => hasBeenBought).length,
  totalIngredientsCount: list.length,
});

/** By name, capitals before small letters; what is bought comes last. */
function sortToBuyFirst<Item extends { hasBeenBought: boolean }>(list: Item[], getName: (item: Item) => string) {
  // The leading digit outweighs any name: `0tin` comes before `1salt`. Without the accents
  // removed, a name that begins with É would land behind z.
  const sortKey = (item: Item) => `${item.hasBeenBought ? 1 : 0}${removeAccents(getName(item))}`;
  // Keys are made once per item rather than at each comparison, and the sort works on the mapped
  // copy, not on the list passed in. Items with equal keys keep their order.
  return list
    .map(item => ({ item, key: sortKey(item) }))
    .sort((a, b) => (a.key === b.key ? 0 : a.key < b.key ? -1 : 1))
    .map(({ item }) => item);
}
