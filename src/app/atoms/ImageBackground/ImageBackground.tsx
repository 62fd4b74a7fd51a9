import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { useHeaderAnimatedImageStyle } from '~/app/atoms/Banner/useHeaderAnimatedImageStyle';
import { os } from '~/platform/os';

type BackgroundProps = Pick<ComponentProps<typeof AppImage>, 'source' | 'onLoad' | 'onError'> & {
  height: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Children over a picture of full width, which iOS can stretch when the page is pulled down. */
export function ImageBackground({ isHeaderAnimated, ...props }: BackgroundProps & { isHeaderAnimated?: boolean }) {
  return isHeaderAnimated && os === 'ios' ? (
    <AnimatedImageBackground {...props} />
  ) : (
    <StaticImageBackground {...props} />
  );
}

/** Works in a page with a header only. */
export function AnimatedImageBackground({ height, style, children, ...picture }: BackgroundProps) {
  const { imageStyle } = useHeaderAnimatedImageStyle();
  return (
    <View style={[{ height }, style]}>
      <Animated.View style={[StyleSheet.absoluteFill, imageStyle]}>
        <AppImage {...picture} style={StyleSheet.absoluteFill} />
      </Animated.View>
      {children}
    </View>
  );
}

export const StaticImageBackground = ({ height, style, children, ...picture }: BackgroundProps) => (
  <View style={[{ height }, style]}>
    <AppImage {...picture} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);
