import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { getAndParseAsyncStorageItem, stringifyAndSetAsyncStorageItem } from '~/core/persistence/asyncStorageItem';
import { createQueue } from '~/platform/createQueue';
import { storage } from '~/platform/storage';
import type { ActivityForPeriodData } from './documents';

const KEY = AsyncStorageKey.myActivityForPeriodData;

const enqueue = createQueue();
let changeCount = 0;

/** Null when nothing is stored, or "null". */
const read = async () => (await getAndParseAsyncStorageItem<ActivityForPeriodData | null>(KEY, null)) ?? null;

/**
 * The last statistics of the signed-in user, kept on the device. Whoever reads or writes them does it here, one after
 * the other, so that no change is lost in another.
 */
export const myActivityCopy = {
  read: () => enqueue(read),
  write: (copy: ActivityForPeriodData) => enqueue(() => stringifyAndSetAsyncStorageItem(KEY, copy)),
  remove: () => enqueue(() => storage.removeItem(KEY)),
  /** Does nothing without a copy. */
  change(change: (copy: ActivityForPeriodData) => ActivityForPeriodData) {
    changeCount += 1;
    return enqueue(async () => {
      const copy = await read();
      if (copy) await stringifyAndSetAsyncStorageItem(KEY, change(copy));
    });
  },
  /** Tells whether anything was changed between two moments. */
  getChangeCount: () => changeCount,
};
