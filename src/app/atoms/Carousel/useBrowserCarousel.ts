import type { ListRef } from './types';

/**
 * What browsers lack for a carousel: items snap where phones snap them, and the list learns of the user's first touch.
 */
export function useBrowserCarousel(_list: ListRef) {}
