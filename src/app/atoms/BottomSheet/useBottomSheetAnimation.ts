import { useEffect, useEffectEvent } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const SLIDE = { duration: 250 };
/** A drag down of so many px, or px per second, closes the sheet. */
const DRAG_LENGTH = 80;
const DRAG_SPEED = 500;

type Options = {
  isBottomSheetOpened: boolean;
  /** The sheet has slid out. */
  onBottomSheetClosed: () => void;
  /** The user has dragged the sheet down. Without it the sheet can't be dragged. */
  onDragDown?: () => void;
};

/** Slides a sheet in and out from below the edge that it stands on. */
export function useBottomSheetAnimation({ isBottomSheetOpened, onBottomSheetClosed, onDragDown }: Options) {
  /** 0 in place, 1 out of sight. */
  const hidden = useSharedValue(1);
  const drag = useSharedValue(0);

  const slide = useEffectEvent((isOpened: boolean) => {
    hidden.value = withTiming(isOpened ? 0 : 1, SLIDE, isFinished => {
      if (isFinished && !isOpened) scheduleOnRN(onBottomSheetClosed);
    });
  });
  useEffect(() => slide(isBottomSheetOpened), [isBottomSheetOpened]);

  const dragGesture = Gesture.Pan()
    .enabled(!!onDragDown)
    .activeOffsetY(10)
    .onUpdate(({ translationY }) => {
      drag.value = Math.max(0, translationY);
    })
    .onEnd(({ translationY, velocityY }) => {
      drag.value = withTiming(0, SLIDE);
      if (onDragDown && (translationY > DRAG_LENGTH || velocityY > DRAG_SPEED)) scheduleOnRN(onDragDown);
    });

  const containerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: drag.value }, { translateY: `${hidden.value * 100}%` }],
  }));
  const backdropAnimatedStyle = useAnimatedStyle(() => ({ opacity: 1 - hidden.value }));
  return { containerAnimatedStyle, backdropAnimatedStyle, dragGesture };
}
