/*
 * Joins the shopping list's actions to analytics and toasts for screens that show recipes. The
 * hook takes `recipesById` from the shopping list's context and sends it along with each action,
 * because the reducer has only ids to go by. Toasts are separate functions, so the caller decides
 * whether one appears.
 */
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import type { ShoppingListOrigin } from '~/analytics/events/nutritionEvents';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { navigate } from '~/navigation/navigate';
import type { ShoppingListRecipe } from './documents';
import { useShoppingListContext } from './ShoppingListContext';
import { addRecipeToShoppingList, removeRecipeFromShoppingList } from './shoppingListSlice';

/** As much of a recipe as adding it takes. */
export type AddableRecipe = Pick<ShoppingListRecipe, 'id' | 'displayName' | 'ingredientsGroups'>;

/**
 * Flattens the groups in their order. Optional ingredients are included: the reducer sorts out
 * those that weren't chosen.
 */
export const getRecipeIngredients = ({ ingredientsGroups }: Pick<AddableRecipe, 'ingredientsGroups'>) =>
  ingredientsGroups.flatMap(({ recipeIngredients }) => recipeIngredients);

export const getOptionalRecipeIngredients = (recipe: Pick<AddableRecipe, 'ingredientsGroups'>) =>
  getRecipeIngredients(recipe).filter(({ isOptional }) => isOptional);

const toEventName = ({ displayName }: Pick<AddableRecipe, 'displayName'>) =>
  adaptLabelForAnalytics(displayName.localized, 30);

/** Puts recipes on the list and takes them off it, from anywhere but the list itself. */
export function useAddToShoppingList(origin: ShoppingListOrigin) {
  const dispatch = useDispatch();
  const { recipesById } = useShoppingListContext();
  return {
    add(recipe: AddableRecipe, optionalIngredientsIds: string[], servings: number) {
      // Only the id, the choice of optional ingredients and the servings are stored. The
      // ingredients travel beside them in the action and aren't kept in the list.
      const plannedRecipe = { recipeId: recipe.id, optionalIngredientsIds, servings };
      dispatch(addRecipeToShoppingList(plannedRecipe, getRecipeIngredients(recipe), recipesById));
      void analytics.logRecipeAddedToShoppingList({ origin, recipeName: toEventName(recipe) });
    },
    /** Also one that isn't loaded: then its name isn't known. */
    remove(recipeId: string) {
      const recipe = recipesById[recipeId];
      // Stays undefined for a recipe that isn't loaded, and the event is logged without a name.
      const recipeName = recipe && toEventName(recipe);
      void analytics.logRecipeDeletedFromShoppingList({ origin, recipeName });
      dispatch(removeRecipeFromShoppingList(recipeId, recipesById));
    },
  };
}

/**
 * Pressing "See" opens the list, with the toast given as the origin of the visit.
 */
export const showAddSuccessToast = () =>
  toast.showSuccess(i18n._('Recipe added to shopping list'), {
    shouldForceDisplayOnMainView: true,
    action: { text: i18n._('See'), onPress: () => navigate('MyShoppingList', { origin: 'add-recipe-toast' }) },
  });

export const showRemoveSuccessToast = () => toast.showSuccess(i18n._('Recipe removed from shopping list'));
