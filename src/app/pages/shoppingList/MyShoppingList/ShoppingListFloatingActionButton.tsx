/*
 * Renders the floating button whose three actions each navigate to a place where recipes can be
 * found: the recipe search, the planned recipes or the favorites. It adds nothing to the list
 * itself; it only passes the destination its parameters and holds whether the button is open.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { FloatingActionButton } from '~/app/atoms/FloatingActionButton/FloatingActionButton';
import { FavoriteIcon, RecipeChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { CalendarIconWithoutPlus } from '~/app/atoms/icons/kitchenIcons';
import { FilterableFavoriteContentType, SearchContentType } from '~/core/schemaEnums';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';

/** Leads to the recipes that can be listed. */
export function ShoppingListFloatingActionButton() {
  const { i18n } = useLingui();
  const { overButtonMain } = useTheme().colors.text;
  // The open state lives here and is handed down with its setter, so it is lost when this
  // component unmounts.
  const [isOpen, setIsOpen] = useState(false);
  const actions = [
    {
      label: i18n._('QRN Recipes'),
      icon: <RecipeChefHatIcon size={18} color={overButtonMain} />,
      onPress: () => navigate('ContentSearch', { contentType: SearchContentType.Recipe, fromPage: 'shoppingList' }),
    },
    {
      label: i18n._('My planned recipes'),
      icon: <CalendarIconWithoutPlus size={18} color={overButtonMain} />,
      onPress: () => navigate('PlannerRecipes'),
    },
    {
      label: i18n._('My favorite recipes'),
      icon: <FavoriteIcon size={18} notFavoriteColor={overButtonMain} />,
      // The favorites are opened on recipes, within the nutrition tab's context, and are told that
      // the user came from the shopping list.
      onPress: () =>
        navigate('MyFavorites', {
          pageContext: NavigationTabRef.Nutrition,
          contentType: FilterableFavoriteContentType.Recipe,
          fromPage: 'shoppingList',
        }),
    },
  ];
  return <FloatingActionButton actions={actions} isOpen={isOpen} setIsOpen={setIsOpen} />;
}
