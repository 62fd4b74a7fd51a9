import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { addCalendarTime, timeOfDay } from '../../../backend/timeZones';
import { type ActiveTimeChange, addToPeriods } from './addToPeriods';
import type { ActiveTimeForPeriod, ActivityForPeriodData } from './documents';

const period = (start: Date, kinds: Record<string, number> = {}): ActiveTimeForPeriod => ({
  periodStartDate: start.toISOString(),
  activeTimeInSecondsForPeriod: Object.values(kinds).reduce((sum, seconds) => sum + seconds, 0),
  activeTimeInSecondsForPeriodByKind: Object.entries(kinds).map(([kind, activeTimeInSeconds]) => ({
    __typename: 'ActiveTimeForKind',
    kind: kind as ActiveTimeChange['activityKind'],
    activeTimeInSeconds,
  })),
});

const counts = { doneSessionsCount: 1, seenVideosCount: 2 };

/** The first moment of a day or the last one, and the day, week and month in which it lies. The clocks change on Sundays. */
describe.each([
  [
    'Europe/Paris',
    [
      ['2026-03-29 last', '2026-03-29', '2026-03-23', '2026-03-01'],
      ['2026-03-30 first', '2026-03-30', '2026-03-30', '2026-03-01'],
      ['2026-10-25 last', '2026-10-25', '2026-10-19', '2026-10-01'],
      ['2026-10-26 first', '2026-10-26', '2026-10-26', '2026-10-01'],
      ['2026-12-31 last', '2026-12-31', '2026-12-28', '2026-12-01'],
      ['2027-01-01 first', '2027-01-01', '2026-12-28', '2027-01-01'],
      ['2026-06-01 first', '2026-06-01', '2026-06-01', '2026-06-01'],
    ],
  ],
  [
    'America/Los_Angeles',
    [
      ['2026-03-08 last', '2026-03-08', '2026-03-02', '2026-03-01'],
      ['2026-03-09 first', '2026-03-09', '2026-03-09', '2026-03-01'],
      ['2026-11-01 last', '2026-11-01', '2026-10-26', '2026-11-01'],
      ['2026-11-02 first', '2026-11-02', '2026-11-02', '2026-11-01'],
      ['2026-12-31 last', '2026-12-31', '2026-12-28', '2026-12-01'],
      ['2027-01-01 first', '2027-01-01', '2026-12-28', '2027-01-01'],
    ],
  ],
  [
    'Pacific/Auckland',
    [
      ['2026-04-05 last', '2026-04-05', '2026-03-30', '2026-04-01'],
      ['2026-04-06 first', '2026-04-06', '2026-04-06', '2026-04-01'],
      ['2026-09-27 last', '2026-09-27', '2026-09-21', '2026-09-01'],
      ['2026-09-28 first', '2026-09-28', '2026-09-28', '2026-09-01'],
      ['2026-12-31 last', '2026-12-31', '2026-12-28', '2026-12-01'],
      ['2027-01-01 first', '2027-01-01', '2026-12-28', '2027-01-01'],
    ],
  ],
])('in %s', (zone, moments) => {
  const cases = moments.map(([moment, ...days]) => {
    const [momentDay, end] = moment.split(' ');
    const midnight = timeOfDay(momentDay, 0, zone);
    const now = end === 'first' ? midnight : new Date(addCalendarTime(midnight, zone, { days: 1 }).getTime() - 1);
    const [day, week, month] = days.map(start => timeOfDay(start, 0, zone));
    const firstWeek = addCalendarTime(week, zone, { days: -21 });
    const firstMonth = addCalendarTime(month, zone, { months: -5 });
    const list = (start: Date, count: number, step: { days?: number; months?: number }) =>
      Array.from({ length: count }, (_, index) =>
        period(addCalendarTime(start, zone, { days: (step.days ?? 0) * index, months: (step.months ?? 0) * index })),
      );
    const data: ActivityForPeriodData = {
      sevenDaysActivity: { ...counts, activeTimePerDay: list(week, 7, { days: 1 }) },
      fourWeeksActivity: { ...counts, activeTimePerWeek: list(firstWeek, 4, { days: 7 }) },
      monthsActivity: { ...counts, activeTimePerMonth: list(firstMonth, 6, { months: 1 }) },
    };
    return { moment, now, data, day, week, month, firstWeek, firstMonth };
  });

  const output = execFileSync(process.execPath, ['--import', 'tsx', join(__dirname, 'printPeriods.ts')], {
    env: { ...process.env, TZ: zone },
    input: JSON.stringify(cases),
  });
  const results: { periods: object; data: ActivityForPeriodData }[] = JSON.parse(String(output));

  it.each(cases.map((expected, index) => ({ ...expected, result: results[index] })))(
    'the $moment moment lies in its day, week and month',
    ({ result, day, week, month, firstWeek, firstMonth }) => {
      expect(result.periods).toEqual({
        sevenDaysActivityStartDate: week.toISOString(),
        fourWeeksActivityStartDate: firstWeek.toISOString(),
        sixMonthsActivityDates: {
          startDate: firstMonth.toISOString(),
          endDate: new Date(addCalendarTime(month, zone, { months: 1 }).getTime() - 1).toISOString(),
        },
      });
      const { sevenDaysActivity, fourWeeksActivity, monthsActivity } = result.data;
      const changed = [
        sevenDaysActivity?.activeTimePerDay,
        fourWeeksActivity?.activeTimePerWeek,
        monthsActivity?.activeTimePerMonth,
      ].map(periods => periods?.filter(({ activeTimeInSecondsForPeriod }) => activeTimeInSecondsForPeriod > 0));
      expect(changed).toEqual([day, week, month].map(start => [period(start, { QRN: 60 })]));
    },
  );
});

const DAY = new Date(2026, 5, 10);

it.each([
  ['adds to a kind', { QRN: 60, GYM: 30 }, 40, 'GYM', { QRN: 60, GYM: 70 }],
  ['appends a new kind', { QRN: 60 }, 40, 'GYM', { QRN: 60, GYM: 40 }],
  ['removes a kind without time', { QRN: 60, GYM: 30, OTHER: 10 }, -30, 'GYM', { QRN: 60, OTHER: 10 }],
  ['refuses to take more than there is', { QRN: 60, GYM: 30 }, -31, 'GYM', undefined],
  ['refuses to take from a missing kind', { QRN: 60 }, -1, 'GYM', undefined],
] as const)('%s', (_, kinds, addedTime, activityKind, expected) => {
  const copyWith = (kindsOfDay: Record<string, number>): ActivityForPeriodData => ({
    sevenDaysActivity: { ...counts, activeTimePerDay: [period(DAY, kindsOfDay)] },
  });
  const add = () => addToPeriods(copyWith(kinds), { addedTime, activityKind, date: DAY });
  if (expected) expect(add()).toEqual(copyWith(expected));
  else expect(add).toThrow('Negative active time for period kind');
});
