import { equal } from '@wry/equality';
import { memo } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import { useHasJustChanged } from '~/core/hooks/useValueAtRest';
import { SelectableIngredientWithQuantity } from '~/features/shoppingList/SelectableIngredientWithQuantity';
import type {
  ShoppingListCustomIngredient,
  ShoppingListIngredient,
} from '~/features/shoppingList/shoppingListSelectors';
import {
  removeCustomIngredientFromShoppingList,
  shoppingListSlice,
  toggleIsCustomIngredientBought,
  toggleIsIngredientBought,
} from '~/features/shoppingList/shoppingListSlice';

const { selectSlice } = shoppingListSlice;

/** What the listed recipes need, or what the user has written on the list. */
type Item = ShoppingListIngredient | ShoppingListCustomIngredient;

/**
 * A press ticks it off at once, while `item` still has the tick of the last pause. Only the rows that differ are drawn
 * again.
 */
const ShoppingListIngredientRow = memo(({ item }: { item: Item }) => {
  const dispatch = useDispatch();
  const isOwn = !('ingredient' in item);
  const { name, ...ingredient } = getIngredient(item);
  const isBought = useSelector((state: Parameters<typeof selectSlice>[0]) => {
    const { boughtIngredientsIds, boughtCustomIngredientsIds } = selectSlice(state);
    return (isOwn ? boughtCustomIngredientsIds : boughtIngredientsIds).includes(ingredient.id);
  });

  return (
    <SelectableIngredientWithQuantity
      {...ingredient}
      ingredientName={name}
      context="toBuy"
      isIngredientSelected={isBought}
      toggleIngredient={id => {
        void analytics.logShoppingListIngredientValidated({ ingredientName: adaptLabelForAnalytics(name, 30) });
        dispatch(isOwn ? toggleIsCustomIngredientBought(id) : toggleIsIngredientBought(id));
      }}
      deleteIngredient={isOwn ? id => dispatch(removeCustomIngredientFromShoppingList(id)) : undefined}
    />
  );
}, equal);

function getIngredient(item: Item) {
  if (!('ingredient' in item)) return { id: item.id, name: item.ingredientName, quantity: item.quantity };
  const { ingredient, totalQuantity, appearancesInRecipes } = item;
  return {
    id: ingredient.id,
    name: ingredient.displayName.localized,
    unit: ingredient.unit,
    quantity: totalQuantity,
    isIngredientUsedInSeveralRecipes: new Set(appearancesInRecipes.map(({ recipeId }) => recipeId)).size > 1,
  };
}

const getKey = (item: Item) => ('ingredient' in item ? item.ingredient.id : item.id);

export function ShoppingListIngredientRows({ items }: { items: Item[] }) {
  const haveJustMoved = useHasJustChanged(items.map(getKey).join());
  return (
    <View pointerEvents={haveJustMoved ? 'none' : 'auto'}>
      {items.map((item, index) => (
        <Line key={getKey(item)} $isFirst={index === 0}>
          <ShoppingListIngredientRow item={item} />
        </Line>
      ))}
    </View>
  );
}

const Line = styled.View<{ $isFirst: boolean }>`
  border-top-width: ${({ $isFirst }) => ($isFirst ? 0 : 1)}px;
  border-top-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;
