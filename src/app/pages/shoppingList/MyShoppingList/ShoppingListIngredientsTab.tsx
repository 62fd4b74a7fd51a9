import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { StaticFakeHeaderBottomShadow } from '~/app/atoms/FakeHeaderBottomShadow/FakeHeaderBottomShadow';
import { getTabIndicatorStyle } from '~/app/atoms/TabBar/getTabIndicatorStyle';
import { TabView, type TabViewBarProps } from '~/app/atoms/TabView/TabView';
import {
  ALL_INGREDIENTS_SECTION_REF,
  getStoreSectionIconFromRef,
  useStoreSections,
} from '~/features/shoppingList/storeSections';
import { TabItem } from '~/navigation/BottomTabNavigator/TabItem';
import { ShoppingListSection } from './ShoppingListSection';

/** What there is to buy: all of it, then section by section. Without a network the sections may not be known yet. */
export function ShoppingListIngredientsTab() {
  const { i18n } = useLingui();
  const { storeSections = [] } = useStoreSections();
  const [openKey, setOpenKey] = useState<string>(ALL_INGREDIENTS_SECTION_REF);
  const routes = [
    { key: ALL_INGREDIENTS_SECTION_REF, title: i18n._('See all'), storeSection: null },
    ...storeSections.map(storeSection => ({
      key: storeSection.ref,
      title: storeSection.displayName.localized,
      storeSection,
    })),
  ];
  const index = routes.findIndex(({ key }) => key === openKey);
  return (
    <TabView
      navigationState={{ index: Math.max(index, 0), routes }}
      onIndexChange={next => setOpenKey(routes[next].key)}
      renderTabBar={props => <StoreSectionsTabBar {...props} />}
      renderScene={({ route }) => <ShoppingListSection storeSection={route.storeSection} />}
    />
  );
}

/** The sections share the width: all of them are always in sight. */
function StoreSectionsTabBar({ navigationState: { index: openIndex, routes }, jumpTo }: TabViewBarProps) {
  const { StoreSectionIconFocused, StoreSectionIconNotFocused } = useTheme().colors.text.components;
  return (
    <Bar>
      {routes.map(({ key, title }, index) => {
        const isOpen = index === openIndex;
        const color = isOpen ? StoreSectionIconFocused : StoreSectionIconNotFocused;
        return (
          <Cell key={key} aria-pressed={isOpen} onPress={() => jumpTo(key)}>
            <TabItem
              title={String(title)}
              titleLines={2}
              TabIcon={getStoreSectionIconFromRef(key)}
              iconColor={color}
              textColor={color}
            />
            {isOpen && <Indicator />}
          </Cell>
        );
      })}
      <StaticFakeHeaderBottomShadow />
    </Bar>
  );
}

const Bar = styled.View`
  z-index: 1;
  flex-direction: row;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Cell = styled(AppPressable)`
  flex: 1;
  height: ${({ theme }) => theme.margins.x16 + theme.margins.x2}px;
  padding-top: ${({ theme }) => theme.margins.x1}px;
`;

const Indicator = styled.View`
  ${getTabIndicatorStyle('inPage')}
  position: absolute;
  bottom: 0;
  left: 0;
  right: 0;
`;
