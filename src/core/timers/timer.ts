import { getSecondsFromDate, getSecondsToDate } from '~/core/dates/timeValues';
import type { LocalNotification } from '~/platform/localNotifications/types';

type BaseTimer = {
  id: string;
  /** Finishes without the alarm. */
  silent: boolean;
  /** Its end is told in time although the app is in the background. */
  preventBackgroundKill: boolean;
  /** Survives a restart of the app. */
  persist: boolean;
};

export type Stopwatch = BaseTimer & {
  timerType: 'STOPWATCH';
  status: 'RUNNING' | 'PAUSED';
  /** Of the current stretch. */
  startDate: Date;
  previouslyAccumulatedTimeInSeconds: number;
  end?: StopwatchEnd;
};

/** What was measured when the user ended what is timed. The stopwatch runs on until that end is accepted. */
export type StopwatchEnd = {
  seconds: number;
  /** The user has been told that it could not be saved. */
  hasFailed?: boolean;
};

export type Countdown = BaseTimer & {
  timerType: 'COUNTDOWN';
  status: 'RUNNING' | 'PAUSED' | 'FINISHED';
  /** Out of date while it is paused. */
  expiryDate: Date;
  onExpire?: () => void;
  expiryNotification?: ExpiryNotification;
  remainingTimeInSeconds: number;
  previouslyRemainingTimeInSeconds: number;
  /** Keeps `remainingTimeInSeconds` up to date. */
  __deprecated_rerenderEveryInterval: boolean;
};

/** Takes the timer's id. */
export type ExpiryNotification = Omit<LocalNotification, 'id'>;

/** A plain value: a change makes a new one. */
export type Timer = Stopwatch | Countdown;

/** An id without a timer may be left with nothing. */
export type TimersById = { readonly [id: string]: Timer | undefined };

/** Gives the new timer from the current one. Nothing removes it. */
export type SetTimer = (id: string, update: (timer: Timer | undefined) => Timer | undefined) => void;

/** The seconds left of a countdown, the seconds passed of a stopwatch. */
export function getTimerSeconds(timer?: Timer) {
  if (!timer) return 0;
  if (timer.timerType === 'STOPWATCH') {
    const current = timer.status === 'RUNNING' ? getSecondsFromDate(timer.startDate) : 0;
    return timer.previouslyAccumulatedTimeInSeconds + current;
  }
  switch (timer.status) {
    case 'FINISHED':
      return 0;
    case 'PAUSED':
      return timer.previouslyRemainingTimeInSeconds;
    case 'RUNNING':
      return getSecondsToDate(timer.expiryDate);
  }
}
