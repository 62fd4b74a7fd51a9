/*
 * Lays out the ingredients as a tab view: a first tab for everything, then one for each store
 * section that useStoreSections returns. The open tab is remembered by key and turned into an
 * index at each render, and the bar and the scenes both work from the same routes. If the sections
 * are not known, the bar offers a retry beside the first tab, which works without them.
 */
import { useLingui } from '@lingui/react';
import { type ReactNode, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { StaticFakeHeaderBottomShadow } from '~/app/atoms/FakeHeaderBottomShadow/FakeHeaderBottomShadow';
import { getTabIndicatorStyle } from '~/app/atoms/TabBar/getTabIndicatorStyle';
import { TabView, type TabViewBarProps } from '~/app/atoms/TabView/TabView';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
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
  // The failure notice needs both the error and isRetrying: it stays in place with its button
  // loading during a retry, even if the error is cleared meanwhile, and goes once sections are
  // there.
  const { storeSections, error, refetch } = useStoreSections();
  // A failure shows here again.
  const [retry, isRetrying] = useLoadingCallback(() => refetch().catch(() => undefined));
  // A key and not an index, so the same tab stays open when the sections arrive or their order
  // changes.
  const [openKey, setOpenKey] = useState<string>(ALL_INGREDIENTS_SECTION_REF);
  // The first route is there before any section is loaded, so the tab view has at least one scene.
  // Its null storeSection makes the scene show all ingredients.
  const routes = [
    { key: ALL_INGREDIENTS_SECTION_REF, title: i18n._('See all'), storeSection: null },
    ...(storeSections ?? []).map(storeSection => ({
      key: storeSection.ref,
      title: storeSection.displayName.localized,
      storeSection,
    })),
  ];
  // Gives -1 if the open section is no longer among the routes; Math.max then turns it into 0, the
  // tab with everything. With the third route open, the index is 2.
  const index = routes.findIndex(({ key }) => key === openKey);
  return (
    <TabView
      navigationState={{ index: Math.max(index, 0), routes }}
      onIndexChange={next => setOpenKey(routes[next].key)}
      renderTabBar={props => (
        <StoreSectionsTabBar {...props}>
          {!storeSections && (!!error || isRetrying) && <SectionsFailure onRetry={retry} isRetrying={isRetrying} />}
        </StoreSectionsTabBar>
      )}
      renderScene={({ route }) => <ShoppingListSection storeSection={route.storeSection} />}
    />
  );
}

/** The sections share the width: all of them are always in sight. */
function StoreSectionsTabBar({
  navigationState: { index: openIndex, routes },
  jumpTo,
  children,
}: TabViewBarProps & { children: ReactNode }) {
  const { StoreSectionIconFocused, StoreSectionIconNotFocused } = useTheme().colors.text.components;
  return (
    <Bar>
      {routes.map(({ key, title }, index) => {
        // Compared by position, because the tab view hands over an index, while jumpTo and the
        // icon lookup take the key.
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
      {children}
      <StaticFakeHeaderBottomShadow />
    </Bar>
  );
}

/** Stands in the place of the sections: all ingredients are there without them. */
function SectionsFailure({ onRetry, isRetrying }: { onRetry: () => void; isRetrying: boolean }) {
  const { i18n } = useLingui();
  return (
    <Failure>
      <FailureText>{i18n._('The store sections could not be loaded')}</FailureText>
      <AppButton buttonSize="SMALL" outline title={i18n._('Retry')} loading={isRetrying} onPress={onRetry} />
    </Failure>
  );
}

const Bar = styled.View`
  z-index: 1;
  flex-direction: row;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Equal flex gives the cells equal widths: with four sections there are five cells of a fifth
 * each. The fixed height keeps the bar the same whether a title takes one line or two.
 */
const Cell = styled(AppPressable)`
  flex: 1;
  height: ${({ theme }) => theme.margins.x16 + theme.margins.x3}px;
  padding-top: ${({ theme }) => theme.margins.x2}px;
`;

/**
 * Next to the single cell with flex 1, this takes three quarters of the width they share.
 */
const Failure = styled.View`
  flex: 3;
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const FailureText = styled(AppText)`
  flex: 1;
  ${({ theme }) => theme.fonts.body_S.css}
`;

/**
 * Positioned absolutely in its cell, so icon and title do not shift when the tab opens.
 */
const Indicator = styled.View`
  ${getTabIndicatorStyle('inPage')}
  position: absolute;
  bottom: 0;
  left: 0;
  right: 0;
`;
