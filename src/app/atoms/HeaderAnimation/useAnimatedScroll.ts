import { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** A page's vertical scroll offset, and the handler for its scroll container that keeps it. */
export function useAnimatedScroll(value?: SharedValue<number>) {
  const ownValue = useSharedValue(0);
  const scrollAnimatedValue = value ?? ownValue;
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollAnimatedValue.value = contentOffset.y;
  });
  return { onScroll, scrollAnimatedValue };
}
