import { useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { useBottomInset } from '~/app/atoms/PageScrollView/useBottomInset';
import { useHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';

type Options = { currentTabKey: string; tabBarHeight: number; tabs: readonly { key: string }[] };

/**
 * The contents are as high as the current tab's page, and at least as the room under the header and the bar:
 * nobody scrolls into the emptiness below a short page. There is no limit until every page has been measured.
 */
export function useSetTabBarContentsHeightToCurrent({ currentTabKey, tabBarHeight, tabs }: Options) {
  const { height: windowHeight } = useWindowDimensions();
  const { headerHeight } = useHeaderHeight();
  const bottomInset = useBottomInset();
  const [heights, setHeights] = useState<Record<string, number | undefined>>(() =>
    Object.fromEntries(tabs.map(({ key }) => [key, undefined])),
  );

  const getOnLayout = (key: string) => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights(known => (known[key] === height ? known : { ...known, [key]: height }));
  };

  const isEveryPageMeasured = Object.values(heights).every(height => height !== undefined);
  const leastHeight = windowHeight - tabBarHeight - headerHeight - bottomInset;
  const maxHeight = isEveryPageMeasured ? Math.max(heights[currentTabKey] ?? 0, leastHeight) : undefined;
  return { maxHeight, getOnLayout };
}
