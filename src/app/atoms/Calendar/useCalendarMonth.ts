/*
 * Holds the date whose month is shown and tells the owner when it changes. Whether a bound is
 * reached is worked out anew on each render by comparing months, not days.
 */
import { useState } from 'react';
import { dateService } from '~/core/dates/dateService';
import { isMonthReached } from './calendarDays';

type CalendarMonthOptions = {
  minCalendarDate?: string;
  maxCalendarDate?: string;
  /** Its month shows first; today's when left out. */
  currentDate?: string;
  onMonthChange?: (date: Date) => void;
};

export function useCalendarMonth(options: CalendarMonthOptions) {
  const { minCalendarDate, maxCalendarDate, currentDate } = options;
  // Read on the first render only, so a later change of `currentDate` doesn't move the calendar.
  const [shownDate, setShownDate] = useState(() => currentDate ?? dateService.getToday());

  function onMonthChange({ dateString }: { dateString: string }) {
    setShownDate(dateString);
    options.onMonthChange?.(dateService.parseDate(dateString));
  }

  return {
    shownDate,
    onMonthChange,
    isMinMonthReached: !!minCalendarDate && isMonthReached(shownDate, minCalendarDate),
    isMaxMonthReached: !!maxCalendarDate && isMonthReached(maxCalendarDate, shownDate),
  };
}
