import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { type DerivedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { os } from '~/platform/os';

/** The header parts' colour while the header's background is opaque, and while it is transparent. */
export type HeaderColors = readonly [string, string];

export type AnimatedHeader = {
  /** From 0 (transparent) to 1 (opaque): how far the header's background shows. */
  animatedOpacity: { opacity: DerivedValue<number> };
  colors: HeaderColors;
  withHeaderBottomShadow: boolean;
  /** The page content's vertical scroll offset in px. */
  scrollAnimatedValue: DerivedValue<number>;
  /** The page has a banner that stretches when pulled down, which only iOS does. */
  isHeaderAnimatedBanner: boolean;
};

const AnimatedHeaderContext = createContext<AnimatedHeader | null>(null);

export function AnimatedHeaderProvider({
  animatedOpacity,
  scrollAnimatedValue,
  colors,
  withHeaderBottomShadow = false,
  isHeaderAnimatedBanner = false,
  children,
}: Partial<AnimatedHeader> & { children: ReactNode }) {
  const { overHeader } = useTheme().colors.text;
  const fixedOpacity = useDerivedValue<number>(() => (withHeaderBottomShadow ? 1 : 0), [withHeaderBottomShadow]);
  const fixedScroll = useSharedValue(0);

  const value = useMemo(
    () => ({
      animatedOpacity: animatedOpacity ?? { opacity: fixedOpacity },
      scrollAnimatedValue: scrollAnimatedValue ?? fixedScroll,
      colors: colors ?? ([overHeader, overHeader] as const),
      withHeaderBottomShadow,
      isHeaderAnimatedBanner: isHeaderAnimatedBanner && os === 'ios',
    }),
    [
      animatedOpacity,
      scrollAnimatedValue,
      colors,
      overHeader,
      withHeaderBottomShadow,
      isHeaderAnimatedBanner,
      fixedOpacity,
      fixedScroll,
    ],
  );
  return <AnimatedHeaderContext.Provider value={value}>{children}</AnimatedHeaderContext.Provider>;
}

export function useAnimatedHeader() {
  const context = useContext(AnimatedHeaderContext);
  if (!context) throw new Error('useAnimatedHeader must be used within AnimatedHeaderProvider');
  return context;
}
