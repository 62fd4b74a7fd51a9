import styled from 'styled-components/native';
import { radioKeys } from '~/app/atoms/AppPressable/arrowKeys';
import { TodayTriangle } from '~/app/atoms/Calendar/TodayTriangle';
import { dateService } from '~/core/dates/dateService';
import { WeeklyInlineCalendarElement } from './WeeklyInlineCalendarElement';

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
        <Column key={day}>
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

const Column = styled.View`
  flex: 1;
  min-width: 45px;
  justify-content: flex-end;
`;

const TodayMark = styled.View`
  padding-bottom: ${({ theme }) => theme.margins.x1}px;
`;
