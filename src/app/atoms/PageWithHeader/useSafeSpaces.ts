import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Status bars of iPhones without a notch are 20 px high, those of iPads 24. */
const TALLEST_PLAIN_STATUS_BAR = 24;

export function useSafeSpaces() {
  const { top, bottom } = useSafeAreaInsets();
  return { hasTopNotch: top > TALLEST_PLAIN_STATUS_BAR, hasBottomSpace: bottom > 0 };
}
