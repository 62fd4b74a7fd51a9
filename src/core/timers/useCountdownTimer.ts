/*
 * Builds and changes the countdown under one id, passing update functions to the shared setter so
 * that each starts from the newest timer. While it runs, `expiryDate` decides what is left; while
 * it is paused, `previouslyRemainingTimeInSeconds` does, and resuming turns those seconds into a
 * new date.
 */
import { addSeconds } from 'date-fns';
import { useCallback } from 'react';
import { getSecondsToDate } from '~/core/dates/timeValues';
import { reportMixedTimers } from './reportMixedTimers';
import { type Countdown, type ExpiryNotification, getTimerSeconds } from './timer';
import { useBaseTimer } from './useBaseTimer';

type Options = { silent?: boolean; preventBackgroundKill?: boolean; __deprecated_rerenderEveryInterval?: boolean };

type Creation = {
  expiryDate: Date;
  onExpire?: () => void;
  /** Shown by the system at the end, in the background too: `onExpire` need not show one. For `preventBackgroundKill` only. */
  expiryNotification?: ExpiryNotification;
  autoStart?: boolean;
  persist?: boolean;
};

/** Counts the seconds left until a date. */
export function useCountdownTimer(
  id: string,
  { silent = false, preventBackgroundKill = true, __deprecated_rerenderEveryInterval = false }: Options = {},
) {
  const { timer, setTimer, cancel, pause } = useBaseTimer(id);

  const build = useCallback(
    ({ expiryDate, onExpire, expiryNotification, autoStart = true, persist = false }: Creation): Countdown => {
      // Stored in both fields, so that a countdown created paused can be resumed with its full
      // length.
      const seconds = getSecondsToDate(expiryDate);
      return {
        timerType: 'COUNTDOWN',
        id,
        expiryDate,
        onExpire,
        expiryNotification,
        status: autoStart ? 'RUNNING' : 'PAUSED',
        remainingTimeInSeconds: seconds,
        previouslyRemainingTimeInSeconds: seconds,
        __deprecated_rerenderEveryInterval,
        silent,
        preventBackgroundKill,
        persist,
      };
    },
    [id, silent, preventBackgroundKill, __deprecated_rerenderEveryInterval],
  );

  const create = useCallback((creation: Creation) => setTimer(id, () => build(creation)), [id, setTimer, build]);

  const resume = useCallback(() => {
    setTimer(id, timer => {
      if (timer?.timerType === 'COUNTDOWN') {
        // The old date has gone stale during the pause: with 45 seconds left, the new end is 45
        // seconds from now.
        const expiryDate = addSeconds(new Date(), timer.previouslyRemainingTimeInSeconds);
        return { ...timer, status: 'RUNNING', expiryDate };
      }
      // A missing timer is no mix-up and goes unreported.
      if (timer) reportMixedTimers('resume countdown timer');
      return timer;
    });
  }, [id, setTimer]);

  /** One that isn't running gets the seconds too, and stays paused. */
  const addSecondsToTimer = useCallback(
    (seconds: number) => {
      setTimer(id, timer => {
        if (timer?.timerType !== 'COUNTDOWN') return timer;
        const autoStart = timer.status === 'RUNNING';
        // Only a running countdown has a current date to extend. With 45 seconds left on a paused
        // one, adding 5 gives a date 50 seconds from now, from which `build` derives 50.
        const end = autoStart ? timer.expiryDate : addSeconds(new Date(), getTimerSeconds(timer));
        // The callback, notification and `persist` carry over from the timer, but `silent` and the
        // other options come from this hook's.
        return build({ ...timer, expiryDate: addSeconds(end, seconds), autoStart });
      });
    },
    [id, setTimer, build],
  );

  const countdown = timer?.timerType === 'COUNTDOWN' ? timer : undefined;
  return {
    __timer: timer,
    create,
    cancel,
    pause,
    resume,
    addSecondsToTimer,
    onTimerExpire: countdown?.onExpire,
    status: timer?.status,
    remainingTimeInSeconds: __deprecated_rerenderEveryInterval ? countdown?.remainingTimeInSeconds : undefined,
    timerType: 'COUNTDOWN' as const,
  };
}
