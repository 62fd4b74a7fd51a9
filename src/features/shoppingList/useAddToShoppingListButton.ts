/*
 * Drives a button that both adds and removes one recipe. Removing happens at the press, while
 * adding waits for `onSubmit` from the dialogs, which brings the loaded recipe, the chosen
 * optional ingredients and the servings.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import type { ShoppingListOrigin } from '~/analytics/events/nutritionEvents';
import { useModal } from '~/app/atoms/Modal/useModal';
import type { ShoppingListRecipe } from './documents';
import { shoppingListRecipeIdsSelector } from './shoppingListSelectors';
import { showAddSuccessToast, showRemoveSuccessToast, useAddToShoppingList } from './useAddToShoppingList';

type RecipeToAdd = { recipeId: string; defaultServings: number };

/**
 * A press takes a listed recipe off the list, and opens the dialogs that add another one. Draw those beside the button:
 * `<AddRecipeToShoppingListModals {...modals} />`.
 */
export function useAddToShoppingListButton(
  { recipeId, defaultServings }: RecipeToAdd,
  origin: ShoppingListOrigin,
  { shouldDisplayToaster }: { shouldDisplayToaster: boolean },
) {
  const isRecipeInShoppingList = useIsRecipeInShoppingList(recipeId);
  const { add, remove } = useAddToShoppingList(origin);
  const { isModalVisible, showModal, hideModal } = useModal();
  // Rises by one with each opening and never falls, so that the dialogs can tell a new opening
  // from the one before.
  const [openingsCount, setOpeningsCount] = useState(0);

  return {
    isRecipeInShoppingList,
    onShoppingListButtonPress() {
      if (isRecipeInShoppingList) {
        remove(recipeId);
        if (shouldDisplayToaster) showRemoveSuccessToast();
      } else {
        // Logs the press alone. The adding itself is logged by `add`, once the dialogs are
        // submitted.
        void analytics.logAddRecipeToShoppingListButtonPress({ origin });
        setOpeningsCount(count => count + 1);
        showModal();
      }
    },
    modals: {
      recipeId,
      defaultServings,
      isAnyModalOpen: isModalVisible,
      openingsCount,
      onClose: hideModal,
      // Closing through `onClose` skips this, and so leaves the list unchanged.
      onSubmit(recipe: ShoppingListRecipe, optionalIngredientsIds: string[], servings: number) {
        add(recipe, optionalIngredientsIds, servings);
        if (shouldDisplayToaster) showAddSuccessToast();
        hideModal();
      },
    },
  };
}

/**
 * The lookup is done inside the selector, so the component renders again when the answer flips,
 * not whenever another recipe is added or removed.
 */
export const useIsRecipeInShoppingList = (recipeId: string) =>
  useSelector((state: Parameters<typeof shoppingListRecipeIdsSelector>[0]) =>
    shoppingListRecipeIdsSelector(state).includes(recipeId),
  );
