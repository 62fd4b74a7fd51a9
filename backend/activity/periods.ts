import type { ActiveTime, User } from '../database';
import { badInput } from '../graphql/ApiError';
import { addCalendarTime, timeZoneOf } from '../timeZones';

/** A span of time: its start belongs to it, its end doesn't. */
export type Period = { start: Date; end: Date };

/** Tells whether something that the user did lies in the period. */
export const isWithin =
  ({ start, end }: Period) =>
  ({ date }: { date: string }) => {
    const time = Date.parse(date);
    return start.getTime() <= time && time < end.getTime();
  };

/** Periods that follow each other, each one step of the user's calendar long. */
export function listPeriods(user: User, start: Date, count: number, step: { months?: number; days?: number }) {
  const timeZone = timeZoneOf(user);
  const starts = Array.from({ length: count + 1 }, (_, index) =>
    addCalendarTime(start, timeZone, { months: (step.months ?? 0) * index, days: (step.days ?? 0) * index }),
  );
  return starts.slice(1).map((end, index): Period => ({ start: starts[index], end }));
}

const MOST_MONTHS = 120;

/** The months from the first one's start on, up to the one that holds the end. */
export function listMonths(user: User, start: Date, end: Date) {
  const months = listPeriods(user, start, MOST_MONTHS, { months: 1 }).filter(month => month.start < end);
  if (months.length === 0 || months[months.length - 1].end < end) throw badInput(`Ask for 1 to ${MOST_MONTHS} months`);
  return months;
}

export function sumSeconds(activeTimes: ActiveTime[]) {
  return activeTimes.reduce((sum, { seconds }) => sum + seconds, 0);
}

function describePeriod({ activeTimes }: User, period: Period) {
  const times = activeTimes.filter(isWithin(period));
  const kinds = [...new Set(times.map(({ kind }) => kind))];
  return {
    periodStartDate: period.start,
    activeTimeInSecondsForPeriod: sumSeconds(times),
    activeTimeInSecondsForPeriodByKind: kinds.map(kind => ({
      kind,
      activeTimeInSeconds: sumSeconds(times.filter(time => time.kind === kind)),
    })),
  };
}

/** The figures of a row of periods: what was done in all of them, and the active time of each. */
export function describePeriods(user: User, periods: Period[]) {
  const whole = { start: periods[0].start, end: periods[periods.length - 1].end };
  return {
    doneSessionsCount: user.doneSessions.filter(isWithin(whole)).length,
    seenVideosCount: user.seenVideos.filter(isWithin(whole)).length,
    activeTimes: periods.map(period => describePeriod(user, period)),
  };
}
