import { useEffect, useState } from 'react';

const REACTION_MS = 400;

/** The last value that has stayed the same for so long. */
export function useValueAtRest<Value>(value: Value, restMs: number) {
  const [valueAtRest, setValueAtRest] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setValueAtRest(value), restMs);
    return () => clearTimeout(timer);
  }, [value, restMs]);
  return valueAtRest;
}

/** While this is true, a touch was still meant for what the screen showed before. */
export const useHasJustChanged = (value: unknown) => useValueAtRest(value, REACTION_MS) !== value;
