/*
 * Checks how slices survive from one run of the app to the next, with the real settings reducer
 * and its migrations. Each call of `start` builds a new store over the same storage, so a later
 * run reads what an earlier one flushed. Failures are counted through the device event that a
 * failed restore emits.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import {
  localSettingsReducer,
  migrations,
  setThemeVariant,
  themeVariantSelector,
  useCustomHLSSelector,
} from '~/core/localSettings/localSettingsSlice';
import { resetUser } from '~/core/userActions';
import { deviceEvents } from '~/platform/deviceEvents';
import { storage } from '~/platform/storage';
import { getSliceStorageKey, persistSlices, withRestoredSlices } from './persistSlices';

const KEY = getSliceStorageKey('localSettings');

/** A run of the app, up to the end of its restore. */
async function start() {
  // Without this wrapper the reducer would not know the restore action, and stored values would
  // never reach the state.
  const store = configureStore({
    reducer: withRestoredSlices(combineReducers({ localSettings: localSettingsReducer })),
  });
  const persistor = persistSlices(store, { localSettings: { version: 1, migrations } });
  // Restores end asynchronously, so subscribing right after the call is early enough. Failed
  // restores also lead here.
  await new Promise<void>(resolve => persistor.subscribe(resolve));
  // Else it may write while the next test runs.
  await persistor.flush();
  return { store, persistor };
}

const onFailure = jest.fn();
// Registered once for all the tests, hence the clearing of its calls before each.
deviceEvents.addListener('REDUX_REHYDRATION_ERROR', onFailure);

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  onFailure.mockClear();
});
afterEach(() => jest.restoreAllMocks());

it('brings the state back in the next run, and its defaults after a logout', async () => {
  const first = await start();
  first.store.dispatch(setThemeVariant('dark-blue'));
  await first.persistor.flush();

  const second = await start();
  expect(themeVariantSelector(second.store.getState())).toBe('dark-blue');
  second.store.dispatch(resetUser());
  await second.persistor.flush();

  const third = await start();
  expect(themeVariantSelector(third.store.getState())).toBe('automatic');
  expect(onFailure).not.toHaveBeenCalled();
});

// `JSON.stringify` drops an undefined version, so the first case runs steps 0 and 1, the second
// only 1, the third none. Step 1 turns the stored true into false, as the platform here is not
// Android.
it.each([
  ['without a version', undefined, false],
  ['of the version before', 0, false],
  ['of the current version', 1, true],
])('runs the missing migrations on a state %s', async (_, version, useCustomHLS) => {
  await storage.setItem(KEY, JSON.stringify({ version, state: { themeVariant: 'dark', useCustomHLS: true } }));

  const { store } = await start();

  expect(useCustomHLSSelector(store.getState())).toBe(useCustomHLS);
  expect(themeVariantSelector(store.getState())).toBe('dark');
});

it('never overwrites a state that it could not read', async () => {
  const text = JSON.stringify({ version: 1, state: { themeVariant: 'dark' } });
  await storage.setItem(KEY, text);
  // Fails only the first read; the one in the last expectation reaches the storage again.
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce(new Error('The disk is busy'));

  const { store, persistor } = await start();
  store.dispatch(setThemeVariant('light'));
  // The changed slice is not written: after a failed read its key is missing from those that may
  // be.
  await persistor.flush();

  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(persistor.getState()).toEqual({ bootstrapped: true, hasFailed: true });
  expect(await storage.getItem(KEY)).toBe(text);
});

it('gives up a read after ten seconds, and leaves the state alone', async () => {
  // Must come before the start, so that the read's time limit runs on the fake clock.
  jest.useFakeTimers();
  const setItem = jest.spyOn(storage, 'setItem');
  jest.spyOn(storage, 'getItem').mockReturnValueOnce(new Promise(() => {}));

  // Not awaited yet: it cannot end before the clock has moved.
  const starting = start();
  await jest.advanceTimersByTimeAsync(10_000);
  const { store, persistor } = await starting;
  store.dispatch(setThemeVariant('light'));
  await persistor.flush();
  jest.useRealTimers();

  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(setItem).not.toHaveBeenCalled();
});

it('copies a text that makes no sense aside before starting afresh', async () => {
  // Cut off in the middle, so `JSON.parse` throws.
  await storage.setItem(KEY, '{"version":1,"state":{"themeV');

  const { persistor } = await start();
  await persistor.flush();

  expect(onFailure).toHaveBeenCalledTimes(1);
  // The copy's key ends in a time, so it is found by its beginning.
  const copies = (await storage.getAllKeys()).filter(key => key.startsWith(`${KEY}:unreadable`));
  expect(await storage.getItem(copies[0])).toBe('{"version":1,"state":{"themeV');
  // The defaults have replaced the broken text by now, so this run reads a valid state and the
  // count of failures stays at one.
  const { store } = await start();
  expect(themeVariantSelector(store.getState())).toBe('automatic');
  expect(onFailure).toHaveBeenCalledTimes(1);
});
