import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { interpolate, interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';

const SIZE = 10;

export type DotOptions = {
  inactiveDotOpacity?: number;
  inactiveDotColor?: string;
  /** Width of the current slide's dot. */
  expandingDotWidth?: number;
  activeDotColor?: string;
};

type AnimatedDotProps = DotOptions & {
  index: number;
  /** The scroll offset of slides as wide as the window. */
  scrollX: SharedValue<number>;
  /** A width given here is that of the other slides' dots. */
  style?: StyleProp<ViewStyle>;
};

export function AnimatedDot({
  index,
  scrollX,
  style,
  inactiveDotOpacity = 0.5,
  inactiveDotColor,
  expandingDotWidth = 20,
  activeDotColor,
}: AnimatedDotProps) {
  const { width: slideWidth } = useWindowDimensions();
  const { colors } = useTheme();
  const inactiveColor = inactiveDotColor || colors.deprecated_mono05;
  const activeColor = activeDotColor || colors.deprecated_mono04;
  const styleWidth = StyleSheet.flatten(style)?.width;
  const restingWidth = typeof styleWidth === 'number' ? styleWidth : SIZE;

  const animatedStyle = useAnimatedStyle(() => {
    /** 1 for the slide in view, 0 from its neighbours on. */
    const nearness = interpolate(scrollX.value / slideWidth, [index - 1, index, index + 1], [0, 1, 0], 'clamp');
    return {
      backgroundColor: interpolateColor(nearness, [0, 1], [inactiveColor, activeColor]),
      opacity: interpolate(nearness, [0, 1], [inactiveDotOpacity, 1]),
      width: interpolate(nearness, [0, 1], [restingWidth, expandingDotWidth]),
    };
  });
  return <Dot testID="carousel-dot" style={[style, animatedStyle]} />;
}

const Dot = styled(Animated.View)`
  width: ${SIZE}px;
  height: ${SIZE}px;
  margin: 0 ${({ theme }) => theme.margins.x2}px;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x2}px;
`;
