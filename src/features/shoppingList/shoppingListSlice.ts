/*
 * Keeps the shopping list in Redux: the action creators put what a change needs into the payload,
 * and the reducer works out the next list from it. Each change of the planned recipes also settles
 * which bought marks survive, so recipes and marks move together within one action. The judgement
 * of quantities is left to the helpers from `plannedIngredients`, which compare recipes through
 * the `recipesById` that callers pass in. `setUser` ties the list to one user.
 */
import { createAction, createSlice } from '@reduxjs/toolkit';
import { setUser } from '~/core/userActions';
import type { RecipesById, ShoppingListRecipeIngredient } from './documents';
import {
  getIngredientsWithSignificantQuantitiesIds,
  getNewBoughtIngredientsIdsAfterEditingOneRecipe,
  getUnusedIds,
  type PlannedRecipe,
  without,
} from './plannedIngredients';

/**
 * Adding is ignored once this many recipes are planned: with 19 the next one goes in, with 20 the
 * action changes nothing.
 */
export const MAX_NUMBER_PLANNED_RECIPES = 20;
export const MAX_NUMBER_CUSTOM_INGREDIENTS = 50;

/** What the user has written on the list. */
export type CustomIngredient = {
  ingredientName: string;
  /** As typed: "2 packs". */
  quantity: string;
  /**
   * The `ref` of a store section, not its `id`.
   */
  storeSectionRef: string;
  id: string;
};

export type ShoppingListState = {
  /**
   * At most one entry for each `recipeId`: adding a listed recipe takes the old entry out first,
   * and editing replaces it in place.
   */
  plannedRecipes: PlannedRecipe[];
  customIngredients: CustomIngredient[];
  /** Each counts for every recipe that uses it. */
  boughtIngredientsIds: string[];
  /**
   * Kept apart from the marks of recipe ingredients, so that either half of the list can be
   * emptied without touching the other.
   */
  boughtCustomIngredientsIds: string[];
  /** To whom the list belongs. */
  userIdWhoShopped?: string;
};

/**
 * Has no owner, so the first `setUser` claims the list without emptying it.
 */
export const initialShoppingListState: ShoppingListState = {
  plannedRecipes: [],
  customIngredients: [],
  boughtIngredientsIds: [],
  boughtCustomIngredientsIds: [],
};

/** `everyRecipeIngredients` holds the optional ones too. */
export const addRecipeToShoppingList = createAction(
  'ADD_RECIPE_TO_SHOPPING_LIST',
  (recipe: PlannedRecipe, everyRecipeIngredients: ShoppingListRecipeIngredient[], recipesById: RecipesById) => ({
    payload: { recipe, everyRecipeIngredients, recipesById },
  }),
);

export const editShoppingListRecipe = createAction(
  'EDIT_SHOPPING_LIST_RECIPE',
  (recipe: PlannedRecipe, recipesById: RecipesById) => ({ payload: { recipe, recipesById } }),
);

export const removeRecipesFromShoppingList = createAction(
  'REMOVE_RECIPES_FROM_SHOPPING_LIST',
  (recipeIds: string[], recipesById: RecipesById) => ({ payload: { recipeIds, recipesById } }),
);

export const removeRecipeFromShoppingList = (recipeId: string, recipesById: RecipesById) =>
  removeRecipesFromShoppingList([recipeId], recipesById);

/**
 * For the custom ingredients' actions, `ingredientId` is the `id` of a `CustomIngredient`.
 */
const byIngredientId = (ingredientId: string) => ({ payload: { ingredientId } });
export const toggleIsIngredientBought = createAction('TOGGLE_IS_INGREDIENT_BOUGHT', byIngredientId);
export const toggleIsCustomIngredientBought = createAction('TOGGLE_IS_CUSTOM_INGREDIENT_BOUGHT', byIngredientId);

export const addCustomIngredientToShoppingList = createAction(
  'ADD_CUSTOM_INGREDIENT_TO_SHOPPING_LIST',
  (ingredient: CustomIngredient) => ({ payload: { ingredient } }),
);

export const removeCustomIngredientFromShoppingList = createAction(
  'REMOVE_CUSTOM_INGREDIENT_FROM_SHOPPING_LIST',
  byIngredientId,
);

/** All three keep the list's owner. */
export const emptyShoppingList = createAction('EMPTY_SHOPPING_LIST');
export const emptyRecipesList = createAction('EMPTY_RECIPES_LIST');
export const emptyCustomShoppingList = createAction('EMPTY_CUSTOM_SHOPPING_LIST');

/**
 * Gives a new array and doesn't keep the order: `['a', 'b']` toggled with `'a'` becomes `['b']`,
 * and with `'a'` once more `['b', 'a']`.
 */
const toggle = (ids: string[], id: string) => (ids.includes(id) ? without(ids, [id]) : [...ids, id]);

/**
 * What the user means to cook and to buy, and what is bought already. Recipes are known by their ids alone: the actions
 * bring the records that decide which ingredients have to be bought again. Outlives a logout, and begins anew for
 * another user.
 */
