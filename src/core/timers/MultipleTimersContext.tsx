/*
 * Runs `useTimerHandler` once for the tree below the provider; the hooks for single timers reach
 * its state and setter through this context.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { SetTimer, TimersById } from './timer';
import { useTimerHandler } from './useTimerHandler';

type MultipleTimers = {
  timersById: TimersById;
  setTimer: SetTimer;
  cancelCountdowns: () => void;
  alarm: { stop: () => void };
};

const MultipleTimersContext = createContext<MultipleTimers | undefined>(undefined);

/** Holds the timers of all screens, so that they run on when their screen is left. */
export function MultipleTimersContextProvider({ children }: { children: ReactNode }) {
  const { timersById, setTimer, cancelCountdowns, alarm } = useTimerHandler();
  // A new object on each render of the provider would rerender the consumers even when no timer
  // has changed.
  const value = useMemo(
    () => ({ timersById, setTimer, cancelCountdowns, alarm }),
    [timersById, setTimer, cancelCountdowns, alarm],
  );
  return <MultipleTimersContext.Provider value={value}>{children}</MultipleTimersContext.Provider>;
}

export function useMultipleTimersContext() {
  const context = useContext(MultipleTimersContext);
  // The context starts as undefined, so a hook used outside the provider fails here at once.
  if (!context) throw new Error('MultipleTimersContextProvider not provided');
  return context;
}
