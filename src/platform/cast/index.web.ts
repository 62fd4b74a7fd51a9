import type { Cast } from './types';

const nothing = async () => {};
const none = async () => null;
const never = () => () => {};

/** Browsers can't. */
export const cast: Cast = {
  isAvailable: false,
  CastIcon: () => null,
  getState: none,
  onStateChange: never,
  getSession: none,
  onSessionStarted: never,
  onSessionSuspended: never,
  onSessionEnded: never,
  onSessionStartFailed: never,
  startSession: nothing,
  stopCasting: nothing,
  startDiscovery: nothing,
  getDevices: async () => [],
  onDevicesUpdated: never,
  onMediaStatusUpdated: never,
  onMediaPlaybackEnded: never,
  showCastDialog: nothing,
  showExpandedControls: nothing,
};
