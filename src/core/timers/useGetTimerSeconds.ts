import { useCallback } from 'react';
import { useMultipleTimersContext } from './MultipleTimersContext';
import { getTimerSeconds } from './timer';

/** For a value that is needed at one moment only. */
export function useGetTimerSeconds({ timerId }: { timerId: string }) {
  const timer = useMultipleTimersContext().timersById[timerId];
  return useCallback(() => getTimerSeconds(timer), [timer]);
}
