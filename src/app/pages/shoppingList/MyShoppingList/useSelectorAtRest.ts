import { useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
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
  const [ticksAtRest, setTicksAtRest] = useState(ticks);
  useEffect(() => {
    const timer = setTimeout(() => setTicksAtRest(ticks), REST_MS);
    return () => clearTimeout(timer);
  }, [ticks]);

  const state = useMemo(
    () => ({ shoppingList: { plannedRecipes, customIngredients, ...ticksAtRest } }),
    [plannedRecipes, customIngredients, ticksAtRest],
  );
  return selector(state);
}
