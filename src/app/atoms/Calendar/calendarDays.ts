import { addDays, addMonths, format, getDaysInMonth, parseISO, startOfMonth, startOfWeek } from 'date-fns';

export type CalendarDate = {
  /** "yyyy-MM-dd" */
  dateString: string;
  /** Day of the month. */
  day: number;
};

const DAYS_IN_WEEK = 7;

/** "2024-03" sorts like the month it names. */
const getMonth = (calendarDate: string) => calendarDate.slice(0, 7);

export const isMonthReached = (bound: string, shownDate: string) => getMonth(bound) <= getMonth(shownDate);
export const isInMonth = (date: CalendarDate, shownDate: string) => getMonth(date.dateString) === getMonth(shownDate);

/** The weeks that the month has a part in, from Monday on. */
export function getWeeks(shownDate: string) {
  const firstDay = startOfMonth(parseISO(shownDate));
  const daysBefore = (firstDay.getDay() + 6) % DAYS_IN_WEEK;
  const weekCount = Math.ceil((daysBefore + getDaysInMonth(firstDay)) / DAYS_IN_WEEK);

  return Array.from({ length: weekCount }, (_, week) =>
    Array.from({ length: DAYS_IN_WEEK }, (_, place): CalendarDate => {
      const date = addDays(firstDay, week * DAYS_IN_WEEK + place - daysBefore);
      return { dateString: format(date, 'yyyy-MM-dd'), day: date.getDate() };
    }),
  );
}

/** The first day of a month before or after the shown one. */
export const getFirstDayOfMonth = (shownDate: string, monthsLater: number) =>
  format(addMonths(startOfMonth(parseISO(shownDate)), monthsLater), 'yyyy-MM-dd');

export function getWeekDays() {
  const monday = startOfWeek(new Date(), { weekStartsOn: 1 });
  return Array.from({ length: DAYS_IN_WEEK }, (_, place) => addDays(monday, place));
}
