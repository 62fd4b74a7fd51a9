/*
 * Stands in where SharePlay is missing: no session, nothing started, and listeners that are never
 * called, so callers need no special case.
 */
import type { SharePlay } from './types';

const nothing = async () => {};

/** Only iPhones have it. */
export const unavailable: SharePlay = {
  isSharePlayAvailable: async () => false,
  getInitialSession: async () => null,
  joinSession: nothing,
  startActivity: async () => false,
  leaveSession: nothing,
  endSession: nothing,
  keepInStep: nothing,
  addListener: () => ({ remove() {} }),
};
