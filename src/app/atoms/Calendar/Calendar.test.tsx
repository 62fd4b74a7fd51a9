/*
 * Tests the calendar from its helpers up to presses on rendered days. The two tables check period
 * states and week layout without rendering, while the last two tests press arrows and days and
 * compare the calls that reach the owner. Dates are fixed, and past days are either made
 * selectable or judged against a given `today`, so the results don't depend on the day of the run.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { renderInKit } from '~/test/renderInKit';
import { Calendar } from './Calendar';
import { CalendarDay } from './CalendarDay';
import { getFillerBackgroundState } from './calendarColors';
import { getWeeks, isInMonth } from './calendarDays';

it.each([
  [{ startingDay: true, endingDay: true }, 'STARTING_AND_ENDING'],
  [{ startingDay: true, endingDay: false }, 'STARTING'],
  [{ startingDay: false, endingDay: true }, 'ENDING'],
  [{ startingDay: false, endingDay: false }, 'MIDDLE'],
  [{ startingDay: false }, 'NONE'],
  [undefined, 'NONE'],
])('a day marked %p has the filler %s', (marking, state) => {
  expect(getFillerBackgroundState(marking)).toBe(state);
});

// Worked for the first row: six places come before a Sunday the 1st, and (6 + 30) / 7 rounds up to
// 6 weeks.
it.each([
  // A month that begins on a Sunday, one of exactly four weeks, and two with a clock change in much of the world.
  ['2026-11-15', 30, 6],
  ['2027-02-28', 28, 4],
  ['2026-03-01', 31, 6],
  ['2026-10-31', 31, 5],
])('%s lies in a month of %i days over %i weeks', (shownDate, days, weekCount) => {
  const weeks = getWeeks(shownDate);
  const month = weeks.flat().filter(date => isInMonth(date, shownDate));
  expect(weeks).toHaveLength(weekCount);
  expect(month.map(({ day }) => day)).toEqual(Array.from({ length: days }, (_, index) => index + 1));
  // Covers the days of neighbouring months too: a date that came twice would make the set smaller
  // than the grid.
  expect(new Set(weeks.flat().map(({ dateString }) => dateString)).size).toBe(weekCount * 7);
});

it('stops at the months of its bounds and takes no day beyond them', async () => {
  const onDayPress = jest.fn();
  const onMonthChange = jest.fn();
  renderInKit(
    <Calendar
      colorVariant="overPage"
      current="2024-06-15"
      minCalendarDate="2024-05-10"
      maxCalendarDate="2024-06-20"
      onDayPress={onDayPress}
      onMonthChange={onMonthChange}
      dayComponent={day => <CalendarDay {...day} isPastSelectable colorVariant="overPage" />}
    />,
  );
  // The first month shown already holds the upper bound, 20 June, so there is nowhere later to go.
  expect(screen.getByRole('button', { name: 'Next month' })).toBeDisabled();

  await userEvent.press(screen.getByRole('button', { name: 'Previous month' }));
  expect(screen.getByText('May 2024')).toBeVisible();
  expect(onMonthChange.mock.calls).toEqual([[new Date(2024, 4, 1)]]);
  expect(screen.getByRole('button', { name: 'Previous month' })).toBeDisabled();

  // The 9th lies one day before the lower bound, so its press must not arrive. `isPastSelectable`
  // rules out the past as the reason.
  await userEvent.press(screen.getByText('9'));
  await userEvent.press(screen.getByText('10'));
  expect(onDayPress.mock.calls).toEqual([[{ dateString: '2024-05-10', day: 10 }]]);
});

// Both days lie before `today`. The two false flags put the 8th in the middle of a period, which
// keeps it enabled.
it('lets a past day be pressed only within a period', async () => {
  const onPress = jest.fn();
  const day = { today: '2024-05-10', onPress, colorVariant: 'overPage' } as const;
  renderInKit(
    <>
      <CalendarDay {...day} date={{ dateString: '2024-05-07', day: 7 }} />
      <CalendarDay
        {...day}
        date={{ dateString: '2024-05-08', day: 8 }}
        marking={{ startingDay: false, endingDay: false }}
      />
    </>,
  );
  await userEvent.press(screen.getByText('7'));
  await userEvent.press(screen.getByText('8'));
  expect(onPress.mock.calls).toEqual([[{ dateString: '2024-05-08', day: 8 }]]);
});
