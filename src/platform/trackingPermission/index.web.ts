/*
 * Answers at once that tracking is unavailable, without asking anybody.
 */
import type { TrackingPermission } from './types';

export const trackingPermission: TrackingPermission = {
  request: async () => 'unavailable',
  getStatus: async () => 'unavailable',
  getAdvertisingId: () => null,
};
