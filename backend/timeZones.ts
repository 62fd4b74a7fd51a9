import type { User } from './database';

const DEFAULT_TIME_ZONE = 'Europe/Paris';
const DAY = 86_400_000;

const clocks = new Map<string, Intl.DateTimeFormat>();

function clockOf(timeZone: string) {
  const known = clocks.get(timeZone);
  if (known) return known;
  const clock = new Intl.DateTimeFormat('en', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  clocks.set(timeZone, clock);
  return clock;
}

export function isTimeZone(name: string) {
  try {
    clockOf(name);
    return true;
  } catch {
    return false;
  }
}

/** Where the user's days begin: where the user's phone last was. */
export function timeZoneOf({ timezone }: Pick<User, 'timezone'>) {
  return timezone && isTimeZone(timezone) ? timezone : DEFAULT_TIME_ZONE;
}

/** What a clock there shows, as a date whose UTC fields hold it. */
function readClock(date: Date, timeZone: string) {
  const parts = new Map(
    clockOf(timeZone)
      .formatToParts(date)
      .map(({ type, value }) => [type, Number(value)]),
  );
  const read = (type: Intl.DateTimeFormatPartTypes) => parts.get(type) ?? 0;
  return new Date(
    Date.UTC(
      read('year'),
      read('month') - 1,
      read('day'),
      read('hour'),
      read('minute'),
      read('second'),
      date.getUTCMilliseconds(),
    ),
  );
}

/** The first moment at which a clock there shows this or, when it skips it, the moment of the skip. */
function whenClockShows(shown: Date, timeZone: string) {
  const candidates = [-DAY, DAY].map(distance => {
    const nearby = new Date(shown.getTime() + distance);
    const offset = readClock(nearby, timeZone).getTime() - nearby.getTime();
    return new Date(shown.getTime() - offset);
  });
  const exact = candidates.find(candidate => readClock(candidate, timeZone).getTime() === shown.getTime());
  return exact ?? new Date(Math.max(...candidates.map(Number)));
}

/** The same time of day some days or months later, whatever the clocks did in between. */
export function addCalendarTime(date: Date, timeZone: string, { months = 0, days = 0 }) {
  const shown = readClock(date, timeZone);
  shown.setUTCMonth(shown.getUTCMonth() + months, shown.getUTCDate() + days);
  return whenClockShows(shown, timeZone);
}

export function startOfYear(year: number, timeZone: string) {
  return whenClockShows(new Date(Date.UTC(year, 0)), timeZone);
}

/** The moment at which a clock there shows the given hour of a day, "yyyy-MM-dd". */
export function timeOfDay(day: string, hour: number, timeZone: string) {
  return whenClockShows(new Date(Date.parse(day) + hour * 3_600_000), timeZone);
}

/** The calendar day there, "yyyy-MM-dd". */
export function dayOf(date: Date, timeZone: string) {
  return readClock(date, timeZone).toISOString().slice(0, 10);
}
