import { type ReactNode, useEffect } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

type CollapsibleProps = {
  collapsed: boolean;
  /** How much of the content still shows then, in px. */
  collapsedHeight?: number;
  onContentHeight?: (height: number) => void;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Takes a limit back: a style that is left out would stay on phones. */
const ANY_HEIGHT = 100_000;

/** Phones hand a `maxHeight` on to a text inside, unless the box scrolls. Browsers don't, and would show scroll bars. */
const UNMEASURED_OVERFLOW = Platform.OS === 'web' ? 'hidden' : 'scroll';

/** Opens and closes its content in height. Closed content stays mounted and keeps its state. */
export function Collapsible({ collapsed, collapsedHeight = 0, onContentHeight, style, children }: CollapsibleProps) {
  const openness = useSharedValue(collapsed ? 0 : 1);
  const contentHeight = useSharedValue(collapsedHeight);
  // Content that partly shows is as high as it needs from the start, so that nothing below it jumps.
  const isMeasured = useSharedValue(collapsedHeight === 0);

  useEffect(() => {
    openness.value = withTiming(collapsed ? 0 : 1, { duration: 200 });
  }, [collapsed, openness]);

  const boxStyle = useAnimatedStyle(() => {
    if (openness.value === 1) return { height: 'auto', maxHeight: ANY_HEIGHT, overflow: 'hidden' };
    if (!isMeasured.value) return { height: 'auto', maxHeight: collapsedHeight, overflow: UNMEASURED_OVERFLOW };
    const least = Math.min(collapsedHeight, contentHeight.value);
    const height = interpolate(openness.value, [0, 1], [least, contentHeight.value]);
    return { height, maxHeight: ANY_HEIGHT, overflow: 'hidden' };
  });

  // Out of the flow the content keeps its natural height, whatever the height of the box.
  const contentStyle = useAnimatedStyle(() => ({
    position: openness.value === 1 || !isMeasured.value ? 'relative' : 'absolute',
    display: openness.value === 0 && collapsedHeight === 0 ? 'none' : 'flex',
  }));

  return (
    <Animated.View style={boxStyle}>
      <Animated.View
        style={[{ left: 0, right: 0 }, contentStyle, style]}
        onLayout={({ nativeEvent: { layout } }) => {
          contentHeight.value = layout.height;
          isMeasured.value = true;
          onContentHeight?.(layout.height);
        }}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}
