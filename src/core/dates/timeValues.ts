import { type Duration, differenceInSeconds } from 'date-fns';

export type TimeValues = { hours: number; minutes: number; seconds: number };

export function getTimeValuesFromSeconds(seconds: number): TimeValues {
  const whole = Math.ceil(seconds);
  return { hours: Math.floor(whole / 3600), minutes: Math.floor((whole % 3600) / 60), seconds: whole % 60 };
}

export const getTimeValuesInSecond = ({ hours = 0, minutes = 0, seconds = 0 }: Partial<TimeValues>) =>
  3600 * hours + 60 * minutes + seconds;

export const getIsTimeMoreThanAllowed = (time: Partial<TimeValues>, hours: number) =>
  getTimeValuesInSecond(time) > hours * 3600;

/** A second that has begun still counts: a countdown shows 0 only when it is over. */
export const getSecondsToDate = (date: Date) => differenceInSeconds(date, new Date(), { roundingMethod: 'ceil' });

export const getSecondsFromDate = (date: Date) => differenceInSeconds(new Date(), date);

/** How long each period is on average, in seconds. From the longest to the shortest. */
const SECONDS = {
  years: 365.25 * 86400,
  months: 30.4375 * 86400,
  weeks: 7 * 86400,
  days: 86400,
  hours: 3600,
  minutes: 60,
  seconds: 1,
};
export type Period = keyof typeof SECONDS;
const periods: Period[] = ['years', 'months', 'weeks', 'days', 'hours', 'minutes', 'seconds'];

/** The duration in one period, with its fraction. */
export const getDurationInPeriod = (duration: Duration, period: Period) =>
  periods.reduce((sum, name) => sum + (duration[name] ?? 0) * SECONDS[name], 0) / SECONDS[period];

export const getLongestDurationPeriod = (duration: Duration) => periods.find(name => duration[name]) ?? 'seconds';
