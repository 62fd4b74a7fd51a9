import { storage } from '~/platform/storage';
import type { AsyncStorageKey } from './AsyncStorageKey';

/** JSON has no word for an absent value. */
const ABSENT = 'undefined';

export function stringifyAndSetAsyncStorageItem(key: AsyncStorageKey, value: unknown) {
  return storage.setItem(key, JSON.stringify(value) ?? ABSENT);
}

/** Gives `defaultValue` when nothing is stored under the key. */
export async function getAndParseAsyncStorageItem<Value>(key: AsyncStorageKey, defaultValue: Value): Promise<Value> {
  const text = await storage.getItem(key);
  return text === null ? defaultValue : parse(text);
}

function parse(text: string) {
  if (text === ABSENT) return undefined;
  return text === '' ? text : JSON.parse(text);
}
