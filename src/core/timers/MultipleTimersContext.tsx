import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { SetTimer, TimersById } from './timer';
import { useTimerHandler } from './useTimerHandler';

type MultipleTimers = {
  timersById: TimersById;
  setTimer: SetTimer;
  cancelAll: () => void;
  alarm: { stop: () => void };
};

const MultipleTimersContext = createContext<MultipleTimers | undefined>(undefined);

/** Holds the timers of all screens, so that they run on when their screen is left. */
export function MultipleTimersContextProvider({ children }: { children: ReactNode }) {
  const { timersById, setTimer, cancelAll, alarm } = useTimerHandler();
  const value = useMemo(() => ({ timersById, setTimer, cancelAll, alarm }), [timersById, setTimer, cancelAll, alarm]);
  return <MultipleTimersContext.Provider value={value}>{children}</MultipleTimersContext.Provider>;
}

export function useMultipleTimersContext() {
  const context = useContext(MultipleTimersContext);
  if (!context) throw new Error('MultipleTimersContextProvider not provided');
  return context;
}
