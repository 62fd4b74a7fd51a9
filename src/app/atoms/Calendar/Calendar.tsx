import { useLingui } from '@lingui/react';
import { Fragment, type ReactNode, useMemo } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { calendarKeys } from '~/app/atoms/AppPressable/arrowKeys';
import { AppText } from '~/app/atoms/AppText/AppText';
import { LeftArrowIcon, RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { dateService } from '~/core/dates/dateService';
import type { AppTheme } from '~/core/theme/createTheme';
import { toFirstUpperCase } from '~/core/utils/text';
import { type CalendarDayProps, getCalendarDayHeight } from './CalendarDay';
import { type CalendarColorVariant, getCalendarColorsFromVariant } from './calendarColors';
import { type CalendarDate, getFirstDayOfMonth, getWeekDays, getWeeks, isInMonth } from './calendarDays';
import { useCalendarMonth } from './useCalendarMonth';
import type { DayMarking } from './useMarkedDates';

type CalendarProps = {
  /** Days beyond the bounds can't be pressed, and the arrows stop at the bounds' months. */
  minCalendarDate?: string;
  maxCalendarDate?: string;
  /** Its month shows first. */
  current?: string;
  markedDates?: Record<string, DayMarking>;
  /** Draws a day: the owner gives `CalendarDay` its own properties here. */
  dayComponent: (props: CalendarDayProps) => ReactNode;
  onDayPress?: (date: CalendarDate) => void;
  /** Told of a date in the newly shown month. */
  onMonthChange?: (date: Date) => void;
  colorVariant: CalendarColorVariant;
  /** For low windows. */
  isCompact?: boolean;
};

/** One month, with arrows to the others. Weeks begin on Monday. */
export function Calendar({
  minCalendarDate,
  maxCalendarDate,
  current,
  markedDates,
  dayComponent,
  onDayPress,
  onMonthChange,
  colorVariant,
  isCompact = false,
}: CalendarProps) {
  const { i18n } = useLingui();
  const { textColor } = getCalendarColorsFromVariant(colorVariant, useTheme());
  const month = useCalendarMonth({ minCalendarDate, maxCalendarDate, currentDate: current, onMonthChange });
  const { shownDate, isMinMonthReached, isMaxMonthReached } = month;
  const weeks = useMemo(() => getWeeks(shownDate), [shownDate]);
  const showMonth = (monthsLater: number) =>
    month.onMonthChange({ dateString: getFirstDayOfMonth(shownDate, monthsLater) });

  const isOutside = ({ dateString }: CalendarDate) =>
    (!!minCalendarDate && dateString < minCalendarDate) || (!!maxCalendarDate && dateString > maxCalendarDate);

  return (
    <Month $isCompact={isCompact}>
      <Header>
        <Arrow accessibilityLabel={i18n._('Previous month')} disabled={isMinMonthReached} onPress={() => showMonth(-1)}>
          {!isMinMonthReached && <LeftArrowIcon color={textColor} />}
        </Arrow>
        <MonthTitle accessibilityRole="header" aria-live="polite" style={{ color: textColor }}>
          {toFirstUpperCase(dateService.format(shownDate, 'LLLL yyyy'))}
        </MonthTitle>
        <Arrow accessibilityLabel={i18n._('Next month')} disabled={isMaxMonthReached} onPress={() => showMonth(1)}>
          {!isMaxMonthReached && <RightArrowIcon color={textColor} />}
        </Arrow>
      </Header>
      <Week $isCompact={isCompact}>
        {getWeekDays().map(date => (
          <WeekDay key={date.getDay()} allowFontScaling={false} numberOfLines={1} style={{ color: textColor }}>
            {dateService.formatAbbreviatedDayOfWeek(date)}
          </WeekDay>
        ))}
      </Week>
      <Weeks $isCompact={isCompact} {...calendarKeys}>
        {weeks.map(week => (
          <Week key={week[0].dateString} $isCompact={isCompact}>
            {week.map(date =>
              isInMonth(date, shownDate) ? (
                <Fragment key={date.dateString}>
                  {dayComponent({
                    date,
                    today: dateService.getToday(),
                    state: isOutside(date) ? 'disabled' : undefined,
                    marking: markedDates?.[date.dateString],
                    onPress: onDayPress,
                  })}
                </Fragment>
              ) : (
                <EmptyPlace key={date.dateString} />
              ),
            )}
          </Week>
        ))}
      </Weeks>
    </Month>
  );
}

const Month = styled.View<{ $isCompact: boolean }>`
  padding: 0 ${({ theme, $isCompact }) => ($isCompact ? theme.margins.x1 : theme.margins.x2)}px;
  padding-bottom: ${({ theme }) => theme.margins.x1}px;
`;

const Header = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
`;

const Arrow = styled(AppPressable)`
  align-items: center;
  justify-content: center;
  width: ${({ theme }) => theme.margins.x11}px;
  height: ${({ theme }) => theme.margins.x11}px;
`;

const MonthTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
  text-align: center;
`;

/** No month lies over more. Every month gets the room, so that the arrows of a centred dialog stay under the finger. */
const MOST_WEEKS = 6;

const getWeekMargin = ({ theme, $isCompact }: { theme: AppTheme; $isCompact: boolean }) =>
  $isCompact ? 0 : theme.margins.x2;

const Weeks = styled.View<{ $isCompact: boolean }>`
  min-height: ${props => MOST_WEEKS * (getCalendarDayHeight(props.theme) + getWeekMargin(props))}px;
`;

const Week = styled.View<{ $isCompact: boolean }>`
  flex-direction: row;
  margin-top: ${getWeekMargin}px;
`;

const WeekDay = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  text-align: center;
`;

const EmptyPlace = styled.View`
  flex: 1;
`;
