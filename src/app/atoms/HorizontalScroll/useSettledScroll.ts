import { useCallback } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { UseSettledScroll } from './types';

export const useSettledScroll: UseSettledScroll = (scrollView, _currentPage, onSettled) => {
  const turnTo = useCallback(
    (x: number, animated = true) => scrollView.current?.scrollTo({ x, animated }),
    [scrollView],
  );
  const settle = ({ nativeEvent: { contentOffset, layoutMeasurement } }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onSettled(contentOffset.x, layoutMeasurement.width);
  return {
    turnTo,
    handlers: {
      onMomentumScrollEnd: settle,
      // Where a finger lifts exactly on a page's edge, iOS has nothing left to move, and tells of no end.
      onScrollEndDrag(event) {
        const { contentOffset, targetContentOffset } = event.nativeEvent;
        if (targetContentOffset?.x === contentOffset.x) settle(event);
      },
    },
  };
};
