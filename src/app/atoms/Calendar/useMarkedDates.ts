import { addDays, format, parseISO } from 'date-fns';
import { useMemo } from 'react';

/** How a day cell of the month calendar is drawn. Event days carry the two flags of their period's ends. */
export type DayMarking = {
  selected?: boolean;
  /** A tick badge. */
  marked?: boolean;
  /** A warning badge. */
  markedWarning?: boolean;
  startingDay?: boolean;
  endingDay?: boolean;
};

type MarkedDatesOptions = {
  /** All dates are "yyyy-MM-dd". */
  eventsCalendarDates: readonly string[];
  selectedCalendarDate?: string | null;
  checkDates?: readonly string[] | null;
  checkWarningDates?: readonly string[] | null;
};

const shiftDay = (date: string, days: number) => format(addDays(parseISO(date), days), 'yyyy-MM-dd');

/** Event days in a row form one period. */
export function getMarkedDates(options: MarkedDatesOptions) {
  const { eventsCalendarDates, selectedCalendarDate, checkDates, checkWarningDates } = options;
  const markedDates: Record<string, DayMarking> = {};
  const mark = (date: string, marking: DayMarking) => {
    markedDates[date] = { ...markedDates[date], ...marking };
  };

  const events = new Set(eventsCalendarDates);
  for (const date of events) {
    mark(date, { startingDay: !events.has(shiftDay(date, -1)), endingDay: !events.has(shiftDay(date, 1)) });
  }
  for (const date of checkDates ?? []) mark(date, { marked: true });
  for (const date of checkWarningDates ?? []) mark(date, { markedWarning: true });
  if (selectedCalendarDate) mark(selectedCalendarDate, { selected: true });
  return markedDates;
}

export function useMarkedDates(options: MarkedDatesOptions) {
  const { eventsCalendarDates, selectedCalendarDate, checkDates, checkWarningDates } = options;
  const markedDates = useMemo(
    () => getMarkedDates({ eventsCalendarDates, selectedCalendarDate, checkDates, checkWarningDates }),
    [eventsCalendarDates, selectedCalendarDate, checkDates, checkWarningDates],
  );
  return { markedDates };
}
