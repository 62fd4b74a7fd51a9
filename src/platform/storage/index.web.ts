import type { Storage } from './types';

const STORE = 'values';

const tabs = new BroadcastChannel('halvora');

let opened: Promise<IDBDatabase> | undefined;

function open() {
  opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('halvora', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => {
      opened = undefined;
      reject(request.error);
    };
  });
  return opened;
}

/** Runs one transaction and gives the result of its last request, once everything is written. */
async function run<T>(mode: IDBTransactionMode, use: (store: IDBObjectStore) => IDBRequest<T>) {
  const database = await open();
  return new Promise<T>((resolve, reject) => {
    const transaction = database.transaction(STORE, mode);
    const request = use(transaction.objectStore(STORE));
    // Written at once: a change made just before a reload is kept.
    transaction.commit();
    transaction.oncomplete = () => resolve(request.result);
    transaction.onerror = () => reject(transaction.error);
    transaction.onabort = () => reject(transaction.error);
  });
}

export const storage: Storage = {
  getItem: async key => ((await run('readonly', store => store.get(key))) as string | undefined) ?? null,
  setItem: async (key, value) => {
    await run('readwrite', store => store.put(value, key));
    tabs.postMessage(key);
  },
  removeItem: async key => {
    await run('readwrite', store => store.delete(key));
  },
  multiRemove: async keys => {
    if (keys.length === 0) return;
    await run('readwrite', store => keys.map(key => store.delete(key)).at(-1) as IDBRequest<undefined>);
  },
  getAllKeys: async () => (await run('readonly', store => store.getAllKeys())).map(String),
  clear: async () => {
    await run('readwrite', store => store.clear());
  },
  // Browsers have no locks on pages that come over plain http from another machine.
  alone: task => navigator.locks?.request('halvora', task) ?? task(),
  onChangeElsewhere: listener => tabs.addEventListener('message', ({ data }) => listener(data)),
};
