/*
 * Checks the pure functions behind the activity diagram with plain dates and periods: no component
 * is rendered and no backend is needed. Tables feed the duration labels, the period labels, the
 * bars and the browsing limits. `at` and `periodOf` build the input, and expected dates go through
 * `at` as well, so both sides are read in the same time zone.
 */
import type { ActivityKind } from '~/core/schemaEnums';
import type { ActiveTimeForPeriod } from '../documents';
import { getActivityDurationLabel, getActivityTotalDurationLabel } from './activityDurations';
import { type ActivityPeriodType, formatDateForLegend, getPeriodLabel } from './periodLabels';
import { getDiagramBars, getNeighbours } from './useActivityStatDiagram';

/**
 * A date with a time but no zone is read as local time, so each day begins at local midnight
 * wherever the tests run.
 */
const at = (day: string) => new Date(`${day}T00:00`);

/**
 * The total is the sum of the kinds, so a period can't contradict itself. An empty record gives 0
 * seconds and no kinds.
 */
const periodOf = (day: string, seconds: Partial<Record<ActivityKind, number>>): ActiveTimeForPeriod => ({
  periodStartDate: at(day).toISOString(),
  activeTimeInSecondsForPeriod: Object.values(seconds).reduce((sum, value) => sum + value, 0),
  activeTimeInSecondsForPeriodByKind: (Object.keys(seconds) as ActivityKind[]).map(kind => ({
    __typename: 'ActiveTimeForKind',
    kind,
    activeTimeInSeconds: seconds[kind] ?? 0,
  })),
});

// Seconds round up to whole minutes: 3541 s are 59.02 minutes, which become 60 and so one hour.
// Zero is a dash for a day, but 0h00 in a total.
it.each([
  [0, '-', '0h00'],
  [1, '1m', '0h01'],
  [3541, '1h', '1h00'],
  [3660, '1h01', '1h01'],
  [45000, '12h30', '12h30'],
])('%i seconds are "%s" on a day and "%s" in all', (seconds, label, total) => {
  expect(getActivityDurationLabel(seconds)).toBe(label);
  expect(getActivityTotalDurationLabel([periodOf('2024-03-11', { QRN: seconds })])).toBe(total);
});

// The last date is the start of the last period. Four weeks therefore end six days after it: 18
// March leads to 24 March.
it.each<[ActivityPeriodType, string, string, string, string]>([
  ['7DAYS', '2024-03-11', '2024-03-17', 'Mon', 'From 11 March to 17 March'],
  ['4WEEKS', '2024-02-26', '2024-03-18', '26-3 Mar', 'From 26 February to 24 March'],
  ['6MONTHS', '2023-10-01', '2024-03-01', 'Oct', 'From October 2023 to March 2024'],
])('names %s from %s to %s', (type, first, last, legend, label) => {
  expect(formatDateForLegend(at(first).toISOString(), type)).toBe(legend);
  expect(getPeriodLabel(at(first), at(last).toISOString(), type)).toBe(label);
});

describe('the bars', () => {
  const periods = [
    periodOf('2024-03-11', { OTHER: 60, QRN: 120 }),
    periodOf('2024-03-12', { QRN: 60 }),
    periodOf('2024-03-13', {}),
  ];
  // Turns each bar into its value label followed by its segments, lowest first, with rounded
  // percentages.
  const draw = (kind: ActivityKind | null) =>
    getDiagramBars(periods, '7DAYS', kind).map(({ bars, tickValueLabel }) => [
      tickValueLabel,
      ...bars.map(segment => `${segment.kind} ${Math.round(segment.fillPercentage)}`),
    ]);

  // Without a selection the highest day has 180 s, so 120 s fill 67 % and 60 s fill 33 %. With QRN
  // selected the scale shrinks to 120 s, and the same 60 s fill 50 %.
  it.each([
    [null, [['3m', 'QRN 67', 'OTHER 33'], ['1m', 'QRN 33'], ['-']]],
    ['QRN' as const, [['2m', 'QRN 100'], ['1m', 'QRN 50'], ['-']]],
    ['GYM' as const, [['-'], ['-'], ['-']]],
  ])('are as high as the highest asks, with %s selected', (kind, expected) => {
    expect(draw(kind)).toEqual(expected);
  });
});

// Seen on 18 March, the limit four weeks back is 19 February. From 26 February, one week earlier
// is exactly that day, which no longer counts.
it.each<[ActivityPeriodType, string, string, string | undefined, string | undefined]>([
  // On a Monday, then on a Sunday.
  ['7DAYS', '2024-03-18', '2024-03-18', '2024-03-11', undefined],
  ['7DAYS', '2024-02-26', '2024-03-18', undefined, '2024-03-04'],
  ['7DAYS', '2024-03-25', '2024-03-31', '2024-03-18', undefined],
  ['7DAYS', '2024-03-04', '2024-03-31', undefined, '2024-03-11'],
  ['4WEEKS', '2024-02-26', '2024-03-18', undefined, undefined],
  ['6MONTHS', '2023-10-01', '2024-03-31', '2023-04-01', undefined],
  ['6MONTHS', '2023-04-01', '2024-03-01', undefined, '2023-10-01'],
])('%s from %s, seen on %s, lead back to %s and on to %s', (type, start, today, earlier, later) => {
  expect(getNeighbours(at(start), at(today), type)).toEqual({
    earlier: earlier && at(earlier),
    later: later && at(later),
  });
});
