/*
 * Reads and requests the tracking permission through `expo-tracking-transparency`, and passes on
 * only the status of its fuller answers.
 */
import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import type { TrackingPermission } from './types';

export const trackingPermission: TrackingPermission = {
  request: async () => (await requestTrackingPermissionsAsync()).status,
  getStatus: async () => (await getTrackingPermissionsAsync()).status,
  getAdvertisingId,
};
