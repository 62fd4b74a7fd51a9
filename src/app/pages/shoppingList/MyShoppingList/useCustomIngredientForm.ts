/*
 * Holds the form for an ingredient the user writes on the list, checks it and dispatches it to the
 * store. The caller passes changes in through change and calls saveIngredient, whose result tells
 * whether the dialog can be closed.
 */
import { useLingui } from '@lingui/react';
import { useDispatch, useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useStateForKey } from '~/core/hooks/useStateForKey';
import { getUnsafeUniqueId } from '~/core/utils/getUnsafeUniqueId';
import { areCustomIngredientsFullSelector } from '~/features/shoppingList/shoppingListSelectors';
import { addCustomIngredientToShoppingList } from '~/features/shoppingList/shoppingListSlice';
import type { StoreSection } from '~/features/shoppingList/storeSections';

const NOTHING_TYPED = { storeSectionRef: '', ingredientName: '', quantity: '', errorText: '' };

/**
 * What the user types, until it is on the list or the dialog is closed. A page that opens over the dialog closes nothing.
 */
export function useCustomIngredientForm(isOpen: boolean, storeSections: StoreSection[] = []) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const isFull = useSelector(areCustomIngredientsFullSelector);
  const [typed, setTyped] = useStateForKey(isOpen, NOTHING_TYPED);
  // Merges into the latest state, so two changes made before the next render are both kept.
  const change = (changes: Partial<typeof typed>) => setTyped(isOpen, latest => ({ ...latest, ...changes }));
  const { ingredientName, quantity, errorText } = typed;
  // Without a choice the first section applies. It is derived at each render, so sections that
  // load later count too.
  const storeSectionRef = typed.storeSectionRef || storeSections.at(0)?.ref;

  /** Tells whether it is on the list now. */
  function saveIngredient() {
    const errors = [
      !storeSectionRef && i18n._('Please select store section'),
      !ingredientName.trim() && i18n._('Please enter ingredient name'),
    ].filter(Boolean);
    // A full list is reported only once the fields are filled in.
    if (errors.length === 0 && isFull) errors.push(i18n._('Your shopping list is already full!'));
    change({ errorText: errors.join('\n') });
    // The second condition also tells TypeScript that the ref is defined below.
    if (errors.length > 0 || !storeSectionRef) return false;

    dispatch(addCustomIngredientToShoppingList({ ingredientName, quantity, storeSectionRef, id: getUnsafeUniqueId() }));
    void analytics.logCustomIngredientAddedToShoppingList();
    return true;
  }

  return { storeSectionRef, ingredientName, quantity, errorText, change, saveIngredient };
}
