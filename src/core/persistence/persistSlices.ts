import { createAction, type Reducer, type Store } from '@reduxjs/toolkit';
import { AppState } from 'react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { recordSilently } from '~/core/errors/recordSilently';
import { withTimeout } from '~/core/utils/promises';
import { createListeners } from '~/platform/createListeners';
import { deviceEvents } from '~/platform/deviceEvents';
import { storage } from '~/platform/storage';

/** By the version that each leads to. (A method type, so that a migration can name the older shape it takes.) */
export type Migrations = { [version: number]: { migrate(stored: object): object }['migrate'] };

type PersistedSlice = { version?: number; migrations?: Migrations };

const NO_VERSION = -1;
const LONGEST_READ = 10_000;
/** Changes within this time are written together. */
const WRITE_DELAY = 100;

export const getSliceStorageKey = (sliceKey: string) => `slice:${sliceKey}`;

const restore = createAction<object>('RESTORE_SLICES');

/** Lets the persistence layer put stored slices into the state. */
export function withRestoredSlices<State extends object>(reducer: Reducer<State>): Reducer<State> {
  return (state, action) => (state && restore.match(action) ? { ...state, ...action.payload } : reducer(state, action));
}

/** The stored text as a slice of today's version. */
function decodeSlice(text: string, { version = NO_VERSION, migrations = {} }: PersistedSlice) {
  const stored: { version?: number; state?: object } = JSON.parse(text);
  if (!(stored.state instanceof Object)) throw new Error('The stored slice has no state');
  const storedVersion = stored.version ?? NO_VERSION;
  const missing = Object.keys(migrations)
    .map(Number)
    .filter(step => step > storedVersion && step <= version)
    .sort((a, b) => a - b);
  return {
    state: missing.reduce((state, step) => migrations[step](state), stored.state),
    isMigrated: missing.length > 0,
  };
}

const runs = new WeakMap<object, { flush: () => Promise<void>; readAgain: (key: string) => Promise<void> }>();

/** Ends when the store's slices are stored as they are now. For what must be on the device before something is done. */
export const storeSlicesNow = (store: object) => runs.get(store)?.flush();

/** Ends when the slice is as it is stored: what another tab has written may still be on its way here. */
export const readSliceNow = (store: object, key: string) => runs.get(store)?.readAgain(key);

/**
 * Restores the given slices of the store, then writes each back whenever it changes. What could not be read is left
 * alone for the whole run; a text that makes no sense is first copied aside, then replaced. What another tab of the
 * browser writes shows in this one too, which would else write over it.
 */
export function persistSlices<State extends Record<string, object>>(
  store: Store<State>,
  slices: { [Key in keyof State]?: PersistedSlice },
) {
  let bootstrapped = false;
  let hasFailed = false;
  const listeners = createListeners<void>();
  /** The slices that may be written, each with its state as stored. */
  const storedStates = new Map<string, object | undefined>();

  async function restoreSlice(key: string, slice: PersistedSlice) {
    const storageKey = getSliceStorageKey(key);
    const text = await withTimeout(storage.getItem(storageKey), LONGEST_READ, `Reading "${storageKey}" took too long`);
    if (text === null) {
      storedStates.set(key, store.getState()[key]);
      return;
    }
    let decoded: ReturnType<typeof decodeSlice>;
    try {
      decoded = decodeSlice(text, slice);
    } catch (error) {
      await storage.setItem(`${storageKey}:unreadable:${Date.now()}`, text);
      storedStates.set(key, undefined);
      throw error;
    }
    store.dispatch(restore({ [key]: { ...store.getState()[key], ...decoded.state } }));
    storedStates.set(key, decoded.isMigrated ? undefined : store.getState()[key]);
  }

  async function writeChanges() {
    const state = store.getState();
    for (const [key, storedState] of storedStates) {
      if (state[key] === storedState) continue;
      try {
        await storage.setItem(
          getSliceStorageKey(key),
          JSON.stringify({ version: slices[key]?.version, state: state[key] }),
        );
        storedStates.set(key, state[key]);
      } catch (error) {
        errorReporting.recordError(error, { context: 'Persisting redux' });
      }
    }
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastWrite = Promise.resolve();

  /** Writes what has changed now. */
  function flush() {
    clearTimeout(timer);
    timer = undefined;
    lastWrite = lastWrite.then(writeChanges);
    return lastWrite;
  }

  runs.set(store, {
    flush,
    async readAgain(key) {
      // What could not be written exists here alone.
      const isWritten = storedStates.get(key) === store.getState()[key];
      if (storage.onChangeElsewhere && isWritten) await restoreSlice(key, slices[key] ?? {});
    },
  });

  function scheduleWrite() {
    timer ??= setTimeout(flush, WRITE_DELAY);
  }

  const restores = Object.entries(slices).map(([key, slice = {}]) => {
    storage.onChangeElsewhere?.(written => {
      if (written === getSliceStorageKey(key)) restoreSlice(key, slice).catch(recordSilently('Reading another tab'));
    });
    return restoreSlice(key, slice).catch(error => {
      hasFailed = true;
      errorReporting.recordError(error, { context: 'Rehydrating redux' });
      deviceEvents.emit('REDUX_REHYDRATION_ERROR');
    });
  });
  void Promise.all(restores).then(() => {
    bootstrapped = true;
    listeners.emit();
    store.subscribe(scheduleWrite);
    scheduleWrite();
  });
  AppState.addEventListener('change', state => {
    if (state !== 'active') void flush();
  });

  return {
    getState: () => ({ bootstrapped, hasFailed }),
    /** Calls back once every slice has ended its restore. Gives the function that removes the listener. */
    subscribe: listeners.add,
    flush,
  };
}
