import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useValueAtRest } from '~/core/hooks/useValueAtRest';
import { type ShoppingListState, shoppingListSlice } from '~/features/shoppingList/shoppingListSlice';

const REST_MS = 3000;

/**
 * What the list gives with the ticks of the user's last pause. Rows and cards take this order: whoever goes down the
 * list finds the next row where it was.
 */
export function useSelectorAtRest<Result>(selector: (state: { shoppingList: ShoppingListState }) => Result) {
  const { plannedRecipes, customIngredients, boughtIngredientsIds, boughtCustomIngredientsIds } = useSelector(
    shoppingListSlice.selectSlice,
  );
  const ticks = useMemo(
    () => ({ boughtIngredientsIds, boughtCustomIngredientsIds }),
    [boughtIngredientsIds, boughtCustomIngredientsIds],
  );
  const ticksAtRest = useValueAtRest(ticks, REST_MS);

  const state = useMemo(
    () => ({ shoppingList: { plannedRecipes, customIngredients, ...ticksAtRest } }),
    [plannedRecipes, customIngredients, ticksAtRest],
  );
  return selector(state);
}
