import { useCallback } from 'react';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedRef } from '~/core/persistence/usePersistedRef';

/** To be called when the user puts something in My space, which the app then starts on. */
export function useMarkMySpaceFilled() {
  const { readOnlyRef: isFilled, setRefValue } = usePersistedRef(AsyncStorageKey.alreadyHadMySpaceFilled, false);

  return useCallback(() => {
    if (!isFilled.current) setRefValue(true).catch(() => {});
  }, [isFilled, setRefValue]);
}
