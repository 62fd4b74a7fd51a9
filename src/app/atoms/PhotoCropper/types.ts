import type { RefObject } from 'react';
import type { View } from 'react-native';

/** In a browser, the mouse wheel and a trackpad's pinch zoom too. */
export type UseWheelZoom = (area: RefObject<View | null>, onZoom: (factor: number) => void) => void;
