import { useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { device } from '~/platform/device';

/** Dialogs are no wider on tablets, in px. */
export const MODAL_MAX_WIDTH = 500;

/** For owners that draw their own card inside a `Modal`. */
export function useModalWidth() {
  const { margins } = useTheme();
  const availableWidth = useWindowDimensions().width - 2 * margins.x4;
  return { modalWidth: device.isTablet && availableWidth > MODAL_MAX_WIDTH ? MODAL_MAX_WIDTH : availableWidth };
}
