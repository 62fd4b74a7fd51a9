import { useCallback, useEffect, useState } from 'react';
import { useInterval } from '~/core/hooks/useInterval';
import { useMultipleTimersContext } from './MultipleTimersContext';
import { getTimerSeconds } from './timer';

/** The seconds to show, always up to date. The last number stays when the timer goes. */
export function useTimerSeconds({ timerId }: { timerId: string }) {
  const timer = useMultipleTimersContext().timersById[timerId];
  const [seconds, setSeconds] = useState<number>();

  const refresh = useCallback(() => {
    if (timer) setSeconds(getTimerSeconds(timer));
  }, [timer]);

  useEffect(refresh, [refresh]);
  useInterval(refresh, { intervalDurationMs: 500, enabled: timer?.status === 'RUNNING', runInBackground: false });

  return seconds;
}
