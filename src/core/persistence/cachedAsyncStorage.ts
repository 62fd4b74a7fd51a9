import { storage } from '~/platform/storage';

const MOST_ENTRIES = 500;

/** Texts and known absences, in the order of their last use. */
const cache = new Map<string, string | null>();

function remember(key: string, text: string | null) {
  cache.delete(key);
  cache.set(key, text);
  if (cache.size > MOST_ENTRIES) cache.delete([...cache.keys()][0]);
  return text;
}

/** Spares reads and writes of plain texts that are looked at often. Write such a key in no other way. */
export const cachedAsyncStorage = {
  async getItem(key: string) {
    const stored = cache.has(key) ? null : await storage.getItem(key);
    // A text set during the read is newer than what was read.
    return remember(key, cache.get(key) ?? stored);
  },

  async setItem(key: string, text: string) {
    if (cache.get(key) === text) return;
    remember(key, text);
    await storage.setItem(key, text);
  },

  async clear() {
    cache.clear();
    await storage.clear();
  },
};
