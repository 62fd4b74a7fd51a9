import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

/** From 0, closed, to 1, open. A button that is mounted open opens too. */
export function useAnimatedProgression(isOpen: boolean) {
  const animatedIsOpen = useSharedValue(0);
  useEffect(() => {
    animatedIsOpen.value = withTiming(isOpen ? 1 : 0, { duration: 300 });
  }, [isOpen, animatedIsOpen]);
  return { animatedIsOpen };
}
