import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useAnimatedHeader } from './AnimatedHeaderProvider';

/**
 * Draws a header part twice, one copy over the other, in the header's two colours. The first copy shows as far as the
 * header's background does, the second one the rest of the way. Screen readers skip what is transparent, so texts need
 * a label on an element around this one.
 */
export function HeaderCrossFade({ children }: { children: (color: string) => ReactNode }) {
  const { colors, animatedOpacity } = useAnimatedHeader();
  const { opacity } = animatedOpacity;
  const opaqueStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const transparentStyle = useAnimatedStyle(() => ({ opacity: 1 - opacity.value }));

  if (colors[0] === colors[1]) return children(colors[0]);
  return (
    <>
      <Animated.View style={opaqueStyle}>{children(colors[0])}</Animated.View>
      <Animated.View style={[over, transparentStyle]} aria-hidden>
        {children(colors[1])}
      </Animated.View>
    </>
  );
}

const over = { position: 'absolute', top: 0, left: 0, right: 0 } as const;
