import type { AppTheme } from '~/core/theme/createTheme';
import { os } from '~/platform/os';

/** Px between the status bar and the header's content. */
export function getHeaderTopSpacing({ margins }: AppTheme, hasTopNotch: boolean) {
  if (os === 'android') return margins.x6;
  return hasTopNotch ? margins.x2 : margins.x4;
}
