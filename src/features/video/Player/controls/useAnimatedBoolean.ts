import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

/** Moves to 1 while it is true, and to 0 while it is false. */
export function useAnimatedBoolean(isTrue: boolean) {
  const animatedValue = useSharedValue(isTrue ? 1 : 0);
  useEffect(() => {
    animatedValue.value = withTiming(isTrue ? 1 : 0, { duration: 200 });
  }, [animatedValue, isTrue]);
  return animatedValue;
}
