import type { DefaultTheme } from 'styled-components/native';
import { os } from '~/platform/os';

/** The narrowest player on which iOS shows its AirPlay button. */
const LEAST_PLAYER_WIDTH = 317;

/** Beside the card of a video, and again beside the player in it. */
export function getAirplayButtonViewportSizeCompatibilityMargin(
  windowWidth: number,
  { margins }: Pick<DefaultTheme, 'margins'>,
) {
  const { x4, x2 } = margins;
  if (os === 'android') return x4;
  return [x4, x2].find(margin => LEAST_PLAYER_WIDTH + 4 * margin <= windowWidth) ?? 0;
}
