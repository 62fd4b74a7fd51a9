import { useLingui } from '@lingui/react';
import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { SimpleTabBar } from '~/app/atoms/SimpleTabBar/SimpleTabBar';
import { TabView } from '~/app/atoms/TabView/TabView';
import { useShoppingListContext } from '~/features/shoppingList/ShoppingListContext';
import { getHasAtLeastOneIngredientToBuySelector } from '~/features/shoppingList/shoppingListSelectors';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { ShoppingListFloatingActionButton } from './ShoppingListFloatingActionButton';
import { ShoppingListIngredientsTab } from './ShoppingListIngredientsTab';
import { ShoppingListRecipeTab } from './ShoppingListRecipeTab';

/** What the user means to cook, and what is to be bought for it. */
export function MyShoppingListPage({ route }: ScreenProps<'MyShoppingList'>) {
  const { i18n } = useLingui();
  const { header } = useTheme().colors.background;
  const origin = route.params?.origin;
  useLogVisit({
    logVisit: () => analytics.logShoppingListVisit({ origin }),
    logLeave: ({ timeSpentOnPage }) => analytics.logShoppingListLeave({ origin, timeSpentOnPage }),
    subject: origin,
  });

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Nutrition}
      headerStyle={{ backgroundColor: header }}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('My shopping')}
    >
      <ShoppingListTabs />
    </PageWithHeader>
  );
}

/** Opens where there is something to do: at the ingredients while one is left to buy. */
function ShoppingListTabs() {
  const { i18n } = useLingui();
  const { recipesById } = useShoppingListContext();
  const selector = useMemo(() => getHasAtLeastOneIngredientToBuySelector(recipesById), [recipesById]);
  const [index, setIndex] = useState(useSelector(selector) ? 1 : 0);
  const routes = [
    { key: 'lists', title: i18n._('QRN Recipes') },
    { key: 'ingredients', title: i18n._('Shopping list') },
  ];
  const areRecipesOpen = index === 0;
  return (
    <>
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderTabBar={props => <SimpleTabBar {...props} />}
        renderScene={({ route: { key } }) =>
          key === 'lists' ? <ShoppingListRecipeTab isOpen={areRecipesOpen} /> : <ShoppingListIngredientsTab />
        }
      />
      {areRecipesOpen && <ShoppingListFloatingActionButton />}
    </>
  );
}
