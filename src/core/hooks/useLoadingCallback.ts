import { type DependencyList, useCallback, useRef, useState } from 'react';

/**
 * Runs an action unless its last run is still at work: a double press, or button and keyboard together, send once. Tells
 * while it runs. Without dependencies the callback is new at each render.
 */
export function useLoadingCallback<Arguments extends unknown[], Result>(
  action: (...args: Arguments) => Result | Promise<Result>,
  dependencies?: DependencyList,
) {
  const isRunning = useRef(false);
  const [isLoading, setIsLoading] = useState(false);

  async function run(...args: Arguments) {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsLoading(true);
    try {
      return await action(...args);
    } finally {
      isRunning.current = false;
      setIsLoading(false);
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them, as for useCallback
  const callback = useCallback(run, dependencies ?? [run]);
  return [callback, isLoading] as const;
}
