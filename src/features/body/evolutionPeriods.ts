import { addDays, endOfWeek, parseISO, startOfWeek } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { i18n } from '~/core/translations/i18n';
import { toFirstUpperCase } from '~/core/utils/text';

/** What one point of the graph stands for. */
export type EvolutionPeriod = 'DAYS' | 'WEEKS' | 'MONTH';

export const formatMonthAndYear = (date: Date | string) => toFirstUpperCase(dateService.format(date, 'LLLL yyyy'));

/** Of the point that begins on this day. A week belongs to the month in which most of its days lie. */
export function getEvolutionGraphTitle(calendarDate: string, period: EvolutionPeriod) {
  if (period === 'MONTH') return dateService.format(calendarDate, 'yyyy');
  return formatMonthAndYear(period === 'WEEKS' ? addDays(parseISO(calendarDate), 3) : calendarDate);
}

/** Both lines of a date in the strip over the graph. */
export function getCalendarDateLabels(calendarDate: string, period: EvolutionPeriod) {
  const month = dateService.formatISOStringDateAbbreviatedMonth(calendarDate);
  if (period === 'DAYS') return { topLabel: month, bottomLabel: dateService.format(calendarDate, 'dd') };
  if (period === 'MONTH') return { topLabel: dateService.format(calendarDate, 'yyyy'), bottomLabel: month };
  const [first, last] = [startOfWeek, endOfWeek].map(getEdge =>
    dateService.format(getEdge(parseISO(calendarDate), { weekStartsOn: 1 }), 'dd/MM'),
  );
  return { topLabel: i18n._('Week_abrv'), bottomLabel: `${first} - ${last}` };
}

export function getSpokenDate(calendarDate: string, period: EvolutionPeriod) {
  if (period === 'MONTH') return dateService.format(calendarDate, 'LLLL yyyy');
  const day = dateService.format(calendarDate, 'd MMMM yyyy');
  return period === 'WEEKS' ? `${i18n._('Week_abrv')} ${day}` : day;
}
