import type { Page } from 'playwright-core';

type Values = Record<string, string>;

/** Every value that the app keeps on the device. */
export const readStorage = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<Values>((resolve, reject) => {
        const opening = indexedDB.open('halvora');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const store = opening.result.transaction('values').objectStore('values');
          const [keys, values] = [store.getAllKeys(), store.getAll()];
          values.onsuccess = () => {
            opening.result.close();
            resolve(Object.fromEntries(keys.result.map((key, index) => [String(key), values.result[index]])));
          };
        };
      }),
  );

export const writeStorage = (page: Page, values: Values) =>
  page.evaluate(
    written =>
      new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('halvora');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const transaction = opening.result.transaction('values', 'readwrite');
          const store = transaction.objectStore('values');
          // No destructuring: what Babel makes of it doesn't exist in the page.
          Object.keys(written).forEach(key => void store.put(written[key], key));
          transaction.oncomplete = () => {
            opening.result.close();
            resolve();
          };
        };
      }),
    values,
  );

/** The app writes its cache a moment after an answer, the list of its parts last: waits until a text of it is kept. */
export async function waitUntilStored(page: Page, text: string) {
  const isCached = async () => {
    const values = await readStorage(page);
    const parts = Object.entries(JSON.parse(values.graphqlCache ?? '{}'));
    return parts.some(([part, place]) => values[`graphqlCache/${part}/${place}`]?.includes(text));
  };
  while (!(await isCached())) await page.waitForTimeout(100);
}
