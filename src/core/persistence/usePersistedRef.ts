/*
 * Keeps a value in a ref and writes each change to storage. The first read goes through the same
 * setter, so a default gets stored too.
 */
import { useCallback, useRef } from 'react';
import type { AsyncStorageKey } from './AsyncStorageKey';
import { stringifyAndSetAsyncStorageItem } from './asyncStorageItem';
import { useFirstRead } from './useFirstRead';

/** A value kept on the device, for code that isn't drawn again when it changes. */
export function usePersistedRef<Value>(key: AsyncStorageKey, initialValue: Value) {
  const ref = useRef(initialValue);
  const changes = useRef({ count: 0 });

  const setRefValue = useCallback(
    async (value: Value) => {
      // Counted before anything is awaited, so that a first read still under way finds a count
      // above 0 and drops its result.
      changes.current.count += 1;
      ref.current = value;
      await stringifyAndSetAsyncStorageItem(key, value);
    },
    [key],
  );

  const isPersistedValueLoading = useFirstRead({
    key,
    initialValue,
    changes,
    apply: setRefValue,
    failureContext: 'Getting initial value of persisted ref',
  });

  const readOnlyRef: { readonly current: Value } = ref;
  return { readOnlyRef, setRefValue, isPersistedValueLoading };
}
