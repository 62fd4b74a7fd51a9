import { useLingui } from '@lingui/react';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AddRecipeToShoppingListModals } from './AddRecipeToShoppingListModals';
import { useAddToShoppingListButton } from './useAddToShoppingListButton';

/** On the pages that the shopping list opens to find recipes: its own title tells what a press has done. */
export function AddToShoppingListButton(recipe: { recipeId: string; defaultServings: number }) {
  const { i18n } = useLingui();
  const { isRecipeInShoppingList, onShoppingListButtonPress, modals } = useAddToShoppingListButton(
    recipe,
    'shoppingList',
    { shouldDisplayToaster: false },
  );
  return (
    <>
      <AppButton
        title={isRecipeInShoppingList ? i18n._('Withdraw') : i18n._('Add')}
        outline={isRecipeInShoppingList}
        onPress={onShoppingListButtonPress}
      />
      <AddRecipeToShoppingListModals {...modals} />
    </>
  );
}
