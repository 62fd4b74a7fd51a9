import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { getUnsafeUniqueId } from '~/core/utils/getUnsafeUniqueId';
import { areCustomIngredientsFullSelector } from '~/features/shoppingList/shoppingListSelectors';
import { addCustomIngredientToShoppingList } from '~/features/shoppingList/shoppingListSlice';
import type { StoreSection } from '~/features/shoppingList/storeSections';

/** What the user types, until it is on the list. */
export function useCustomIngredientForm(storeSections: StoreSection[]) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const isFull = useSelector(areCustomIngredientsFullSelector);
  const [chosenRef, setStoreSectionRef] = useState<string>();
  const [ingredientName, setIngredientName] = useState('');
  const [quantity, setQuantity] = useState('');
  const [errorText, setErrorText] = useState('');
  const storeSectionRef = chosenRef ?? storeSections.at(0)?.ref;

  /** Tells whether it is on the list now. */
  function saveIngredient() {
    const errors = [
      !storeSectionRef && i18n._('Please select store section'),
      !ingredientName.trim() && i18n._('Please enter ingredient name'),
    ].filter(Boolean);
    if (errors.length === 0 && isFull) errors.push(i18n._('Your shopping list is already full!'));
    setErrorText(errors.join('\n'));
    if (errors.length > 0 || !storeSectionRef) return false;

    dispatch(addCustomIngredientToShoppingList({ ingredientName, quantity, storeSectionRef, id: getUnsafeUniqueId() }));
    void analytics.logCustomIngredientAddedToShoppingList();
    // A second press while the dialog closes adds nothing.
    setIngredientName('');
    return true;
  }

  return {
    storeSectionRef,
    setStoreSectionRef,
    ingredientName,
    setIngredientName,
    quantity,
    setQuantity,
    errorText,
    saveIngredient,
  };
}
