import { memo } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { DoneIcon, WarningIcon } from '~/app/atoms/icons/interfaceIcons';
import { dateService } from '~/core/dates/dateService';
import type { AppTheme } from '~/core/theme/createTheme';
import { device } from '~/platform/device';
import {
  type CalendarColorVariant,
  type FillerBackgroundState,
  getDayColors,
  getFillerBackgroundState,
} from './calendarColors';
import type { CalendarDate } from './calendarDays';
import { TodayTriangle } from './TodayTriangle';
import type { DayMarking } from './useMarkedDates';

const SIZE = 32;
const TABLET_SIZE = 42;
const BADGE_SIZE = 18;

export const getCalendarDayHeight = ({ margins }: AppTheme) => margins.x2 + (device.isTablet ? TABLET_SIZE : SIZE);

/** What the calendar gives each of its days. */
export type CalendarDayProps = {
  date: CalendarDate;
  /** "yyyy-MM-dd". Given, so that the days are drawn again when it changes. */
  today: string;
  /** "disabled" beyond the calendar's bounds. */
  state?: 'disabled';
  marking?: DayMarking;
  onPress?: (date: CalendarDate) => void;
};

type DayOptions = {
  hasContentSelected?: boolean;
  /** Larger on tablets. */
  isResponsive?: boolean;
  isMultiSelect?: boolean;
  isPastSelectable?: boolean;
  colorVariant: CalendarColorVariant;
};

/** The band of a period, from edge to edge of the cell or from its middle. Neighbours overlap, so that no gap shows. */
const strips: Partial<Record<FillerBackgroundState, { left: number | '50%'; right: number | '50%' }>> = {
  STARTING: { left: '50%', right: -1 },
  MIDDLE: { left: -1, right: -1 },
  ENDING: { left: -1, right: '50%' },
};

export const CalendarDay = memo(function CalendarDay({
  date,
  today,
  state,
  marking,
  onPress,
  hasContentSelected,
  isResponsive,
  isMultiSelect,
  isPastSelectable,
  colorVariant,
}: CalendarDayProps & DayOptions) {
  const theme = useTheme();
  const isPast = !isPastSelectable && date.dateString < today;
  const isSelected = marking?.selected;
  const isLarge = isResponsive && device.isTablet;
  const size = isLarge ? TABLET_SIZE : SIZE;

  const filler = getFillerBackgroundState(marking);
  const isInPeriod = filler !== 'NONE';
  const isDisabled = state === 'disabled' || (isPast && !isInPeriod);
  const look = { theme, colorVariant, isMultiSelect, isDimmed: isPast || state === 'disabled' };
  const chosen = { isSelected, hasContentSelected };
  const disc = getDayColors({ ...look, ...chosen, hasFillerBackground: isInPeriod && filler !== 'MIDDLE' });
  const { textColor } = getDayColors({ ...look, ...chosen, hasFillerBackground: isInPeriod });
  const strip = strips[filler];
  const hasBadge = marking?.marked || marking?.markedWarning;

  return (
    <Cell
      hitSlop={{ top: theme.margins.x1, bottom: theme.margins.x1 }}
      accessibilityLabel={dateService.format(date.dateString, 'PPPP')}
      accessibilityRole={isMultiSelect ? 'checkbox' : 'radio'}
      aria-checked={!!(isSelected || hasContentSelected)}
      disabled={isDisabled}
      onPress={() => onPress?.(date)}
      // The badge reaches into the next day's cell, so earlier days lie on top.
      style={hasBadge && { zIndex: 31 - date.day }}
    >
      <TodayMark>{date.dateString === today && <TodayTriangle />}</TodayMark>
      <Day>
        {strip && (
          <Strip
            style={[strip, { backgroundColor: getDayColors({ ...look, hasFillerBackground: true }).backgroundColor }]}
          />
        )}
        <Disc style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: disc.backgroundColor }}>
          <DayNumber allowFontScaling={false} $isLarge={isLarge} style={{ color: textColor }}>
            {date.day}
          </DayNumber>
          {hasBadge && (
            <Badge>
              {marking.marked ? (
                <DoneIcon done size={BADGE_SIZE} doneFillColor={theme.colors.text.success} />
              ) : (
                <WarningIcon type="filled" size={BADGE_SIZE} color={theme.colors.text.error} />
              )}
            </Badge>
          )}
        </Disc>
      </Day>
    </Cell>
  );
});

const Cell = styled(AppPressable)`
  flex: 1;
`;

const TodayMark = styled.View`
  height: ${({ theme }) => theme.margins.x2}px;
`;

const Day = styled.View`
  align-items: center;
`;

const Strip = styled.View`
  position: absolute;
  top: 0;
  bottom: 0;
`;

const Disc = styled.View`
  align-items: center;
  justify-content: center;
`;

const DayNumber = styled(AppText)<{ $isLarge?: boolean }>`
  ${({ theme, $isLarge }) => ($isLarge ? theme.fonts.body_L : theme.fonts.body_M).css}
  text-align: center;
`;

const Badge = styled.View`
  position: absolute;
  right: -5px;
  bottom: -5px;
`;
