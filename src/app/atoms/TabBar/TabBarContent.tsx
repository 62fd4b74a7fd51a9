import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { horizontalPages } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { PageBox } from '~/app/atoms/HorizontalScroll/PageBox';
import { useSettledScroll } from '~/app/atoms/HorizontalScroll/useSettledScroll';
import type { Tab } from './TabBar';
import { useTabBarContext } from './TabBarProvider';
import { useSetTabBarContentsHeightToCurrent } from './useSetTabBarContentsHeightToCurrent';

type TabBarContentProps<Route extends Tab> = {
  renderScene: (scene: { route: Route }) => ReactNode;
  tabs: readonly Route[];
  currentRouteIndex: number;
  setRouteKeyIndex: (index: number) => void;
  /** Written here: the contents' horizontal scroll offset. */
  horizontalScrolling: SharedValue<number>;
  tabBarHeight: number;
};

/** Android measures in single precision, whose noise must not throw the user back a page. */
const NOISE = 1e-4;

/** The page that a swipe has come to rest on: the one at the left edge. */
export const getSettledIndex = (offset: number, pageWidth: number, pageCount: number) =>
  Math.min(Math.max(Math.floor(offset / pageWidth + NOISE), 0), pageCount - 1);

/** The pages of a `TabBar`, side by side, at the end of a scrolling page. */
export function TabBarContent<Route extends Tab>({
  renderScene,
  tabs,
  currentRouteIndex,
  setRouteKeyIndex,
  horizontalScrolling,
  tabBarHeight,
}: TabBarContentProps<Route>) {
  const { scrollViewTabBarRef, scrollViewTabBarContentRef, maxFullyVisibleTabs } = useTabBarContext();
  const { width } = useWindowDimensions();
  const { maxHeight, getOnLayout } = useSetTabBarContentsHeightToCurrent({
    currentTabKey: tabs[currentRouteIndex].key,
    tabBarHeight,
    tabs,
  });

  // A page that changes its height, as when a part of it opens, draws no page again.
  const scenes = useMemo(() => tabs.map(route => renderScene({ route })), [tabs, renderScene]);

  const { turnTo, handlers } = useSettledScroll(scrollViewTabBarContentRef, currentRouteIndex, (offset, pageWidth) =>
    setRouteKeyIndex(getSettledIndex(offset, pageWidth, tabs.length)),
  );

  const animated = useRef(false);
  const visibleTabs = Math.min(tabs.length, maxFullyVisibleTabs);
  useEffect(() => {
    const timer = setTimeout(() => {
      const bar = scrollViewTabBarRef.current;
      if (!bar) return;
      turnTo(currentRouteIndex * width, animated.current);
      bar.scrollTo({ x: ((currentRouteIndex - 1) * width) / visibleTabs, animated: animated.current });
      animated.current = true;
    });
    return () => clearTimeout(timer);
  }, [currentRouteIndex, width, visibleTabs, turnTo, scrollViewTabBarRef]);

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    horizontalScrolling.value = contentOffset.x;
  });

  return (
    <Pages
      ref={scrollViewTabBarContentRef}
      {...horizontalPages}
      decelerationRate="fast"
      onScroll={onScroll}
      {...handlers}
      contentContainerStyle={{ alignItems: 'flex-start', maxHeight }}
    >
      {tabs.map((route, index) => (
        <Page
          key={route.key}
          isCurrent={index === currentRouteIndex}
          onLayout={getOnLayout(route.key)}
          style={{ width }}
        >
          {scenes[index]}
        </Page>
      ))}
    </Pages>
  );
}

const Pages = styled(Animated.ScrollView)`
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const Page = styled(PageBox)`
  padding-bottom: ${({ theme }) => theme.margins.x4}px;
`;
