import type { NormalizedCacheObject, StoreObject } from '@apollo/client/cache';
import { AppState } from 'react-native';
import { recordSilently } from '~/core/errors/recordSilently';
import { storage } from '~/platform/storage';
import type { ObservedCache } from './observedCache';

const MANIFEST_KEY = 'graphqlCache';
/** There while the copy lacks a change. */
const BEHIND_KEY = `${MANIFEST_KEY}/isBehind`;
const PART_COUNT = 64;
const SAVE_DELAY_IN_MS = 1000;
const SLICE_SIZE = 1000;

/** Which of its two places each part of the stored copy is in. */
type Manifest = Record<string, 'a' | 'b'>;

const keyOf = (part: string, place: string) => `${MANIFEST_KEY}/${part}/${place}`;
const keysOf = (manifest: Manifest) => Object.entries(manifest).map(([part, place]) => keyOf(part, place));

/** The headers that open private photos stay in memory. */
function withoutSecrets(entity: StoreObject | undefined) {
  if (!entity || !('encryptedAssetsHeaders' in entity)) return entity;
  const { encryptedAssetsHeaders: _, ...kept } = entity;
  return kept;
}

/** Ids differ most at their end. */
function partOf(id: string) {
  let sum = 0;
  for (let index = Math.max(0, id.length - 4); index < id.length; index++) sum = sum * 31 + id.charCodeAt(index);
  return String(sum % PART_COUNT);
}

/**
 * Keeps a copy of the cache on the device.
 *
 * The copy can grow to several megabytes, so it lies in parts, and only parts that have changed are written, one after
 * the other with the app running in between. A part is written beside its last version, and the manifest that tells
 * which versions belong together comes last: whenever the app ends, one whole copy remains. When that lacked something,
 * the next start takes it as doubtful.
 */
export function createCachePersistence(cache: ObservedCache) {
  let manifest: Manifest = {};
  let saved: NormalizedCacheObject = {};
  let lastSave = Promise.resolve();
  let isSaveWaiting = false;
  let isBehind = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isAway = false;
  let endPause = () => {};

  /** Lets the app draw its next frame. In the background it draws none, and Android stops all timers. */
  const pause = () =>
    new Promise<void>(resolve => {
      if (isAway) return resolve();
      endPause = resolve;
      setTimeout(resolve);
    });

  async function visitInSlices(ids: string[], visit: (id: string) => void) {
    for (let start = 0; start < ids.length; start += SLICE_SIZE) {
      ids.slice(start, start + SLICE_SIZE).forEach(visit);
      await pause();
    }
  }

  /** The parts that differ from the stored copy, with all their entities. */
  async function findChangedParts(current: NormalizedCacheObject) {
    const ids = Object.keys(current);
    const changed = new Map<string, NormalizedCacheObject>();
    // The cache never changes an entity in place: the same object has the same content.
    await visitInSlices(ids, id => current[id] !== saved[id] && changed.set(partOf(id), {}));
    await visitInSlices(Object.keys(saved), id => !(id in current) && changed.set(partOf(id), {}));
    if (changed.size === 0) return changed;
    await visitInSlices(ids, id => {
      const entities = changed.get(partOf(id));
      if (entities) entities[id] = withoutSecrets(current[id]);
    });
    return changed;
  }

  async function write() {
    isSaveWaiting = false;
    isBehind = false;
    await writeChanges();
    if (!isBehind) await storage.removeItem(BEHIND_KEY);
  }

  async function writeChanges() {
    // With presses that have no answer yet: when the app ends now, the next start shows and sends them.
    const current = cache.extract(true);
    // Which entities are kept without being referenced matters to this run only.
    delete current.__META;
    const changed = await findChangedParts(current);
    if (changed.size === 0) return;

    const next = { ...manifest };
    for (const [part, entities] of changed) {
      delete next[part];
      if (Object.keys(entities).length === 0) continue;
      const place = manifest[part] === 'a' ? 'b' : 'a';
      await storage.setItem(keyOf(part, place), JSON.stringify(entities));
      next[part] = place;
    }
    await storage.setItem(MANIFEST_KEY, JSON.stringify(next));

    const currentKeys = new Set(keysOf(next));
    const replacedKeys = keysOf(manifest).filter(key => !currentKeys.has(key));
    manifest = next;
    saved = current;
    await storage.multiRemove(replacedKeys);
  }

  /** Ends when the copy is up to date. A failure is recorded, and the next save tries again. */
  function save() {
    clearTimeout(timer);
    if (!isSaveWaiting) lastSave = lastSave.then(write).catch(recordSilently('Saving Apollo cache'));
    isSaveWaiting = true;
    return lastSave;
  }

  function follow() {
    cache.onChange(() => {
      if (!isBehind) storage.setItem(BEHIND_KEY, 'true').catch(recordSilently('Marking the stored cache'));
      isBehind = true;
      if (isAway) return void save();
      clearTimeout(timer);
      timer = setTimeout(save, SAVE_DELAY_IN_MS);
    });
    AppState.addEventListener('change', state => {
      isAway = state !== 'active';
      if (!isAway) return;
      endPause();
      void save();
    });
  }

  async function readCopy() {
    const stored: Manifest = JSON.parse((await storage.getItem(MANIFEST_KEY)) ?? '{}');
    const parts = await Promise.all(
      keysOf(stored).map(async (key): Promise<NormalizedCacheObject> => {
        const text = await storage.getItem(key);
        if (text === null) throw new Error(`A part of the stored cache is missing: ${key}`);
        return JSON.parse(text);
      }),
    );
    cache.restore(Object.assign({}, ...parts));
    manifest = stored;
    saved = cache.extract();
    if (await storage.getItem(BEHIND_KEY)) cache.doubt();
  }

  return {
    save,
    /** Fills the cache with the stored copy, which from then on follows the cache, whether or not it could be read. */
    restore: () => readCopy().finally(follow),
  };
}
