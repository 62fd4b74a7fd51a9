import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { useScrollIndicatorStyle } from './useScrollIndicatorStyle';

/** A page's vertical scroll view, whose `onScroll` may be an animated handler. */
export function PageScrollView({ style, ...props }: ComponentProps<typeof Animated.ScrollView>) {
  const { scrollIndicatorStyle } = useScrollIndicatorStyle();
  return (
    <Animated.ScrollView
      style={[style, { flex: 1 }]}
      contentInsetAdjustmentBehavior="never"
      scrollIndicatorInsets={{ right: 1 }}
      scrollEventThrottle={1}
      indicatorStyle={scrollIndicatorStyle}
      {...props}
    />
  );
}
