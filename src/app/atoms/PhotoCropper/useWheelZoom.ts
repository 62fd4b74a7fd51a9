import type { UseWheelZoom } from './types';

export const useWheelZoom: UseWheelZoom = () => {};
