/*
 * Draws the labelled shopping action from its props alone: the caller decides whether the recipe
 * counts as listed and what a press does.
 */
import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ShoppingListIcon } from '~/app/atoms/icons/contentIcons';

type ShoppingListActionButtonProps = { isRecipeInShoppingList: boolean; iconSize?: number; onPress: () => void };

/** "Shopping" in a row of actions. */
export function ShoppingListActionButton({ isRecipeInShoppingList, iconSize, onPress }: ShoppingListActionButtonProps) {
  const { i18n } = useLingui();
  // The label lies on the page itself and takes its colour from the theme, while the icon uses the
  // colour that the button passes to its child.
  const { overPage } = useTheme().colors.text;
  return (
    <ActionIconButtonWithLabel
      label={i18n._('Shopping')}
      aria-pressed={isRecipeInShoppingList}
      variant="secondary"
      textColor={overPage}
      onPress={onPress}
    >
      {({ color }) => <ShoppingListIcon iconSize={iconSize} color={color} solid={isRecipeInShoppingList} />}
    </ActionIconButtonWithLabel>
  );
}
