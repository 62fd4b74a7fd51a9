import {
  addMonths,
  addYears,
  differenceInDays,
  differenceInMonths,
  differenceInYears,
  max,
  min,
  parseISO,
} from 'date-fns';
import { i18n } from '~/core/translations/i18n';
import { dateService } from './dateService';

export const formatDate = (value?: Date | string | null) => (value ? dateService.format(value, 'dd/MM/yyyy') : '');

/** "45 s", then whole minutes: "2 min". */
export function timeToString(seconds?: number | null) {
  if (!seconds) return '';
  return seconds < 60 ? `${Math.round(seconds)} s` : `${Math.round(seconds / 60)} ${i18n._('min')}`;
}

/** "2 months 5 days", "1 year 2 months": days no longer count after a year. */
export function formatIntervalStringDate(first: string, second: string) {
  const dates = [parseISO(first), parseISO(second)];
  const start = min(dates);
  const end = max(dates);

  const differenceYear = differenceInYears(end, start);
  const afterYears = addYears(start, differenceYear);
  const differenceMonth = differenceInMonths(end, afterYears);
  const differenceDay = differenceInDays(end, addMonths(afterYears, differenceMonth));

  const years = i18n._('{differenceYear, plural, one {{differenceYear} year} other {{differenceYear} years}}', {
    differenceYear,
  });
  const months = i18n._('{differenceMonth, plural, one {{differenceMonth} month} other {{differenceMonth} months}}', {
    differenceMonth,
  });
  const days = i18n._('{differenceDay, plural, one {{differenceDay} day} other {{differenceDay} days}}', {
    differenceDay,
  });

  if (differenceYear) return differenceMonth ? `${years} ${months}` : years;
  if (differenceMonth) return differenceDay ? `${months} ${days}` : months;
  return days;
}
