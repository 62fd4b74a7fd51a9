import type { User } from '../database';
import { ApiError, badInput } from '../graphql/ApiError';
import type { ActivityKind, ActivitySource } from '../graphql/schemaTypes';
import { addCalendarTime, dayOf, timeZoneOf } from '../timeZones';
import { isWithin, sumSeconds } from './periods';

const LONGEST_MANUAL_TIME = 6 * 3600;

type NewActiveTime = { seconds: number; source: ActivitySource; kind: ActivityKind; date: Date };

/**
 * Adds all of them or none. Only time entered by hand has limits: what the app measured was spent, and a refusal would
 * make it ask for ever.
 */
export function addActiveTimes(user: User, additions: NewActiveTime[]) {
  const before = user.activeTimes;
  const added = additions.map(({ date, ...addition }) => ({ ...addition, date: date.toISOString() }));
  const after = [...before, ...added];
  const timeZone = timeZoneOf(user);

  for (const { seconds, source, date } of additions) {
    if (seconds <= 0) throw badInput(`INVALID_ACTIVE_TIME: ${seconds} s`);
    if (source !== 'MANUAL_INPUT') continue;
    if (seconds > LONGEST_MANUAL_TIME) throw new ApiError('TOO_LARGE_ACTIVE_TIME');
    const day = dayOf(date, timeZone);
    const ofDay = after.filter(time => dayOf(new Date(time.date), timeZone) === day);
    if (sumSeconds(ofDay) > LONGEST_MANUAL_TIME) throw new ApiError('REACHED_MAX_CUMULATED_ACTIVE_TIME_PER_DAY');
  }
  user.activeTimes = after;
}

/** Removes a kind's time of the day that starts then, and tells how much it was. */
export function deleteActiveTime(user: User, start: Date, kind: ActivityKind) {
  const isOfDay = isWithin({ start, end: addCalendarTime(start, timeZoneOf(user), { days: 1 }) });
  const deleted = user.activeTimes.filter(time => time.kind === kind && isOfDay(time));
  user.activeTimes = user.activeTimes.filter(time => !deleted.includes(time));
  return sumSeconds(deleted);
}
