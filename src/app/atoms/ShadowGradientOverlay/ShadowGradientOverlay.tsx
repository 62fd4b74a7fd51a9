import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useHeaderAnimatedImageStyle } from '~/app/atoms/Banner/useHeaderAnimatedImageStyle';
import { useAnimatedHeader } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';

export type GradientColors = ComponentProps<typeof LinearGradient>['colors'];

/** Dark behind the header and behind the title. */
const DEFAULT_COLORS: GradientColors = [
  'rgba(0, 0, 0, 0.8)',
  'rgba(0, 0, 0, 0.0311)',
  'rgba(0, 0, 0, 0.0)',
  'rgba(0, 0, 0, 0.6756)',
];

type ShadowGradientOverlayProps = {
  style?: StyleProp<ViewStyle>;
  gradientColors?: GradientColors;
  /** Where each colour stands, from 0 at the top to 1. */
  locations?: ComponentProps<typeof LinearGradient>['locations'];
};

/** Darkens the picture or video under it, so that white text can be read. Works in a page with a header only. */
export function ShadowGradientOverlay({ style, gradientColors, locations }: ShadowGradientOverlayProps) {
  const { isHeaderAnimatedBanner } = useAnimatedHeader();
  const { imageStyle } = useHeaderAnimatedImageStyle();
  return (
    <Animated.View style={[StyleSheet.absoluteFill, isHeaderAnimatedBanner && imageStyle, style]} pointerEvents="none">
      <LinearGradient colors={gradientColors ?? DEFAULT_COLORS} locations={locations} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}
