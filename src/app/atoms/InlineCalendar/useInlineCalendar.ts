import { format, parseISO, subDays } from 'date-fns';
import { useMemo, useState } from 'react';

/** Oldest first. Counted in calendar days: where clocks change, a day isn't 24 hours. */
export function getLastNDays(lastDay: string, count: number) {
  const last = parseISO(lastDay);
  return Array.from({ length: count }, (_, index) => format(subDays(last, count - 1 - index), 'yyyy-MM-dd'));
}

/** The days that end at the given one, and the chosen day among them. Another last day is chosen at once. */
export function useInlineCalendar(lastDay: string, count: number) {
  const [inlineCalendarSelectedDate, setInlineCalendarSelectedDate] = useState(lastDay);
  const [knownLastDay, setKnownLastDay] = useState(lastDay);
  if (knownLastDay !== lastDay) {
    setKnownLastDay(lastDay);
    setInlineCalendarSelectedDate(lastDay);
  }

  const lastNDays = useMemo(() => getLastNDays(lastDay, count), [lastDay, count]);
  return { lastNDays, inlineCalendarSelectedDate, setInlineCalendarSelectedDate };
}
