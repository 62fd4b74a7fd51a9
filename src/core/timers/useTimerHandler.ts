/*
 * Keeps the timers twice: in state, which rerenders the app and triggers storing, and in a ref,
 * from which updates and ticks read. Changes to single timers go through `setTimer`, which writes
 * both and then adjusts the system's notification. An interval looks for countdowns whose date has
 * come.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { subscribeToAppState } from '~/core/hooks/useAppState';
import { useInterval } from '~/core/hooks/useInterval';
import { os } from '~/platform/os';
import { alarm } from './alarm';
import { updateExpiryNotification } from './expiryNotification';
import { getTimerSeconds, type SetTimer, type Timer, type TimersById } from './timer';
import { usePersistedTimers } from './usePersistedTimers';

const isRunningCountdown = (timer?: Timer) => timer?.timerType === 'COUNTDOWN' && timer.status === 'RUNNING';

/** The engine of all timers. Their seconds come from their dates; it ticks only to finish countdowns. */
export function useTimerHandler() {
  const [timersById, setTimersById] = useState<TimersById>({});
  // Ahead of the state until the next render, so that several updates in one event build on each
  // other.
  const latest = useRef(timersById);

  const setAll = useCallback((all: TimersById) => {
    latest.current = all;
    setTimersById(all);
  }, []);

  const setTimer = useCallback<SetTimer>(
    (id, update) => {
      const before = latest.current[id];
      const after = update(before);
      // Handing back the same object means no change: no render and no request to the system.
      if (after === before) return;
      // A removed timer leaves its id with undefined, which also keeps a stored one from returning
      // if restoring ends later.
      setAll({ ...latest.current, [id]: after });
      updateExpiryNotification(id, before, after);
    },
    [setAll],
  );

  // The user may come from allowing exact alarms: those that were set before stay inexact.
  useEffect(() => {
    if (os !== 'android') return;
    return subscribeToAppState(() => {
      if (AppState.currentState !== 'active') return;
      // With undefined as the timer before, the date of a running countdown counts as new and is
      // scheduled again.
      for (const [id, timer] of Object.entries(latest.current)) updateExpiryNotification(id, undefined, timer);
    });
  }, []);

  /** A ringing one falls silent. */
  const cancelCountdowns = useCallback(() => {
    for (const id of Object.keys(latest.current)) {
      setTimer(id, timer => (timer?.timerType === 'COUNTDOWN' ? undefined : timer));
    }
    alarm.stop();
  }, [setTimer]);

  // What has changed since the start is newer than what was stored.
  usePersistedTimers(timersById, stored => setAll({ ...stored, ...latest.current }));

  function serve(id: string) {
    const timer = latest.current[id];
    if (timer?.timerType !== 'COUNTDOWN' || timer.status !== 'RUNNING') return;

    if (timer.expiryDate <= new Date()) {
      // Marked before `onExpire` runs: the next tick skips it, and a timer that the callback
      // starts under this id is not overwritten.
      setTimer(id, () => ({ ...timer, status: 'FINISHED', remainingTimeInSeconds: 0 }));
      if (!timer.silent) alarm.ring();
      timer.onExpire?.();
      return;
    }

    const remainingTimeInSeconds = getTimerSeconds(timer);
    // Ticks come twice a second, but a new timer is made only when the number of seconds differs.
    if (timer.__deprecated_rerenderEveryInterval && remainingTimeInSeconds !== timer.remainingTimeInSeconds) {
      setTimer(id, () => ({ ...timer, remainingTimeInSeconds }));
    }
  }

  useInterval(() => Object.keys(latest.current).forEach(serve), {
    intervalDurationMs: 500,
    enabled: Object.values(timersById).some(isRunningCountdown),
    runInBackground: true,
  });

  return { timersById, setTimer, cancelCountdowns, alarm };
}
