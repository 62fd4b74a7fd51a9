import type { LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { usePanGestureInScrollView } from '~/app/atoms/ScrollViewDisabler/usePanGestureInScrollView';

/** Px that stay of each photo. */
const LEAST_WIDTH = 5;

const limit = (width: number, frameWidth: number) => {
  'worklet';
  return Math.max(LEAST_WIDTH, Math.min(width, frameWidth - LEAST_WIDTH));
};

/** How much of the left photo shows. It begins in the middle, and turns at once when the finger does. */
export function useSlider() {
  const { onPanResponderGrant: holdPage, onPanResponderRelease: releasePage } = usePanGestureInScrollView();
  const frameWidth = useSharedValue(0);
  const leftContainerWidth = useSharedValue(0);

  function onFrameLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width === frameWidth.value) return;
    frameWidth.value = layout.width;
    leftContainerWidth.value = layout.width / 2;
  }

  // Moves up and down are the page's.
  const gesture = Gesture.Pan()
    .activeOffsetX([-3, 3])
    .failOffsetY([-10, 10])
    .onStart(() => scheduleOnRN(holdPage))
    .onChange(({ changeX }) => {
      leftContainerWidth.value = limit(leftContainerWidth.value + changeX, frameWidth.value);
    })
    .onEnd(() => scheduleOnRN(releasePage));

  return { leftContainerWidth, onFrameLayout, gesture };
}
