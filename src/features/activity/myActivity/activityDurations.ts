/*
 * Turns seconds into the durations that the activity card shows and speaks. All three labels go
 * through `getMinutes`, so they round alike.
 */
import { dateService } from '~/core/dates/dateService';
import type { ActiveTimeForPeriod } from '../documents';

export const separateHoursFromMinutes = (minutes: number) => ({
  hours: Math.floor(minutes / 60),
  minutes: minutes % 60,
});

/**
 * Rounds up, so that a single second already counts as a minute: 61 s give 2 minutes.
 */
const getMinutes = (seconds: number) => separateHoursFromMinutes(Math.ceil(seconds / 60));

const inTwoDigits = (minutes: number) => String(minutes).padStart(2, '0');

/** "-", "45m", "1h05", "2h" */
export function getActivityDurationLabel(seconds: number) {
  const { hours, minutes } = getMinutes(seconds);
  // Minutes get two digits after an hour, as in 1h05, and are left out when they are zero.
  if (hours) return `${hours}h${minutes ? inTwoDigits(minutes) : ''}`;
  return minutes ? `${minutes}m` : '-';
}

/** "0h00", "12h30" */
export function getActivityTotalDurationLabel(periods: ActiveTimeForPeriod[] = []) {
  // Adds up before it rounds: two periods of 30 s make 0h01, not 0h02.
  const { hours, minutes } = getMinutes(
    periods.reduce((sum, { activeTimeInSecondsForPeriod }) => sum + activeTimeInSecondsForPeriod, 0),
  );
  return `${hours}h${inTwoDigits(minutes)}`;
}

/** As a screen reader says it. */
export const getSpokenDuration = (seconds: number) => dateService.formatDuration(getMinutes(seconds));
