import { useMemo } from 'react';
import { type DerivedValue, Extrapolation, interpolate, useDerivedValue } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import type { HeaderColors } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { getStatusBarStyle } from './getStatusBarStyle';
import { getOpacityOutputRange, getParameterInputRange, type HeaderKind } from './headerRanges';
import { useHeaderBaseColor } from './useHeaderBaseColor';

type HeaderAnimationOptions = HeaderKind & {
  scrollAnimatedValue: DerivedValue<number>;
  /** Height of the page's top block in px, which the page measures. */
  headerHeight?: number;
  /** Keeps the header above the content instead of floating over it. */
  withBlockStyleHeader?: boolean;
};

export type HeaderAnimation = ReturnType<typeof useHeaderAnimation>;

/** Lets a page's header follow its scroll offset. The result is for `PageWithHeader`. */
export function useHeaderAnimation({
  scrollAnimatedValue,
  headerHeight,
  withBlockStyleHeader,
  ...options
}: HeaderAnimationOptions) {
  const { isHeaderScrollAnimated, isFadeInAnimation } = options;
  const isHeaderAnimatedBanner = !!options.isHeaderAnimatedBanner && isHeaderScrollAnimated;
  const kind = { isHeaderScrollAnimated, isFadeInAnimation, isHeaderAnimatedBanner };

  const action = useTheme().colors.deprecated_actionColor;
  const { base, animatedHeaderBaseColor } = useHeaderBaseColor({ ...kind, scrollY: scrollAnimatedValue, headerHeight });

  const inputRange = useMemo(() => getParameterInputRange('opacity', headerHeight), [headerHeight]);
  const outputRange = getOpacityOutputRange(kind);
  const opacity = useDerivedValue(
    () => interpolate(scrollAnimatedValue.value, inputRange, outputRange, Extrapolation.CLAMP),
    [scrollAnimatedValue, inputRange, outputRange],
  );

  const animatedHeaderOpacityStyle = useMemo(() => ({ opacity }), [opacity]);
  const colors = useMemo(
    (): HeaderColors => (isFadeInAnimation ? [base, action] : [action, base]),
    [isFadeInAnimation, base, action],
  );

  return {
    animatedHeaderOpacityStyle,
    statusBarStyle: getStatusBarStyle(animatedHeaderBaseColor, base),
    colors,
    isHeaderScrollAnimated,
    withBlockStyleHeader,
    scrollAnimatedValue,
    isHeaderAnimatedBanner,
  };
}
