import { addDays } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';

/** The tabs of the activity card: seven days, four weeks, six months. */
export type ActivityPeriodType = '7DAYS' | '4WEEKS' | '6MONTHS';

export const formatDateForPeriodLabel = (date: Date) => dateService.format(date, 'd MMMM');
export const formatMonthDateForPeriodLabel = (date: Date) => dateService.format(date, 'MMMM yyyy');

/** From the first to the last of the periods shown. */
export function getPeriodLabel(firstStart: Date, lastPeriodStartDate: string, type: ActivityPeriodType) {
  const lastStart = dateService.parseDate(lastPeriodStartDate);
  if (type === '6MONTHS') {
    return i18n._('From {startMonthDateLabel} to {endMonthDateLabel}', {
      startMonthDateLabel: formatMonthDateForPeriodLabel(firstStart),
      endMonthDateLabel: formatMonthDateForPeriodLabel(lastStart),
    });
  }
  return i18n._('From {startDateLabel} to {endDateLabel}', {
    startDateLabel: formatDateForPeriodLabel(firstStart),
    endDateLabel: formatDateForPeriodLabel(type === '4WEEKS' ? addDays(lastStart, 6) : lastStart),
  });
}

/** "Mon", "26-3 Mar" or "Mar" */
export function formatDateForLegend(periodStartDate: string, type: ActivityPeriodType) {
  const start = dateService.parseDate(periodStartDate);
  if (type === '7DAYS') return dateService.formatAbbreviatedDayOfWeek(start);
  if (type === '6MONTHS') return dateService.formatAbbreviatedMonth(start);
  const end = addDays(start, 6);
  return `${start.getDate()}-${end.getDate()} ${dateService.formatAbbreviatedMonth(end)}`;
}

/** The same as a screen reader says it: "Monday", "26 February", "March". */
export const getSpokenPeriod = (periodStartDate: string, type: ActivityPeriodType) =>
  dateService.format(periodStartDate, { '7DAYS': 'EEEE', '4WEEKS': 'd MMMM', '6MONTHS': 'LLLL' }[type]);
