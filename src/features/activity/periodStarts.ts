import { addMonths, endOfMonth, startOfMonth, startOfWeek, subMonths, subWeeks } from 'date-fns';

/** Weeks begin on Monday in every language. */
export const getWeekStart = (date: Date) => startOfWeek(date, { weekStartsOn: 1 });

/** Six whole months, of which this is the first. */
export const getSixMonthsInput = (firstMonth: Date) => ({
  startDate: startOfMonth(firstMonth).toISOString(),
  endDate: endOfMonth(addMonths(startOfMonth(firstMonth), 5)).toISOString(),
});

/** The week, the four weeks and the six months that end with the current one. */
export function getCurrentPeriods(now: Date) {
  const weekStart = getWeekStart(now);
  return {
    sevenDaysActivityStartDate: weekStart.toISOString(),
    fourWeeksActivityStartDate: subWeeks(weekStart, 3).toISOString(),
    sixMonthsActivityDates: getSixMonthsInput(subMonths(startOfMonth(now), 5)),
  };
}
