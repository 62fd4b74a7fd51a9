import { equal } from '@wry/equality';
import { type SetStateAction, useCallback, useState } from 'react';

/** A state that belongs to the key, compared by value: another key starts afresh, and a late change for an old one is ignored. */
export function useStateForKey<Key, Value>(key: Key, initialValue: Value) {
  const [stored, setStored] = useState({ key, value: initialValue });
  const isCurrent = equal(stored.key, key);
  if (!isCurrent) setStored({ key, value: initialValue });

  const setValue = useCallback((changedKey: Key, update: SetStateAction<Value>) => {
    setStored(latest => {
      if (!equal(latest.key, changedKey)) return latest;
      return { key: latest.key, value: update instanceof Function ? update(latest.value) : update };
    });
  }, []);

  return [isCurrent ? stored.value : initialValue, setValue] as const;
}
