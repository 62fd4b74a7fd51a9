import { useSavePendingActivity } from './useSavePendingActivity';

/** Sends what the server doesn't know yet. Draws nothing. */
export function PendingActivitySaver() {
  useSavePendingActivity();
  return null;
}
