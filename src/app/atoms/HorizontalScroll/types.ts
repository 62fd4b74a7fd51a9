import type { RefObject } from 'react';
import type { ScrollViewProps } from 'react-native';

type ScrollViewRef = RefObject<{
  getScrollableNode(): unknown;
  scrollTo(place: { x: number; animated: boolean }): void;
} | null>;

type SettledScroll = {
  /** Scrolls there, whatever is left of a swipe. */
  turnTo: (offset: number, animated?: boolean) => void;
  /** What the scroll view takes. */
  handlers: Pick<ScrollViewProps, 'onMomentumScrollEnd' | 'onScrollEndDrag'>;
};

/** Tells where a swipe has come to rest. */
export type UseSettledScroll = (
  scrollView: ScrollViewRef,
  currentPage: number,
  onSettled: (offset: number, width: number) => void,
) => SettledScroll;
