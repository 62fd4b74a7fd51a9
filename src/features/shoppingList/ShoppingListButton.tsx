/*
 * Adds the recipe of the current page to the shopping list or removes it, with the servings held
 * in the recipe context. The recipe is already at hand, so nothing is loaded and no servings are
 * asked for. A press ends in a removal, a notice that the list is full, a question about optional
 * ingredients or an immediate addition. Both ways of adding meet in add, which also shows the
 * toast.
 */
import { useLingui } from '@lingui/react';
import { useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { useRecipeContext } from '~/features/recipes/RecipeContext';
import { FullShoppingListModal } from './FullShoppingListModal';
import { OptionalRecipeIngredientsModal } from './OptionalRecipeIngredientsModal';
import { ShoppingListActionButton } from './ShoppingListActionButton';
import { isShoppingListFullSelector } from './shoppingListSelectors';
import {
  type AddableRecipe,
  getOptionalRecipeIngredients,
  showAddSuccessToast,
  showRemoveSuccessToast,
  useAddToShoppingList,
} from './useAddToShoppingList';
import { useIsRecipeInShoppingList } from './useAddToShoppingListButton';

/**
 * Given to the hook and to the press event alike, so that both name the same place.
 */
const origin = 'recipePage';

type ShoppingListButtonProps = { recipe: AddableRecipe & { defaultServings: number }; iconSize?: number };

/** Lists the recipe of a page with the servings chosen there. */
export function ShoppingListButton({ recipe, iconSize }: ShoppingListButtonProps) {
  const { i18n } = useLingui();
  const { isAvailable } = useReduxPersistAvailability();
  const isRecipeInShoppingList = useIsRecipeInShoppingList(recipe.id);
  const isFull = useSelector(isShoppingListFullSelector);
  // This defaultServings is the base from which the dialog works out quantities for
  // servingsNumber. The one on the recipe only decides whether the button is shown.
  const { servingsNumber, defaultServings } = useRecipeContext();
  const shoppingList = useAddToShoppingList(origin);
  const optionalIngredientsModal = useModal();
  const fullListModal = useModal();
  const optionalRecipeIngredients = getOptionalRecipeIngredients(recipe);

  // Without servings it can't be listed yet.
  if (!isAvailable || !recipe.defaultServings) return null;

  // Gets the picked ids from the dialog, which then closes itself, or an empty array when there
  // was nothing to ask.
  function add(optionalIngredientsIds: string[]) {
    shoppingList.add(recipe, optionalIngredientsIds, servingsNumber);
    showAddSuccessToast();
  }

  // The order matters: removal comes first, so that a listed recipe can be taken off a full list,
  // and the limit is tested before any question is asked.
  function press() {
    if (isRecipeInShoppingList) {
      shoppingList.remove(recipe.id);
      showRemoveSuccessToast();
      return;
    }
    // Logged before the outcome is known, so presses that meet a full list or a dismissed question
    // count too. Removals don't.
    void analytics.logAddRecipeToShoppingListButtonPress({ origin });
    if (isFull) fullListModal.showModal();
    else if (optionalRecipeIngredients.length > 0) optionalIngredientsModal.showModal();
    else add([]);
  }

  return (
    <>
      <ShoppingListActionButton isRecipeInShoppingList={isRecipeInShoppingList} iconSize={iconSize} onPress={press} />
      <FullShoppingListModal isVisible={fullListModal.isModalVisible} hideModal={fullListModal.hideModal} />
      <OptionalRecipeIngredientsModal
        title={i18n._('Add recipe to shopping list')}
        subtitle={i18n._('Do you want to add some of these optional ingredients too?')}
        isVisible={optionalIngredientsModal.isModalVisible}
        optionalRecipeIngredients={optionalRecipeIngredients}
        defaultServings={defaultServings}
        currentServings={servingsNumber}
        submitLabel={i18n._('Add')}
        emptySubmitLabel={i18n._('Continue without')}
        onModalSubmit={add}
        onModalClose={optionalIngredientsModal.hideModal}
      />
    </>
  );
}
