import { dateService } from './dateService';
import { formatIntervalStringDate } from './formatDates';

const HOUR = 3_600_000;

/** Run by the test in a process of its own for each time zone. Prints what goes wrong around the changes of the clock. */
const faults: string[] = [];
const check = (what: string, actual: unknown, expected: unknown) => {
  if (actual !== expected) faults.push(`${what}: ${actual} instead of ${expected}`);
};

const changes: string[] = [];
for (let time = Date.UTC(2026, 0, 1); time < Date.UTC(2027, 0, 1); time += HOUR) {
  const date = new Date(time);
  const isChange = date.getTimezoneOffset() !== new Date(time - HOUR).getTimezoneOffset();
  if (isChange) changes.push(dateService.formatToCalendarDate(date));
}

for (const day of changes.flatMap(change => [-1, 0, 1].map(shift => shiftDay(change, shift)))) {
  const next = shiftDay(day, 1);
  check('day of a day', dateService.formatToCalendarDate(day), day);
  check('day late in the evening', dateService.formatToCalendarDate(`${day}T23:30:00`), day);
  check('day of an instant', dateService.formatToCalendarDate(new Date(`${day}T00:30:00`).toISOString()), day);
  check('time of an instant', dateService.formatToTime(new Date(`${day}T18:05:00`).toISOString()), '18:05');
  check('same day now', dateService.formatToCalendarDate(dateService.setNowTime(day)), day);
  check('interval', formatIntervalStringDate(day, next), '1 day');
  check('distance', dateService.formatDistanceStringDate(day, next, 'day'), '1 day');
}

/** By the calendar alone, without the code under test. */
function shiftDay(day: string, days: number) {
  return new Date(Date.parse(day) + days * 24 * HOUR).toISOString().slice(0, 10);
}

console.log(JSON.stringify({ changes, faults }));
