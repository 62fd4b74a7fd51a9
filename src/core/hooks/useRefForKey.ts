import { equal } from '@wry/equality';
import { useCallback, useRef } from 'react';

/** A ref whose value belongs to the key, as the state of `useStateForKey` does. */
export function useRefForKey<Key, Value>(key: Key, initialValue: Value) {
  const latestKey = useRef(key);
  const ref = useRef(initialValue);
  if (!equal(latestKey.current, key)) ref.current = initialValue;
  latestKey.current = key;

  const setValue = useCallback((changedKey: Key, value: Value) => {
    if (equal(latestKey.current, changedKey)) ref.current = value;
  }, []);

  return [ref, setValue] as const;
}
