import type { DeviceOrientation } from './types';

/** A browser turns its window by itself. */
export const useLyingOrientation = (): DeviceOrientation => 'PORTRAIT';

/** A window that is wider than high counts as a lying phone. */
export function followOrientation(listener: (orientation: DeviceOrientation) => void) {
  const lying = window.matchMedia('(orientation: landscape)');
  const tell = () => listener(lying.matches ? 'LANDSCAPE-LEFT' : 'PORTRAIT');
  tell();
  lying.addEventListener('change', tell);
  return () => lying.removeEventListener('change', tell);
}
