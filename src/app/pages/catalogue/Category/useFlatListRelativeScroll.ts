/*
 * Adds a change to the scroll position in the shared value and scrolls the mounted list there: at
 * 300, a change of -50 leads to offset 250. With no list mounted, `addScroll` does nothing.
 */
import { useCallback, useRef } from 'react';
import type { SharedValue } from 'react-native-reanimated';

type ScrollableList = { scrollToOffset(target: { offset: number; animated?: boolean }): void };

/** Scrolls a list from where it is. */
export function useFlatListRelativeScroll(scrollAnimatedValue: SharedValue<number>) {
  const list = useRef<ScrollableList>(null);
  const flatListRef = useCallback((mounted: ScrollableList | null) => {
    list.current = mounted;
  }, []);
  const addScroll = useCallback(
    (change: number, animated = true) =>
      list.current?.scrollToOffset({ offset: scrollAnimatedValue.value + change, animated }),
    [scrollAnimatedValue],
  );
  return { flatListRef, addScroll };
}
