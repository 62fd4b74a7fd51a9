import { useWindowDimensions } from 'react-native';

/** Px that a window needs for each such line to fit. A larger system text needs more, a smaller one doesn't need less. */
const WIDE_WINDOW = 375;

/**
 * Properties of a text that stays on one line, and shrinks where that may be too long. Only there: Android also shrinks
 * what fits, as it cuts each size that it tries to whole pixels.
 */
export function useFittingLine() {
  const { width, fontScale } = useWindowDimensions();
  return { numberOfLines: 1, adjustsFontSizeToFit: width < WIDE_WINDOW * Math.max(fontScale, 1) };
}
