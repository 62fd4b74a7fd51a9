import { type DependencyList, useCallback, useState } from 'react';

/** Tells while the action runs. It doesn't keep a second call from starting. Without dependencies it is new at each render. */
export function useLoadingCallback<Arguments extends unknown[], Result>(
  action: (...args: Arguments) => Result | Promise<Result>,
  dependencies?: DependencyList,
) {
  const [isLoading, setIsLoading] = useState(false);

  async function run(...args: Arguments) {
    setIsLoading(true);
    try {
      return await action(...args);
    } finally {
      setIsLoading(false);
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them, as for useCallback
  const callback = useCallback(run, dependencies ?? [run]);
  return [callback, isLoading] as const;
}
