import type { ReactNode } from 'react';
import Animated, { clamp, useAnimatedReaction, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { useFloatingHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { stickyPosition } from './stickyPosition';
import { useScrollOffset } from './usePageScroll';

type StickyHolderProps = {
  /** Goes while the page scrolls down, and comes back once it scrolls up. For what stands at the page's top. */
  hidesOnScroll?: boolean;
  children: ReactNode;
};

/** Scrolls with its page up to the page's top, or to the header that floats there, and stays. */
export function StickyHolder({ hidesOnScroll = false, children }: StickyHolderProps) {
  const scrollOffset = useScrollOffset();
  const top = useFloatingHeaderHeight();
  /** Its place in the page's content, which it never leaves before it is known. */
  const y = useSharedValue(Number.POSITIVE_INFINITY);
  const height = useSharedValue(0);
  const hiddenHeight = useSharedValue(0);

  // An offset beyond the page's edge belongs to a pull.
  useAnimatedReaction(
    () => Math.max(scrollOffset.value, 0),
    (offset, previous) => {
      hiddenHeight.value = clamp(hiddenHeight.value + offset - (previous ?? offset), 0, height.value);
    },
  );
  const animatedStyle = useAnimatedStyle(() => {
    const followed = stickyPosition === 'sticky' ? 0 : Math.max(scrollOffset.value + top - y.value, 0);
    return { transform: [{ translateY: followed - (hidesOnScroll ? hiddenHeight.value : 0) }] };
  });

  return (
    <Holder
      $top={top}
      style={animatedStyle}
      onLayout={({ nativeEvent: { layout } }) => {
        y.value = layout.y;
        height.value = layout.height;
      }}
    >
      {children}
    </Holder>
  );
}

const Holder = styled(Animated.View)<{ $top: number }>`
  position: ${stickyPosition};
  top: ${({ $top }) => (stickyPosition === 'sticky' ? $top : 0)}px;
  z-index: 1;
`;
