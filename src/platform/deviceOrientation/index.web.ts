import type { DeviceOrientation } from './types';

/** A browser turns its window by itself. */
export const useLyingOrientation = (): DeviceOrientation => 'PORTRAIT';
