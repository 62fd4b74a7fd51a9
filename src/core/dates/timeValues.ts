import { differenceInSeconds } from 'date-fns';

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
