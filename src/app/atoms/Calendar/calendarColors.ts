/*
 * Turns a day's marking and the surface under the calendar into the colours of its cell.
 * `CalendarDay` first derives the day's place in a period from the marking, then asks for colours
 * separately for the disc, the number and the band behind them.
 */
import type { AppTheme } from '~/core/theme/createTheme';
import type { DayMarking } from './useMarkedDates';

/** What the calendar lies on. */
export type CalendarColorVariant = 'overPage' | 'overModal';

export function getCalendarColorsFromVariant(variant: CalendarColorVariant, { colors: { text } }: AppTheme) {
  return variant === 'overPage'
    ? { textColor: text.overPage, textColorDisabled: text.overPageDisabled }
    : { textColor: text.modal, textColorDisabled: text.modalDisabled };
}

export type FillerBackgroundState = 'STARTING_AND_ENDING' | 'STARTING' | 'ENDING' | 'MIDDLE' | 'NONE';

/** A day's part in a period of event days. Only a day that carries both flags can be in the middle of one. */
export function getFillerBackgroundState({ startingDay, endingDay }: DayMarking = {}): FillerBackgroundState {
  if (startingDay && endingDay) return 'STARTING_AND_ENDING';
  if (startingDay) return 'STARTING';
  if (endingDay) return 'ENDING';
  // Strict comparison matters here: a day with no marking has undefined flags, which are falsy too
  // but mean that it is in no period.
  return startingDay === false && endingDay === false ? 'MIDDLE' : 'NONE';
}

type DayColorsOptions = {
  theme: AppTheme;
  isSelected?: boolean;
  isDimmed?: boolean;
  /**
   * `CalendarDay` leaves this false for the disc of a middle day, which stays transparent over the
   * band unless the day is selected or holds the content.
   */
  hasFillerBackground?: boolean;
  /** The day holds the content that is being looked at. */
  hasContentSelected?: boolean;
  isMultiSelect?: boolean;
  colorVariant: CalendarColorVariant;
};

export function getDayColors(options: DayColorsOptions) {
  const { theme, isSelected, isDimmed, hasFillerBackground, hasContentSelected, isMultiSelect, colorVariant } = options;
  const { indicator, components } = theme.colors.background;
  const { textColor, textColorDisabled } = getCalendarColorsFromVariant(colorVariant, theme);

  // Selection comes before dimming, so a selected past day keeps the full text colour.
  if (isSelected) return { backgroundColor: components.CalendarDaySelected, textColor };
  if (hasContentSelected) {
    return { backgroundColor: isMultiSelect ? components.CalendarDaySelected : indicator, textColor };
  }
  const filler = colorVariant === 'overPage' ? components.CalendarDayOverPage : components.CalendarDayOverModal;
  return {
    backgroundColor: hasFillerBackground ? filler : 'transparent',
    textColor: isDimmed ? textColorDisabled : textColor,
  };
}
