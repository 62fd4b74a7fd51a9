import type { ReactNode } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { StaticFakeHeaderBottomShadow } from '~/app/atoms/FakeHeaderBottomShadow/FakeHeaderBottomShadow';
import { horizontalTabs } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { getTabIndicatorStyle } from './getTabIndicatorStyle';
import { TabBarItem } from './TabBarItem';
import { useTabBarContext } from './TabBarProvider';
import { getTabWidth } from './tabWidths';

export type Tab = { key: string; title: string; icon?: ReactNode };

type TabBarProps = {
  tabs: readonly Tab[];
  setRouteKeyIndex: (index: number) => void;
  /** The contents' horizontal scroll offset. */
  horizontalScrolling: SharedValue<number>;
  onLayout?: (event: LayoutChangeEvent) => void;
  marginHorizontal: number;
  /** Many tabs get a scrolling row; else they are squeezed into the window. */
  isScrollable?: boolean;
};

/** Tabs inside a page that scrolls vertically. Their pages are in `TabBarContent`. */
export function TabBar({
  tabs,
  setRouteKeyIndex,
  horizontalScrolling,
  onLayout,
  marginHorizontal,
  isScrollable = false,
}: TabBarProps) {
  if (!tabs.length) throw new Error('RecipeTabBar needs at least 1 tab element');

  const { scrollViewTabBarRef, maxFullyVisibleTabs } = useTabBarContext();
  const { width: windowWidth } = useWindowDimensions();
  const tabCount = tabs.length;
  const rowWidth = windowWidth - 2 * marginHorizontal;
  const tabWidth = getTabWidth({ rowWidth, tabCount, maxFullyVisibleTabs }, isScrollable);

  const indicatorStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: (horizontalScrolling.value / windowWidth) * tabWidth }],
  }));

  function open(index: number) {
    setRouteKeyIndex(index);
    scrollViewTabBarRef.current?.scrollTo({ x: (index - 1) * tabWidth });
  }

  return (
    <Container onLayout={onLayout}>
      <Animated.ScrollView ref={scrollViewTabBarRef} {...horizontalTabs} style={{ marginHorizontal }}>
        {tabs.map((tab, index) => (
          <TabBarItem
            key={tab.key}
            route={tab}
            icon={tab.icon}
            index={index}
            tabWidth={tabWidth}
            horizontalScrolling={horizontalScrolling}
            onPress={() => open(index)}
          />
        ))}
        <Indicator style={[{ width: tabWidth }, indicatorStyle]} />
      </Animated.ScrollView>
      <StaticFakeHeaderBottomShadow />
    </Container>
  );
}

const Container = styled.View`
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const Indicator = styled(Animated.View)`
  ${getTabIndicatorStyle('inPage')}
  position: absolute;
  left: 0;
  bottom: 0;
`;
