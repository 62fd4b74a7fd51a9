/*
 * Joins the labelled shopping action to the dialogs that adding may need. The shared hook supplies
 * the state, the press handler and the props of the dialogs, and the button draws nothing until
 * persisted storage is reported available.
 */
import type { ShoppingListOrigin } from '~/analytics/events/nutritionEvents';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { AddRecipeToShoppingListModals } from './AddRecipeToShoppingListModals';
import { ShoppingListActionButton } from './ShoppingListActionButton';
import { useAddToShoppingListButton } from './useAddToShoppingListButton';

type AddToShoppingListButtonWithIconProps = {
  recipeId: string;
  defaultServings: number;
  iconSize?: number;
  origin: ShoppingListOrigin;
};

/** Puts the recipe of a card on the shopping list or takes it off. */
export function AddToShoppingListButtonWithIcon({ iconSize, origin, ...recipe }: AddToShoppingListButtonWithIconProps) {
  const { isAvailable } = useReduxPersistAvailability();
  const { isRecipeInShoppingList, onShoppingListButtonPress, modals } = useAddToShoppingListButton(recipe, origin, {
    shouldDisplayToaster: true,
  });
  // The test comes after both hooks, because React needs the same hooks in the same order at every
  // render.
  if (!isAvailable) return null;
  return (
    <>
      <ShoppingListActionButton
        isRecipeInShoppingList={isRecipeInShoppingList}
        iconSize={iconSize}
        onPress={onShoppingListButtonPress}
      />
      <AddRecipeToShoppingListModals {...modals} />
    </>
  );
}
