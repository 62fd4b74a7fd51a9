/*
 * Joins a small icon button to the dialogs that adding may need. The shared hook decides what a
 * press does and hands over the props for the dialogs, which have to be rendered beside the button
 * for its questions to appear.
 */
import { useLingui } from '@lingui/react';
import type { ShoppingListOrigin } from '~/analytics/events/nutritionEvents';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { ShoppingListIcon } from '~/app/atoms/icons/contentIcons';
import { AddRecipeToShoppingListModals } from './AddRecipeToShoppingListModals';
import { useAddToShoppingListButton } from './useAddToShoppingListButton';

type AddToShoppingListIconButtonProps = { recipeId: string; defaultServings: number; origin: ShoppingListOrigin };

/** Puts a recipe on the shopping list or takes it off, in a row of small buttons. */
export function AddToShoppingListIconButton({ origin, ...recipe }: AddToShoppingListIconButtonProps) {
  const { i18n } = useLingui();
  // The label reads the same in both states and only the icon and the pressed state change, so a
  // toast is asked for to tell what happened.
  const { isRecipeInShoppingList, onShoppingListButtonPress, modals } = useAddToShoppingListButton(recipe, origin, {
    shouldDisplayToaster: true,
  });
  return (
    <>
      <IconButton
        accessibilityLabel={i18n._('Shopping')}
        aria-pressed={isRecipeInShoppingList}
        size="small"
        variant="secondary"
        onPress={onShoppingListButtonPress}
      >
        {({ size, color }) => <ShoppingListIcon iconSize={size} color={color} solid={isRecipeInShoppingList} />}
      </IconButton>
      <AddRecipeToShoppingListModals {...modals} />
    </>
  );
}
