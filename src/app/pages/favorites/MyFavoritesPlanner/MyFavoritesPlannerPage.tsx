import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { FakeHeaderBottomShadow } from '~/app/atoms/FakeHeaderBottomShadow/FakeHeaderBottomShadow';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { getSimpleTabBarHeight, SimpleTabBar } from '~/app/atoms/SimpleTabBar/SimpleTabBar';
import { TabView } from '~/app/atoms/TabView/TabView';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { MyFavoritesPageContent } from '~/features/favorites/lists/MyFavoritesPageContent';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';

/** Bookmarks of both types, to plan them. */
export function MyFavoritesPlannerPage() {
  const { i18n } = useLingui();
  const theme = useTheme();
  const [index, setIndex] = useState(0);
  const routes = [
    { key: FilterableFavoriteContentType.Video, title: i18n._('Sessions') },
    { key: FilterableFavoriteContentType.Recipe, title: i18n._('Recipes') },
  ];
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerStyle={{ backgroundColor: theme.colors.background.header }}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('My favorites')}
      shouldMeasureHeaderLayout
    >
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderTabBar={props => <SimpleTabBar {...props} />}
        renderScene={({ route }) => <MyFavoritesPageContent contentType={route.key} fromPage="planner" />}
      />
      <FakeHeaderBottomShadow topOffset={getSimpleTabBarHeight(theme)} />
    </PageWithHeader>
  );
}
