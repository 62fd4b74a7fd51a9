import type { UseSettledScroll } from './types';

export const useSettledScroll: UseSettledScroll = (_scrollView, onSettled) => ({
  onMomentumScrollEnd: ({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
    onSettled(contentOffset.x, layoutMeasurement.width),
});
