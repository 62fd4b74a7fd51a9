import { type ReactNode, useRef, useState } from 'react';
import type { LayoutChangeEvent, StyleProp, View, ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import styled from 'styled-components/native';
import { keepCovered, type Placement, zoomAround } from '~/app/atoms/PhotoCropper/cropGeometry';
import { useWheelZoom } from '~/app/atoms/PhotoCropper/useWheelZoom';
import { usePanGestureInScrollView } from '~/app/atoms/ScrollViewDisabler/usePanGestureInScrollView';

const MOST_ZOOM = 2;
/** What a double tap adds. After the most it begins again. */
const ZOOM_STEP = 0.5;

/**
 * Grows under two fingers or a double tap, inside a page that scrolls. One finger moves what has been enlarged, and
 * scrolls the page before.
 */
export function ZoomableView({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { onPanResponderGrant: holdPage, onPanResponderRelease: releasePage } = usePanGestureInScrollView();
  const [isEnlarged, setIsEnlarged] = useState(false);
  const area = useRef<View>(null);
  const size = useSharedValue({ width: 0, height: 0 });
  const placement = useSharedValue<Placement>({ x: 0, y: 0, zoom: 1 });

  const keepInside = (next: Placement) => {
    'worklet';
    return keepCovered(next, size.value, size.value, MOST_ZOOM);
  };
  /** Around a point that is given from the upper left corner, or around the middle. */
  const zoomBy = (factor: number, point?: { x: number; y: number }) => {
    'worklet';
    const { width, height } = size.value;
    const focus = point ? { x: point.x - width / 2, y: point.y - height / 2 } : { x: 0, y: 0 };
    const next = keepInside(zoomAround(placement.value, factor, focus, MOST_ZOOM));
    scheduleOnRN(setIsEnlarged, next.zoom > 1);
    return next;
  };

  const pan = Gesture.Pan()
    .enabled(isEnlarged)
    // At once, before the page takes the finger.
    .manualActivation(true)
    .onTouchesMove((_, manager) => manager.activate())
    .onStart(() => scheduleOnRN(holdPage))
    .onChange(({ changeX, changeY }) => {
      const { x, y, zoom } = placement.value;
      placement.value = keepInside({ x: x + changeX, y: y + changeY, zoom });
    })
    .onEnd(() => scheduleOnRN(releasePage));
  const pinch = Gesture.Pinch()
    .onStart(() => scheduleOnRN(holdPage))
    .onChange(({ scaleChange, focalX, focalY }) => {
      placement.value = zoomBy(scaleChange, { x: focalX, y: focalY });
    })
    .onEnd(() => scheduleOnRN(releasePage));
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => {
      const { zoom } = placement.value;
      const next = zoom < MOST_ZOOM ? Math.min(zoom + ZOOM_STEP, MOST_ZOOM) : 1;
      placement.value = withTiming(zoomBy(next / zoom, { x, y }));
    });
  useWheelZoom(
    area,
    factor => {
      placement.value = zoomBy(factor);
    },
    { leavesWheelToPage: true },
  );

  const contentStyle = useAnimatedStyle(() => {
    const { x, y, zoom } = placement.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    size.value = { width: layout.width, height: layout.height };
  }

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pan, pinch, doubleTap)} touchAction={isEnlarged ? 'none' : 'pan-y'}>
      <Area ref={area} style={style} collapsable={false} onLayout={measure}>
        <Animated.View pointerEvents="none" style={contentStyle}>
          {children}
        </Animated.View>
      </Area>
    </GestureDetector>
  );
}

const Area = styled.View`
  overflow: hidden;
`;
