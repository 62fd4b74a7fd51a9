/*
 * Holds a value in React state and mirrors it to storage. The first read, the setter and reload
 * all end in show; the shared change record decides which of them may still do so when they
 * overlap.
 */
import { type SetStateAction, useCallback, useEffect, useRef, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import type { AsyncStorageKey } from './AsyncStorageKey';
import { getAndParseAsyncStorageItem, stringifyAndSetAsyncStorageItem } from './asyncStorageItem';
import { useFirstRead } from './useFirstRead';

/** A state kept on the device. Components that use the same key see each other's changes after `reload` only. */
export function usePersistedState<Value>(key: AsyncStorageKey, initialValue: Value) {
  const [value, setValue] = useState(initialValue);
  // Updated at once, unlike the state, so two updater functions called before the next render
  // build on each other.
  const latestValue = useRef(initialValue);
  const latestInitialValue = useRef(initialValue);
  latestInitialValue.current = initialValue;
  const changes = useRef({ count: 0 });
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const show = useCallback((shown: Value) => {
    latestValue.current = shown;
    // Wrapped, because React would call a bare function value as an updater.
    setValue(() => shown);
  }, []);

  /** Waits for the write only when the component has gone. */
  const setPersistedValue = useCallback(
    async (update: SetStateAction<Value>) => {
      changes.current.count += 1;
      show(update instanceof Function ? update(latestValue.current) : update);
      const write = stringifyAndSetAsyncStorageItem(key, latestValue.current);
      // While mounted, the caller goes on without the write and a failure goes to recordSilently;
      // after unmounting, the caller gets the write itself, with its failure.
      if (!isMounted.current) return write;
      write.catch(recordSilently('Writing persisted state'));
    },
    [key, show],
  );

  const reload = useCallback(async () => {
    // Counts as a change too, so a first read or an earlier reload that ends later is dropped.
    changes.current.count += 1;
    const changesOfKey = changes.current;
    const { count } = changesOfKey;
    const stored = await getAndParseAsyncStorageItem(key, latestInitialValue.current);
    if (changes.current === changesOfKey && changesOfKey.count === count) show(stored);
  }, [key, show]);

  const isPersistedValueLoading = useFirstRead({
    key,
    initialValue,
    changes,
    apply: setPersistedValue,
    failureContext: 'Getting initial value of persisted state',
  });

  return [value, setPersistedValue, { isPersistedValueLoading, reload }] as const;
}
