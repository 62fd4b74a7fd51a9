/*
 * Binds the shared setter to one id and gives the stopwatch and countdown hooks their common
 * cancel and pause.
 */
import { useCallback } from 'react';
import { useMultipleTimersContext } from './MultipleTimersContext';
import { getTimerSeconds, type Timer } from './timer';

/**
 * Freezes the current seconds in the field from which a paused timer of that kind is read. Pausing
 * twice keeps them: 30 accumulated seconds stay 30.
 */
function pauseTimer(timer?: Timer): Timer | undefined {
  const seconds = getTimerSeconds(timer);
  if (timer?.timerType === 'STOPWATCH') {
    return { ...timer, status: 'PAUSED', previouslyAccumulatedTimeInSeconds: seconds };
  }
  return timer && { ...timer, status: 'PAUSED', previouslyRemainingTimeInSeconds: seconds };
}

/** What both kinds of timer can do. Without an id there is no timer, and nothing happens. */
export function useBaseTimer(id?: string) {
  const { timersById, setTimer } = useMultipleTimersContext();

  const cancel = useCallback(() => {
    if (id) setTimer(id, () => undefined);
  }, [id, setTimer]);

  const pause = useCallback(() => {
    if (id) setTimer(id, pauseTimer);
  }, [id, setTimer]);

  return { timersById, setTimer, timer: id ? timersById[id] : undefined, cancel, pause };
}
