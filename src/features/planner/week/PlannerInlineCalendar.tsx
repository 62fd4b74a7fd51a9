/*
 * Draws the current week as a row of seven days, one of which can be selected. The week is derived
 * from today and not from the selection, so a selected day of another week marks nothing here. No
 * state is kept: selection and events come in as props, and a press is reported to the parent.
 */
import { addDays, startOfWeek } from 'date-fns';
import { useMemo } from 'react';
import { View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { TodayTriangle } from '~/app/atoms/Calendar/TodayTriangle';
import { InlineCalendarElement } from '~/app/atoms/InlineCalendar/InlineCalendarElement';
import { dateService } from '~/core/dates/dateService';
import { type EventsListByDay, getPlannedDayValidationStatus, type PlannedDayValidationStatus } from '../plannedDays';

/** The days of the week that holds the given one, from Monday on. All are "yyyy-MM-dd". */
export function get7WeekDays(day: string) {
  // Without weekStartsOn, date-fns would by default begin on Sunday. For Sunday 2026-03-15 this
  // gives Monday 2026-03-09, and the list ends with the 15th itself.
  const monday = startOfWeek(dateService.parseDate(day), { weekStartsOn: 1 });
  return Array.from({ length: 7 }, (_, index) => dateService.formatToCalendarDate(addDays(monday, index)));
}

/**
 * Partial on purpose of the type: a status without an entry falls back to the plain dot.
 */
const dotColors: { [Status in PlannedDayValidationStatus]?: 'DayValidated' | 'DayMissed' } = {
  DAY_VALIDATED: 'DayValidated',
  DAY_MISSED: 'DayMissed',
};

type PlannerInlineCalendarProps = {
  selectedCalendarDate: string;
  onPressDay: (day: string) => void;
  eventsListByDay: EventsListByDay;
};

/** This week, with a dot on each day that holds something. */
export function PlannerInlineCalendar({
  selectedCalendarDate,
  onPressDay,
  eventsListByDay,
}: PlannerInlineCalendarProps) {
  const { components } = useTheme().colors.background;
  const today = dateService.getToday();
  const days = useMemo(() => get7WeekDays(today), [today]);
  return (
    <Week accessibilityRole="radiogroup">
      {days.map(day => {
        // Even an empty list would count as an event here. usePlannedEvents leaves out the days
        // that hold nothing.
        const hasEvent = Boolean(eventsListByDay[day]);
        // The result ends the name of a theme colour: DAY_MISSED leads to
        // PlannerInlineCalendarDateDotDayMissed, and no entry to PlannerInlineCalendarDateDot.
        const status = dotColors[getPlannedDayValidationStatus(day, eventsListByDay)];
        // Days compare correctly as text in this format. A past day can still be pressed if it
        // holds something, and today and later days can be pressed even when empty.
        return (
          <Day key={day}>
            <TodayMark>{day === today && <TodayTriangle />}</TodayMark>
            <InlineCalendarElement
              topLabel={dateService.formatISOStringDateAbbreviatedDayOfWeek(day)}
              bottomLabel={dateService.formatISOStringDate(day, 'dd')}
              isSelected={day === selectedCalendarDate}
              dimmed={day < today}
              disabled={day < today && !hasEvent}
              hasDot={hasEvent}
              dotColor={components[`PlannerInlineCalendarDateDot${status ?? ''}`]}
              onPress={() => onPressDay(day)}
            />
          </Day>
        );
      })}
    </Week>
  );
}

const Week = styled(View)`
  flex-direction: row;
`;

const Day = styled.View`
  flex: 1;
`;

/**
 * Has its height on each day, so the row stays level although the triangle stands over today
 * alone.
 */
const TodayMark = styled.View`
  height: ${({ theme }) => theme.margins.x3}px;
`;
