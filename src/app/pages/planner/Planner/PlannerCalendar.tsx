/*
 * Draws the planner's month, marking the days with events, the chosen day and the days that hold
 * the selected content. The page computes the bounds with getCalendarBounds, loads the events
 * between them and passes both in. The chosen day isn't kept here: a press reports its date
 * through onDayPress, and the new choice comes back as a prop.
 */
import { addMonths, endOfMonth, startOfMonth } from 'date-fns';
import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { Calendar } from '~/app/atoms/Calendar/Calendar';
import { CalendarDay } from '~/app/atoms/Calendar/CalendarDay';
import { useMarkedDates } from '~/app/atoms/Calendar/useMarkedDates';
import { dateService } from '~/core/dates/dateService';
import type { usePlannedEvents } from '~/features/planner/usePlannedEvents';

const LOW_WINDOW = 600;

/** What the calendar can show: from the month before last to the month after next. */
export function getCalendarBounds() {
  // On 2026-12-31 the range is 2026-10-01 to 2027-02-28. Adding two months to the 31st lands on
  // the last day of February, since addMonths never runs over into the month after.
  const now = new Date();
  return {
    minCalendarDate: dateService.formatToCalendarDate(addMonths(startOfMonth(now), -2)),
    maxCalendarDate: dateService.formatToCalendarDate(endOfMonth(addMonths(now, 2))),
  };
}

type PlannerCalendarProps = ReturnType<typeof getCalendarBounds> & {
  /** "yyyy-MM-dd" */
  selectedCalendarDate: string;
  onDayPress: (day: string) => void;
  planned: Pick<ReturnType<typeof usePlannedEvents>, 'eventsListByDay' | 'validatedDays' | 'notValidatedDays'>;
  /** The days that hold this content stand out. */
  selectedContentId?: string;
};

export function PlannerCalendar({
  selectedCalendarDate,
  onDayPress,
  planned: { eventsListByDay, validatedDays, notValidatedDays },
  selectedContentId,
  ...bounds
}: PlannerCalendarProps) {
  const { height } = useWindowDimensions();
  // The list of dates stays the same array until the events change, so a mere change of the chosen
  // day doesn't renew it.
  const eventsCalendarDates = useMemo(() => Object.keys(eventsListByDay), [eventsListByDay]);
  const { markedDates } = useMarkedDates({
    eventsCalendarDates,
    selectedCalendarDate,
    checkDates: validatedDays,
    checkWarningDates: notValidatedDays,
  });
  // A day without events has no entry, and the comparison with true turns that into false.
  const holdsSelectedContent = (day: string) =>
    selectedContentId !== undefined &&
    eventsListByDay[day]?.some(({ contentId }) => contentId === selectedContentId) === true;

  return (
    <Calendar
      {...bounds}
      colorVariant="overPage"
      current={selectedCalendarDate}
      markedDates={markedDates}
      isCompact={height < LOW_WINDOW}
      onDayPress={({ dateString }) => onDayPress(dateString)}
      dayComponent={day => (
        <CalendarDay
          {...day}
          isResponsive
          colorVariant="overPage"
          hasContentSelected={holdsSelectedContent(day.date.dateString)}
        />
      )}
    />
  );
}
