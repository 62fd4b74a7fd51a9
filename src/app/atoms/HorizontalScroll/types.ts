import type { RefObject } from 'react';
import type { ScrollViewProps } from 'react-native';

type ScrollViewRef = RefObject<{ getScrollableNode(): unknown } | null>;

/** Tells where a swipe has come to rest. Gives the scroll view the handlers that this takes. */
export type UseSettledScroll = (
  scrollView: ScrollViewRef,
  currentPage: number,
  onSettled: (offset: number, width: number) => void,
) => Pick<ScrollViewProps, 'onMomentumScrollEnd' | 'onScrollEndDrag'>;
