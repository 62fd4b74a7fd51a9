import { useCallback, useState } from 'react';

const MIN_SERVINGS = 1;
const MAX_SERVINGS = 99;

/** Counts servings from `initialServings`, or else from the default. Later changes of either don't move the count. */
export function useServingsSetting(defaultServings: number, initialServings?: number) {
  const [servingsNumber, setServingsNumber] = useState(initialServings || defaultServings);

  const onIncrease = useCallback(() => setServingsNumber(count => (count === MAX_SERVINGS ? count : count + 1)), []);
  const onDecrease = useCallback(() => setServingsNumber(count => (count === MIN_SERVINGS ? count : count - 1)), []);
  const resetServingsNumber = useCallback(() => setServingsNumber(defaultServings), [defaultServings]);

  return {
    servingsNumber,
    onIncrease,
    onDecrease,
    isIncreaseButtonEnabled: servingsNumber !== MAX_SERVINGS,
    isDecreaseButtonEnabled: servingsNumber !== MIN_SERVINGS,
    resetServingsNumber,
  };
}
