import { type RefObject, useEffect, useRef, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import type { AsyncStorageKey } from './AsyncStorageKey';
import { getAndParseAsyncStorageItem } from './asyncStorageItem';

/** Counts the changes of a hook's value: one record for each key, so that a late read can tell that it is outdated. */
export type Changes = { count: number };

type FirstRead<Value> = {
  key: AsyncStorageKey;
  initialValue: Value;
  changes: RefObject<Changes>;
  apply: (value: Value) => Promise<void>;
  failureContext: string;
};

/**
 * Reads the stored value on mount and for each new key, and hands it to `apply`, unless the value was changed
 * meanwhile. Tells whether the read is still going on.
 */
export function useFirstRead<Value>({ key, changes, failureContext, ...given }: FirstRead<Value>) {
  const [isLoading, setIsLoading] = useState(true);
  const latest = useRef(given);
  latest.current = given;

  useEffect(() => {
    const changesOfKey = changes.current;
    const isOutdated = () => changes.current !== changesOfKey;

    async function read() {
      try {
        const value = await getAndParseAsyncStorageItem(key, latest.current.initialValue);
        if (!isOutdated() && changesOfKey.count === 0) await latest.current.apply(value);
      } catch (error) {
        errorReporting.recordError(error, { context: failureContext });
      }
      if (!isOutdated()) setIsLoading(false);
    }

    void read();
    return () => {
      changes.current = { count: 0 };
    };
  }, [key, changes, failureContext]);

  return isLoading;
}
