/*
 * Leads the user from a press to a complete request to list a recipe. While the dialogs are open
 * the recipe is loaded, the servings are asked for first, and the optional ingredients follow only
 * if the recipe has some. The answers go to onSubmit together, and nothing is stored here beyond
 * the chosen servings. A full list replaces both questions with a notice. A new openingsCount
 * remounts everything through the key, which forgets the previous answers.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { getServingTypeLabel } from '~/features/recipes/quantities';
import type { ShoppingListRecipe } from './documents';
import { FullShoppingListModal } from './FullShoppingListModal';
import { LoadingFailure } from './LoadingFailure';
import { OptionalRecipeIngredients, useOptionalRecipeIngredientsLayout } from './OptionalRecipeIngredientsModal';
import { ServingsSetting } from './ServingsSettingModal';
import { isShoppingListFullSelector } from './shoppingListSelectors';
import { getOptionalRecipeIngredients } from './useAddToShoppingList';
import { useCacheFirstShoppingListRecipe } from './useCacheFirstShoppingListRecipes';

type AddRecipeToShoppingListModalsProps = {
  recipeId: string;
  defaultServings: number;
  /**
   * One flag for all the dialogs: which of them shows depends on the list being full and on the
   * servings being chosen.
   */
  isAnyModalOpen: boolean;
  /** Each opening asks anew. */
  openingsCount: number;
  /**
   * Called on a dismissal, and also right after onSubmit when the optional ingredients were asked
   * for. After the servings question alone, only onSubmit is called.
   */
  onClose: () => void;
  /** The caller then closes them. */
  onSubmit: (recipe: ShoppingListRecipe, optionalIngredientsIds: string[], servings: number) => void;
};

/** Asks for the servings, then for the optional ingredients that are wanted too. Or says that the list is full. */
export const AddRecipeToShoppingListModals = ({ openingsCount, ...props }: AddRecipeToShoppingListModalsProps) =>
  // A list shows many recipes, and few are added.
  openingsCount > 0 && <Modals key={openingsCount} {...props} />;

function Modals({
  recipeId,
  defaultServings,
  isAnyModalOpen,
  onClose,
  onSubmit,
}: Omit<AddRecipeToShoppingListModalsProps, 'openingsCount'>) {
  const { i18n } = useLingui();
  const isFull = useSelector(isShoppingListFullSelector);
  // The component stays mounted after a closing, so the query is tied to the flag and not to the
  // mounting.
  const { recipe, isLoading, hasFailed, retry } = useCacheFirstShoppingListRecipe(recipeId, {
    skipQuery: !isAnyModalOpen,
  });
  // Undefined means that the servings are still being asked for. A number switches to the second
  // question.
  const [chosenServings, setChosenServings] = useState<number>();
  const choiceLayout = useOptionalRecipeIngredientsLayout();
  // Empty as well while the recipe is loading, but the button can't be pressed then, since the
  // serving type is missing too.
  const optionalIngredients = recipe ? getOptionalRecipeIngredients(recipe) : [];
  const hasOptionalIngredients = optionalIngredients.length > 0;

  function submit(optionalIngredientsIds: string[], servings: number) {
    if (recipe) onSubmit(recipe, optionalIngredientsIds, servings);
  }

  // Both questions share a window: iOS opens none while another one closes.
  const window = { visible: isAnyModalOpen && !isFull, onRequestClose: onClose };
  // With 4 servings and no optional ingredient, the first button calls submit([], 4) at once. With
  // some, it stores 4, the second dialog replaces the first, and its button calls submit(ids, 4).
  return (
    <>
      {chosenServings === undefined ? (
        <ModalWithTitle {...window} title={i18n._('Add recipe to shopping list')}>
          {hasFailed ? (
            <LoadingFailure onRetry={retry} />
          ) : (
            <ServingsSetting
              subtitle={recipe && i18n._('How many {0}?', { 0: getServingTypeLabel('many', recipe.servingType) })}
              defaultServings={defaultServings}
              servingType={recipe?.servingType}
              isLoading={isLoading}
              submitLabel={hasOptionalIngredients ? i18n._('Validate') : i18n._('Add')}
              onModalSubmit={servings => (hasOptionalIngredients ? setChosenServings(servings) : submit([], servings))}
            />
          )}
        </ModalWithTitle>
      ) : (
        <ModalWithTitle
          {...window}
          {...choiceLayout}
          title={i18n._('Do you want to add some of these optional ingredients too?')}
        >
          <OptionalRecipeIngredients
            optionalRecipeIngredients={optionalIngredients}
            defaultServings={defaultServings}
            currentServings={chosenServings}
            submitLabel={i18n._('Add')}
            emptySubmitLabel={i18n._('Continue without')}
            onModalSubmit={ids => submit(ids, chosenServings)}
            onModalClose={onClose}
          />
        </ModalWithTitle>
      )}
      <FullShoppingListModal isVisible={isAnyModalOpen && isFull} hideModal={onClose} />
    </>
  );
}
