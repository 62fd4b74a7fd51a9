import {
  addDays,
  differenceInHours,
  type FormatDistanceStrictUnit,
  format,
  formatDistanceStrict,
  formatDuration,
  intervalToDuration,
  parseISO,
  set,
} from 'date-fns';
import { toFirstUpperCase } from '~/core/utils/text';

/** A text is ISO 8601; a day alone begins at midnight here. */
type DateOrText = Date | string;

const JULY = 6;

/** Dates as texts and back: in the device's time zone, the app's language and weeks that begin on Monday. */
export class DateService {
  parseDate = (value: DateOrText) => (typeof value === 'string' ? parseISO(value) : value);

  /** In a pattern, the calendar year is "yyyy": "Y" is the year that the week counts in, another one around New Year. */
  format = (date: DateOrText, pattern: string) => format(this.parseDate(date), pattern);
  formatISOStringDate = (text: string, pattern: string) => this.format(text, pattern);
  formatTimestamp = (date: Date | number, pattern: string) => format(date, pattern);

  /** A day travels as "yyyy-MM-dd". */
  formatToCalendarDate = (date: DateOrText) => this.format(date, 'yyyy-MM-dd');
  getToday = () => this.formatToCalendarDate(new Date());

  /** A time of day travels as "HH:mm". */
  formatToTime = (date: DateOrText) => this.format(date, 'HH:mm');
  getTimeParts = (time: string) => {
    const [hours, minutes] = time.split(':').map(part => Number.parseInt(part, 10));
    return { hours, minutes };
  };
  parseTimeToDate = (time: string) => set(new Date(), { ...this.getTimeParts(time), seconds: 0, milliseconds: 0 });
  setNowTime = (date: DateOrText) => {
    const now = new Date();
    return set(this.parseDate(date), {
      hours: now.getHours(),
      minutes: now.getMinutes(),
      seconds: now.getSeconds(),
      milliseconds: now.getMilliseconds(),
    });
  };

  /** "Lun" */
  formatAbbreviatedDayOfWeek = (date: Date) => toFirstUpperCase(format(date, 'EEE')).replace('.', '');
  formatISOStringDateAbbreviatedDayOfWeek = (text: string) => this.formatAbbreviatedDayOfWeek(parseISO(text));

  /** "Jui" and "Juil": three letters tell all months but the French June and July apart. */
  formatAbbreviatedMonth = (date: Date) =>
    toFirstUpperCase(format(date, 'LLL'))
      .slice(0, date.getMonth() === JULY ? 4 : 3)
      .replace('.', '');
  formatISOStringDateAbbreviatedMonth = (text: string) => this.formatAbbreviatedMonth(parseISO(text));

  formatDuration = formatDuration;
  /** So many days from now, in years, months and days. */
  formatDays = (count: number) => {
    const now = new Date();
    const { years, months, days } = intervalToDuration({ start: now, end: addDays(now, count) });
    return formatDuration({ years, months, days });
  };
  formatDistanceStringDate = (first: string, second: string, unit: FormatDistanceStrictUnit) =>
    formatDistanceStrict(parseISO(first), parseISO(second), { unit });
  differenceInHoursToNow = (date: DateOrText) => differenceInHours(this.parseDate(date), new Date());
}

export const dateService = new DateService();
