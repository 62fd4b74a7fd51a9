import type { RefObject } from 'react';
import type { View } from 'react-native';

/** In a browser, a trackpad's pinch zooms too and, unless it is left to the page, the mouse wheel. */
export type UseWheelZoom = (
  area: RefObject<View | null>,
  onZoom: (factor: number) => void,
  options?: { leavesWheelToPage?: boolean },
) => void;
