import { cloneElement, isValidElement, type ReactNode, useEffect, useRef } from 'react';
import {
  ActivityIndicator,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  type View,
} from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { os } from '~/platform/os';
import { usePull } from './usePull';

/** Px that the spinner needs, and that the page has to be pulled down. */
const SPINNER_HEIGHT = 60;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** What its scroll view is made of in a browser. */
type ScrollerProps = { onScroll: (event: ScrollEvent) => void; children: ReactNode };

/**
 * Phones bring this along. A page is pulled down by a finger or the mouse. iOS moves the page's content and counts that
 * as a negative scroll offset, which banners and headers follow; Android's spinner comes down over the content.
 */
export function PullToRefresh({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  colors: [discTint] = [],
  progressBackgroundColor,
  progressViewOffset = 0,
  children: scroller,
}: RefreshControlProps & { children?: ReactNode }) {
  const isOverContent = os === 'android';
  const gap = useRef<View>(null);
  const height = useSharedValue(0);

  useEffect(() => {
    height.value = withTiming(refreshing ? SPINNER_HEIGHT : 0);
  }, [refreshing, height]);

  usePull(gap, {
    isEnabled: enabled && !refreshing,
    onPull(distance) {
      height.value = distance / 2;
    },
    onRelease() {
      if (height.value >= SPINNER_HEIGHT) onRefresh?.();
      height.value = withTiming(0);
    },
  });

  useAnimatedReaction(
    () => height.value,
    (_, previous) => {
      const node: unknown = gap.current;
      if (previous !== null && node instanceof HTMLElement) node.parentElement?.dispatchEvent(new Event('scroll'));
    },
  );
  const gapStyle = useAnimatedStyle(() => ({
    height: height.value,
    marginBottom: isOverContent ? -height.value : 0,
    opacity: Math.min(height.value / SPINNER_HEIGHT, 1),
  }));

  if (!isValidElement<ScrollerProps>(scroller)) return scroller;
  const { onScroll, children } = scroller.props;
  const onScrollWithGap = (event: ScrollEvent) => {
    const { x, y } = event.nativeEvent.contentOffset;
    const contentOffset = { x, y: isOverContent ? y : y - height.value };
    onScroll({ ...event, nativeEvent: { ...event.nativeEvent, contentOffset } });
  };
  return cloneElement(
    scroller,
    { onScroll: onScrollWithGap },
    <Gap ref={gap} style={gapStyle}>
      <SpinnerPlace $offset={progressViewOffset}>
        <Disc style={isOverContent && { backgroundColor: progressBackgroundColor }} $isRaised={isOverContent}>
          <ActivityIndicator color={isOverContent ? discTint : tintColor} />
        </Disc>
      </SpinnerPlace>
    </Gap>,
    children,
  );
}

const Gap = styled(Animated.View).attrs({ pointerEvents: 'none', 'aria-hidden': true })`
  z-index: 1;
  flex-shrink: 0;
`;

const SpinnerPlace = styled.View<{ $offset: number }>`
  position: absolute;
  bottom: -${({ $offset }) => $offset}px;
  align-self: center;
  justify-content: center;
  height: ${SPINNER_HEIGHT}px;
`;

const Disc = styled.View<{ $isRaised: boolean }>`
  padding: 10px;
  border-radius: 20px;
  ${({ theme, $isRaised }) => $isRaised && getShadowStyle('delimiter', theme)}
`;
