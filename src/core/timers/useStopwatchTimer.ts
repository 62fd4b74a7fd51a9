/*
 * Creates and changes the stopwatch under one id through the shared setter. Its time is the sum of
 * earlier stretches plus, while it runs, the one since `startDate`: pausing folds the current
 * stretch into the sum, and resuming opens another.
 */
import { useCallback } from 'react';
import { reportMixedTimers } from './reportMixedTimers';
import type { StopwatchEnd } from './timer';
import { useBaseTimer } from './useBaseTimer';

type Options = { silent?: boolean; preventBackgroundKill?: boolean };
type Creation = { startDate: Date; autoStart?: boolean; persist?: boolean };

/** Counts the seconds that have passed. */
export function useStopwatchTimer(id?: string, { silent = false, preventBackgroundKill = true }: Options = {}) {
  const { timer, setTimer, cancel, pause } = useBaseTimer(id);

  const create = useCallback(
    ({ startDate, autoStart = true, persist = false }: Creation) => {
      if (!id) return;
      // Replaces whatever the id held before, whichever kind it was.
      setTimer(id, () => ({
        timerType: 'STOPWATCH',
        id,
        startDate,
        status: autoStart ? 'RUNNING' : 'PAUSED',
        previouslyAccumulatedTimeInSeconds: 0,
        silent,
        preventBackgroundKill,
        persist,
      }));
    },
    [id, setTimer, silent, preventBackgroundKill],
  );

  const resume = useCallback(() => {
    if (!id) return;
    setTimer(id, timer => {
      // The new start leaves the pause out of the count; earlier stretches are kept in
      // `previouslyAccumulatedTimeInSeconds`.
      if (timer?.timerType === 'STOPWATCH') return { ...timer, status: 'RUNNING', startDate: new Date() };
      if (timer) reportMixedTimers('resume stopwatch timer');
      return timer;
    });
  }, [id, setTimer]);

  /** Notes an end that is being saved, or that another press has taken back. */
  const setEnd = useCallback(
    (end: StopwatchEnd | undefined) => {
      // The status is untouched, so the stopwatch counts on while its end is saved, and undefined
      // clears the end.
      if (id) setTimer(id, timer => (timer?.timerType === 'STOPWATCH' ? { ...timer, end } : timer));
    },
    [id, setTimer],
  );

  const end = timer?.timerType === 'STOPWATCH' ? timer.end : undefined;
  return {
    __timer: timer,
    create,
    cancel,
    pause,
    resume,
    status: timer?.status,
    timerType: 'STOPWATCH' as const,
    end,
    setEnd,
  };
}
