import { useMemo } from 'react';

type DebounceOptions = {
  /** Run at the first call. */
  leading?: boolean;
  /** Run once the calls have stopped, with the last one's arguments. */
  trailing?: boolean;
};

export function debounce<Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  wait: number,
  { leading = false, trailing = true }: DebounceOptions = {},
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pending: Arguments | undefined;

  function debounced(...args: Arguments) {
    const isFirst = timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(() => {
      const last = pending;
      debounced.cancel();
      if (last) callback(...last);
    }, wait);

    if (isFirst && leading) callback(...args);
    else if (trailing) pending = args;
  }

  debounced.cancel = () => {
    clearTimeout(timer);
    timer = undefined;
    pending = undefined;
  };

  return debounced;
}

/** The same function as long as nothing given changes. A call held by an older one still runs. */
export function useDebounce<Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  wait: number,
  { leading, trailing }: DebounceOptions = {},
) {
  return useMemo(() => debounce(callback, wait, { leading, trailing }), [callback, wait, leading, trailing]);
}
