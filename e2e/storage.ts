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
          for (const [key, value] of Object.entries(written)) transaction.objectStore('values').put(value, key);
          transaction.oncomplete = () => {
            opening.result.close();
            resolve();
          };
        };
      }),
    values,
  );

/** The app writes its cache a moment after an answer: waits until a text of that answer is kept. */
export async function waitUntilStored(page: Page, text: string) {
  while (!Object.values(await readStorage(page)).some(value => value.includes(text))) {
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}
