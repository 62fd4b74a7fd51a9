import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { UseSettledScroll } from './types';

export const useSettledScroll: UseSettledScroll = (_scrollView, _currentPage, onSettled) => {
  const settle = ({ nativeEvent: { contentOffset, layoutMeasurement } }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onSettled(contentOffset.x, layoutMeasurement.width);
  return {
    onMomentumScrollEnd: settle,
    // Where a finger lifts exactly on a page's edge, iOS has nothing left to move, and tells of no end.
    onScrollEndDrag(event) {
      const { contentOffset, targetContentOffset } = event.nativeEvent;
      if (targetContentOffset?.x === contentOffset.x) settle(event);
    },
  };
};
