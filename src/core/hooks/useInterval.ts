import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

type Options = { intervalDurationMs: number; enabled: boolean; runInBackground: boolean };

/** Calls the latest callback again and again. */
export function useInterval(callback: () => void, { intervalDurationMs, enabled, runInBackground }: Options) {
  const latestCallback = useRef(callback);
  useEffect(() => {
    latestCallback.current = callback;
  });

  useEffect(() => {
    if (!enabled) return;
    const interval = setInterval(() => {
      if (runInBackground || AppState.currentState === 'active') latestCallback.current();
    }, intervalDurationMs);
    return () => clearInterval(interval);
  }, [intervalDurationMs, enabled, runInBackground]);
}
