import styled from 'styled-components/native';
import { radioKeys } from '~/app/atoms/AppPressable/arrowKeys';
import { TodayTriangle } from '~/app/atoms/Calendar/TodayTriangle';
import { dateService } from '~/core/dates/dateService';
import { WeeklyInlineCalendarElement } from './WeeklyInlineCalendarElement';

const DAYS_IN_WEEK = 7;

/** The least width in px of a day in a row that scrolls. */
export const MIN_DAY_WIDTH = 45;

type WeeklyInlineCalendarProps = {
  /** "yyyy-MM-dd", in the order shown. */
  days: readonly string[];
  selectedCalendarDate: string;
  setSelectedCalendarDate: (calendarDate: string) => void;
  /** "iii" for weekdays, "LLL" for months. */
  topLabelFormatPattern: string;
  disabled?: boolean;
  hasTodayIndicator?: boolean;
};

/** A row of days to choose one from. */
export function WeeklyInlineCalendar({
  days,
  selectedCalendarDate,
  setSelectedCalendarDate,
  topLabelFormatPattern,
  disabled = false,
  hasTodayIndicator = false,
}: WeeklyInlineCalendarProps) {
  const today = dateService.getToday();
  return (
    <Row accessibilityRole="radiogroup" {...radioKeys}>
      {days.map(day => (
        <Column key={day} $isInWeek={days.length <= DAYS_IN_WEEK}>
          {hasTodayIndicator && day === today && (
            <TodayMark testID="today-indicator">
              <TodayTriangle />
            </TodayMark>
          )}
          <WeeklyInlineCalendarElement
            calendarDate={day}
            topLabelFormatPattern={topLabelFormatPattern}
            isSelected={!disabled && day === selectedCalendarDate}
            disabled={disabled}
            dimmed={disabled}
            onCalendarDatePress={setSelectedCalendarDate}
          />
        </Column>
      ))}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  justify-content: center;
`;

/** A week fits into the narrowest page. More days scroll, and keep their width. */
const Column = styled.View<{ $isInWeek: boolean }>`
  flex: 1;
  min-width: ${({ $isInWeek }) => ($isInWeek ? 0 : MIN_DAY_WIDTH)}px;
  justify-content: flex-end;
`;

const TodayMark = styled.View`
  padding-bottom: ${({ theme }) => theme.margins.x1}px;
`;
