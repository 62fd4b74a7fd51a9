/*
 * Checks that the stored copy of the cache outlasts restarts, interrupted saves and unreadable
 * text. Each `startRun` makes a new cache over the same storage, so it finds just what earlier
 * runs have written. Most tests use weekdays as titles: the set of titles tells which save the
 * rows come from, and two days where one is expected would mean a mixed copy.
 */
import { parse } from 'graphql';
import { AppState } from 'react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { storage } from '~/platform/storage';
import { ObservedCache } from './observedCache';
import { createCachePersistence } from './persistCache';

const PROGRAM_COUNT = 500;

/** What a run of the app does: it finds the last copy, works with it and keeps it. */
async function startRun() {
  const cache = new ObservedCache();
  const { restore, save } = createCachePersistence(cache);
  await restore();
  return { cache, save };
}

/** The server's answers of one day: every program has that day's title. */
const answersOf = (day: string) =>
  Object.fromEntries(
    Array.from({ length: PROGRAM_COUNT }, (_, index) => [
      `Program:${index}`,
      { __typename: 'Program', id: String(index), title: day },
    ]),
  );

const titlesIn = (cache: ObservedCache) => new Set(Object.values(cache.extract()).map(entity => entity?.title));

const TITLE = parse('fragment Title on Program { title }');

afterEach(() => jest.restoreAllMocks());

it('finds everything again after a restart', async () => {
  const { cache, save } = await startRun();
  cache.restore(answersOf('monday'));
  await save();

  expect((await startRun()).cache.extract()).toEqual(answersOf('monday'));
});

it('finds a press that had no answer yet', async () => {
  const { cache, save } = await startRun();
  const program = { __typename: 'Program', id: '1' };
  cache.writeFragment({ fragment: TITLE, id: 'Program:1', data: { ...program, title: 'before' } });
  // No answer comes, so this layer is never taken off. The copy has to include it, and the next
  // run finds 'pressed' as plain data.
  cache.recordOptimisticTransaction(
    changed => changed.writeFragment({ fragment: TITLE, id: 'Program:1', data: { ...program, title: 'pressed' } }),
    'press',
  );
  await save();

  expect(titlesIn((await startRun()).cache)).toEqual(new Set(['pressed']));
});

it('writes nothing that opens private photos', async () => {
  const { cache, save } = await startRun();
  const user = { __typename: 'User', id: 'ada' };
  // Only this field is left out of the copy; the rest of the user comes back.
  cache.restore({ 'User:ada': { ...user, encryptedAssetsHeaders: { pass: 'secret' } } });
  await save();

  expect((await startRun()).cache.extract()).toEqual({ 'User:ada': user });
});

// Even after 64 writes the save isn't complete, as the recorded error below shows, so monday's
// copy has to count in each case.
it.each([0, 1, 20, 63, 64])(
  'keeps the last whole copy when the app ends after %i writes of a new one',
  async writes => {
    const { cache, save } = await startRun();
    cache.restore(answersOf('monday'));
    await save();

    const setItem = storage.setItem;
    let written = 0;
    const recordError = jest.spyOn(errorReporting, 'recordError').mockReturnValue();
    jest.spyOn(storage, 'setItem').mockImplementation(async (key, value) => {
      // With `writes` at 20, the first 20 calls get through, and the 21st and those after it fail.
      if (written++ >= writes) throw new Error('The app has ended');
      await setItem(key, value);
    });
    cache.restore(answersOf('tuesday'));
    await save();
    // `save` doesn't reject when the storage fails: it reports the error, once.
    expect(recordError).toHaveBeenCalledTimes(1);
    jest.restoreAllMocks();

    const next = await startRun();
    expect(titlesIn(next.cache)).toEqual(new Set(['monday']));

    // Parts of tuesday may still lie in the storage. They must not mix with the next save.
    next.cache.restore(answersOf('wednesday'));
    await next.save();
    expect(titlesIn((await startRun()).cache)).toEqual(new Set(['wednesday']));
  },
);

it('writes only the part that has changed', async () => {
  const first = await startRun();
  first.cache.restore(answersOf('monday'));
  await first.save();

  const { cache, save } = await startRun();
  const setItem = jest.spyOn(storage, 'setItem');
  cache.modify({ id: 'Program:7', fields: { title: () => 'tuesday' } });
  await save();

  const keys = setItem.mock.calls.map(([key]) => key);
  // One changed program of 500 costs three writes. Their order counts, too: `graphqlCache` comes
  // last, after the part.
  expect(keys).toEqual(['graphqlCache/isBehind', expect.stringMatching(/^graphqlCache.\d+.a|b$/), 'graphqlCache']);
  expect(titlesIn((await startRun()).cache)).toEqual(new Set(['monday', 'tuesday']));
});

/**
 * Calls the listener that was registered last, so a run has to be started first; without one,
 * nothing happens.
 */
const leaveApp = () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('background');

/** Answers of the storage come also while all timers stand still. */
async function settleWithoutTimers() {
  for (let turn = 0; turn < 1000; turn++) await null;
}

it.each([
  ['a second after the last change', () => jest.advanceTimersByTimeAsync(1010)],
  ['when the app leaves', leaveApp],
  [
    'when the app leaves while a save is waiting',
    async () => {
      // The clock stops at exactly 1000 ms, not at 1010 as above. A save that still waits for a
      // timer can then end only because the app leaves.
      jest.advanceTimersByTime(1000);
      await settleWithoutTimers();
      leaveApp();
    },
  ],
])('saves %s', async (_, happen) => {
  jest.useFakeTimers();
  const { cache } = await startRun();
  cache.writeFragment({ id: 'Program:7', fragment: TITLE, data: { __typename: 'Program', title: 'monday' } });
  // The change alone writes nothing yet, so what is found below was saved by `happen`.
  expect(await storage.getItem('graphqlCache')).toBeNull();

  await happen();
  await settleWithoutTimers();
  jest.useRealTimers();
  expect(titlesIn((await startRun()).cache)).toEqual(new Set(['monday']));
});

it('leaves nothing on the device of an emptied cache', async () => {
  const { cache, save } = await startRun();
  cache.restore(answersOf('monday'));
  await save();
  await cache.reset();
  await save();

  // Reads whatever keys there are, so that a forgotten part would show up. Only one empty object
  // may remain.
  const texts = await Promise.all((await storage.getAllKeys()).map(storage.getItem));
  expect(texts).toEqual(['{}']);
});

it('starts afresh when the copy can’t be read', async () => {
  // Names a part that isn't stored, so `restore` rejects. The same instance must still be able to
  // save afterwards.
  await storage.setItem('graphqlCache', '{"1":"a"}');
  const cache = new ObservedCache();
  const { restore, save } = createCachePersistence(cache);
  await expect(restore()).rejects.toThrow('missing');

  cache.restore(answersOf('monday'));
  await save();
  expect(titlesIn((await startRun()).cache)).toEqual(new Set(['monday']));
});
