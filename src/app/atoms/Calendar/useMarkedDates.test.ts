/*
 * Checks that event, selection and badge dates merge into one marking per day. The events are
 * unsorted and cross the end of a leap February, so neighbours must be found by date, not by
 * position.
 */
import { getMarkedDates } from './useMarkedDates';

it('draws event days in a row as one period, also over the end of a month', () => {
  expect(
    getMarkedDates({
      eventsCalendarDates: ['2024-03-01', '2024-02-28', '2024-02-29', '2024-03-05'],
      selectedCalendarDate: '2024-02-29',
      checkDates: ['2024-03-05'],
      checkWarningDates: ['2024-03-10'],
    }),
  ).toEqual({
    '2024-02-28': { startingDay: true, endingDay: false },
    '2024-02-29': { startingDay: false, endingDay: false, selected: true },
    '2024-03-01': { startingDay: false, endingDay: true },
    '2024-03-05': { startingDay: true, endingDay: true, marked: true },
    '2024-03-10': { markedWarning: true },
  });
});
