/*
 * Runs both persisted hooks against the storage module and checks the value they show as well as
 * the text left behind in storage. The table covers what a first read makes of different stored
 * texts. The two later tests hold reads back with holdReads, so that a change or a new key can get
 * in between the start of a read and its end.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { storage } from '~/platform/storage';
import type { AsyncStorageKey } from './AsyncStorageKey';
import { usePersistedRef } from './usePersistedRef';
import { usePersistedState } from './usePersistedState';

const KEY = 'preferredVideoQuality';

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it.each([
  ['nothing', null, 'default', '"default"'],
  ['a value', '{"a":1}', { a: 1 }, '{"a":1}'],
  ['an absent value', 'undefined', undefined, 'undefined'],
  ['an empty text', '', '', '""'],
  ['a text that is no JSON', '{"a', 'default', '{"a'],
])('reads %s', async (_, stored, value, storedAfterwards) => {
  // The null row writes nothing beforehand, so it needs the key to be without a value at this
  // point.
  if (stored !== null) await storage.setItem(KEY, stored);

  const { result } = renderHook(() => usePersistedState<unknown>(KEY, 'default'));
  await waitFor(() => expect(result.current[2].isPersistedValueLoading).toBe(false));

  expect(result.current[0]).toEqual(value);
  // What was read is written back through the setter, so the empty text comes out as "". The
  // broken text stays as it was, because a failed read never reaches the setter.
  expect(await storage.getItem(KEY)).toBe(storedAfterwards);
});

/** Reads end when the test says so. */
function holdReads() {
  const ends: (() => void)[] = [];
  // Taken before the spy is in place; otherwise the mock would call itself.
  const { getItem } = storage;
  jest.spyOn(storage, 'getItem').mockImplementation(async key => {
    // The text is fetched before the wait, so a held read delivers what was stored when it began.
    const text = await getItem(key);
    await new Promise<void>(resolve => ends.push(resolve));
    return text;
  });
  return { endRead: (index: number) => act(async () => ends[index]()), ends };
}

it('keeps a value that was set while the stored one was being read', async () => {
  await storage.setItem(KEY, '"stored"');
  const { endRead, ends } = holdReads();
  const state = renderHook(() => usePersistedState(KEY, 'default'));
  const ref = renderHook(() => usePersistedRef(KEY, 'default'));
  // Both reads must have picked up "stored" before the values are set, or there would be no
  // conflict to test.
  await waitFor(() => expect(ends).toHaveLength(2));

  await act(async () => {
    await state.result.current[1]('set');
    await ref.result.current.setRefValue('set');
  });
  await endRead(0);
  await endRead(1);
  // Gives back the real getItem; the check of the storage below would otherwise wait for an end
  // that nobody calls.
  jest.restoreAllMocks();

  expect(state.result.current[0]).toBe('set');
  expect(state.result.current[2].isPersistedValueLoading).toBe(false);
  expect(ref.result.current.readOnlyRef.current).toBe('set');
  expect(await storage.getItem(KEY)).toBe('"set"');
});

it('ignores the read of a former key', async () => {
  await storage.setItem('locale', '"former"');
  await storage.setItem(KEY, '"current"');
  const { endRead, ends } = holdReads();
  const { result, rerender } = renderHook(({ key }: { key: AsyncStorageKey }) => usePersistedState(key, 'default'), {
    initialProps: { key: 'locale' },
  });
  rerender({ key: KEY });
  await waitFor(() => expect(ends).toHaveLength(2));

  // The newer read ends first, so the former one comes last and could overwrite it, on screen and
  // under the new key.
  await endRead(1);
  await endRead(0);
  jest.restoreAllMocks();

  expect(result.current[0]).toBe('current');
  expect(await storage.getItem(KEY)).toBe('"current"');
});
