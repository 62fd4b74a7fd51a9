import { addDays, startOfDay } from 'date-fns';

/** Whole seconds that were spent from a moment on. */
export type SpentTime = { date: Date; seconds: number };

/** The same time, each part of it on the day here on which it was spent. */
export function divideByDay({ date, seconds }: SpentTime): SpentTime[] {
  const midnight = addDays(startOfDay(date), 1);
  const left = Math.round((midnight.getTime() - date.getTime()) / 1000);
  if (seconds <= left) return [{ date, seconds }];
  const rest = divideByDay({ date: midnight, seconds: seconds - left });
  return left > 0 ? [{ date, seconds: left }, ...rest] : rest;
}
