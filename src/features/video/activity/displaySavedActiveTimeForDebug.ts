/*
 * Turns a number of seconds into a short success toast, and does so only under a debug flag.
 */
import { toast } from '~/core/errors/toast';
import { env } from '~/platform/env';

/** For developers, in their language. */
export function displaySavedActiveTimeForDebug(seconds: number) {
  if (!env.FEATURE_FLAG_ACTIVITY_TIME_DEBUG) return;
  // 100 shows as "1min40sec", 45 as "45sec".
  const minutes = seconds >= 60 ? `${Math.floor(seconds / 60)}min` : '';
  toast.showSuccess(`${minutes}${seconds % 60}sec d'activité pris en compte`);
}
