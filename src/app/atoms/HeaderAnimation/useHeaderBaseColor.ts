import { useMemo, useState } from 'react';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTheme } from 'styled-components/native';
import { colorPalette } from '~/core/theme/baseTheme';
import { getParameterInputRange, getStepColors, getStepIndex, type HeaderKind } from './headerRanges';

export const DARK_BASE_COLOR = colorPalette.darkGrey;

type HeaderBaseColorOptions = HeaderKind & { scrollY: DerivedValue<number>; headerHeight?: number };

/** A colour that changes in steps along the scroll, so that the page is drawn again at the steps only. */
export function useHeaderBaseColor({ scrollY, headerHeight, ...kind }: HeaderBaseColorOptions) {
  const { colors } = useTheme();
  const { isHeaderScrollAnimated, isHeaderAnimatedBanner, isFadeInAnimation } = kind;
  const action = colors.deprecated_actionColor;
  const scrollAnimatedBase = isHeaderScrollAnimated ? colors.text.overMedia : action;
  const base = isFadeInAnimation ? DARK_BASE_COLOR : scrollAnimatedBase;

  // One step for a header that keeps its colour.
  const points = useMemo(
    () => (isHeaderScrollAnimated ? getParameterInputRange('color', headerHeight, isHeaderAnimatedBanner) : [0]),
    [isHeaderScrollAnimated, headerHeight, isHeaderAnimatedBanner],
  );
  const [step, setStep] = useState(() => getStepIndex(points, 0));
  useAnimatedReaction(
    () => getStepIndex(points, scrollY.value),
    (next, previous) => {
      if (next !== previous) scheduleOnRN(setStep, next);
    },
    [points, scrollY],
  );

  const steps = getStepColors(base, action, kind);
  return { base, animatedHeaderBaseColor: steps[step] ?? steps[0] };
}