export const shoppingListSlice = createSlice({
  name: 'shoppingList',
  initialState: initialShoppingListState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(addRecipeToShoppingList, (state, { payload: { recipe, everyRecipeIngredients, recipesById } }) => {
        if (state.plannedRecipes.length >= MAX_NUMBER_PLANNED_RECIPES) return;
        const listed = state.plannedRecipes.find(({ recipeId }) => recipeId === recipe.recipeId);
        if (listed) {
          // A listed recipe is treated as edited, which takes its record. Without one, the old
          // entry and the marks stay as they are.
          if (!recipesById[recipe.recipeId]) return;
          const edition = { newRecipe: recipe, oldRecipe: listed, state, recipesById };
          // Worked out while `state` still holds the old entry, before the lines below replace it.
          state.boughtIngredientsIds = getNewBoughtIngredientsIdsAfterEditingOneRecipe(edition);
          // The new entry is pushed at the end, so a recipe that is added again moves there.
          // Comparing by identity works because Immer hands out the same draft for the same entry.
          state.plannedRecipes = state.plannedRecipes.filter(other => other !== listed);
        } else {
          // Optional ingredients count only if chosen: of a required `a` and the optional `b` and
          // `c`, with `['b']` as `optionalIngredientsIds`, `a` and `b` remain.
          const ingredients = everyRecipeIngredients.filter(
            ({ isOptional, ingredient }) => !isOptional || recipe.optionalIngredientsIds.includes(ingredient.id),
          );
          const insufficientIds = getIngredientsWithSignificantQuantitiesIds(ingredients);
          // The new recipe needs more of these, so what was bought before no longer settles them
          // and they lose their marks. The other marks stay.
          state.boughtIngredientsIds = without(state.boughtIngredientsIds, insufficientIds);
        }
        state.plannedRecipes.push(recipe);
      })
      .addCase(editShoppingListRecipe, (state, { payload: { recipe, recipesById } }) => {
        const index = state.plannedRecipes.findIndex(({ recipeId }) => recipeId === recipe.recipeId);
        if (index < 0 || !recipesById[recipe.recipeId]) return;
        const edition = { newRecipe: recipe, oldRecipe: state.plannedRecipes[index], state, recipesById };
        state.boughtIngredientsIds = getNewBoughtIngredientsIdsAfterEditingOneRecipe(edition);
        // Unlike adding, this keeps the recipe's place in the list.
        state.plannedRecipes[index] = recipe;
      })
      .addCase(removeRecipesFromShoppingList, (state, { payload: { recipeIds, recipesById } }) => {
        const remaining = state.plannedRecipes.filter(({ recipeId }) => !recipeIds.includes(recipeId));
        // None of the ids was planned, so the marks aren't looked at either.
        if (remaining.length === state.plannedRecipes.length) return;
        state.plannedRecipes = remaining;
        // Asked about the recipes that remain, since a mark is shared by every recipe that uses
        // the ingredient.
        const unusedIds = getUnusedIds(state.boughtIngredientsIds, remaining, recipesById);
        state.boughtIngredientsIds = without(state.boughtIngredientsIds, unusedIds);
      })
      .addCase(toggleIsIngredientBought, (state, { payload: { ingredientId } }) => {
        state.boughtIngredientsIds = toggle(state.boughtIngredientsIds, ingredientId);
      })
      .addCase(toggleIsCustomIngredientBought, (state, { payload: { ingredientId } }) => {
        state.boughtCustomIngredientsIds = toggle(state.boughtCustomIngredientsIds, ingredientId);
      })
      .addCase(addCustomIngredientToShoppingList, ({ customIngredients }, { payload: { ingredient } }) => {
        // The array is an Immer draft, so pushing to it changes the state. With 50 entries the
        // push is skipped.
        if (customIngredients.length < MAX_NUMBER_CUSTOM_INGREDIENTS) customIngredients.push(ingredient);
      })
      .addCase(removeCustomIngredientFromShoppingList, (state, { payload: { ingredientId } }) => {
        const index = state.customIngredients.findIndex(({ id }) => id === ingredientId);
        if (index < 0) return;
        state.customIngredients.splice(index, 1);
        // The mark goes with the ingredient, or its id would stay among the bought ones with no
        // ingredient behind it.
        state.boughtCustomIngredientsIds = without(state.boughtCustomIngredientsIds, [ingredientId]);
      })
      .addCase(emptyShoppingList, ({ userIdWhoShopped }) => ({ ...initialShoppingListState, userIdWhoShopped }))
      .addCase(emptyRecipesList, state => {
        state.plannedRecipes = [];
        state.boughtIngredientsIds = [];
      })
      .addCase(emptyCustomShoppingList, state => {
        state.customIngredients = [];
        state.boughtCustomIngredientsIds = [];
      })
      .addCase(setUser, (state, { payload }) => {
        const { id } = payload.user;
        // A list without an owner is kept and becomes this user's, and the same user finds theirs
        // unchanged. With `'ada'` as owner and `'bob'` signing in, an empty list owned by `'bob'`
        // takes its place.
        if (state.userIdWhoShopped && state.userIdWhoShopped !== id) {
          return { ...initialShoppingListState, userIdWhoShopped: id };
        }
        state.userIdWhoShopped = id;
      }),
});

export const shoppingListReducer = shoppingListSlice.reducer;
