/*
 * Checks that watched time and seen videos reach the server exactly once, whatever goes wrong on
 * the way. The tests fill the queue in the store, or store requests as an earlier run would have
 * left them, then mount the saver and the outbox sender and compare queue, stored requests and the
 * backend's account. `start` provides the app together with a door that holds requests back, and
 * `settle`, which waits until the traffic has died down. Most tests open the app only after the
 * queue is filled, because the saver starts its work on mounting.
 */
import { ApolloProvider } from '@apollo/client/react';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { OutboxSender } from '~/core/client/OutboxSender';
import { createRequest, getStoredRequests, storeRequests } from '~/core/client/storedRequests';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { persistSlices } from '~/core/persistence/persistSlices';
import { resetUser, setUser } from '~/core/userActions';
import { wait } from '~/core/utils/promises';
import { REPLACE_ALL_MEAL_PLAN_ENROLLMENTS } from '~/features/mealPlans/enrollment/documents';
import { firstMealPlansInProgress } from '~/features/mealPlans/inProgress/documents';
import { ENROLL_TO_PROGRAM } from '~/features/programs/enrollment/documents';
import { storage } from '~/platform/storage';
import { createStore } from '~/store';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import { setIdentityUser } from '~/test/identity';
import type { User } from '../../../backend/database';
import type { Fault } from '../../../backend/faults';
import { signUp } from '../../../backend/testing/sendTo';
import { LOG_ACTIVE_TIME } from './documents';
import { PendingActivitySaver } from './PendingActivitySaver';
import {
  addActiveTime,
  addViewedVideoToQueue,
  type PendingActiveTime,
  replacePendingActivities,
} from './pendingActivitiesSlice';

type Store = ReturnType<typeof createStore>;

// Storage outlives a test: what one leaves behind would be sent in the next.
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await storage.clear();
});
afterEach(() => jest.restoreAllMocks());

const getQueue = (store: Store) => store.getState().pendingActivities;
const getQueuedTimes = (store: Store) => Object.values(getQueue(store).pendingActiveTimesByKey);
/**
 * Adds up both the server's entries, which have `seconds`, and the queue's, which have
 * `activeTime`. The field that is missing counts as 0.
 */
const sumOf = (times: { seconds?: number; activeTime?: number }[]) =>
  times.reduce((sum, { seconds = 0, activeTime = 0 }) => sum + seconds + activeTime, 0);

/** Ada's phone. The saver runs when it opens, and whenever the app comes back. */
async function start() {
  const app = await createTestApp();
  const setAppState = driveAppState();
  const open = (store: Store) =>
    render(
      <Provider store={store}>
        <ApolloProvider client={app.client}>
          <PendingActivitySaver />
          <OutboxSender />
        </ApolloProvider>
      </Provider>,
    );
  // Taken before the spy replaces it, so that the mock can still reach the real backend.
  const { fetch } = app.backend;
  const door: { opens?: Promise<void> } = {};
  // Counts the requests under way. The `finally` below lowers it after failures too, otherwise
  // `settle` would never end.
  let runningCount = 0;
  jest.spyOn(app.backend, 'fetch').mockImplementation(async (...request) => {
    runningCount += 1;
    try {
      // Read anew for each request, so a test may set the door later. Without one, awaiting
      // undefined lets the request pass.
      await door.opens;
      return await fetch(...request);
    } finally {
      runningCount -= 1;
    }
  });
  /** Until the app has asked nothing for a while. */
  const settle = () =>
    act(async () => {
      // Ends after ten quiet turns of 10 ms in a row. A running request sets the count back to 0,
      // so pauses between two requests don't end the wait too early.
      for (let quietTurns = 0; quietTurns < 10; quietTurns = runningCount > 0 ? 0 : quietTurns + 1) await wait(10);
    });
  return {
    ...app,
    /** Requests wait for it. */
    door,
    open,
    settle,
    async comeBack() {
      setAppState('background');
      setAppState('active');
      await settle();
    },
  };
}

/** One entry a day, of 100 s and more: 60 fill two requests. */
const manyDays = Object.fromEntries(
  Array.from({ length: 60 }, (_, index): [string, PendingActiveTime] => {
    // Days past the end of January roll over: index 31 is 1 February and index 59 is 1 March. Noon
    // in UTC falls on the same day in Paris.
    const date = new Date(Date.UTC(2026, 0, 1 + index, 12)).toISOString();
    return [`day ${index}`, { activityKind: 'QRN', activeTime: 100 + index, date, timezone: 'Europe/Paris' }];
  }),
);
/**
 * The times run from 100 to 159 s, which makes 7770 s.
 */
const ALL_SECONDS = sumOf(Object.values(manyDays));

it.each<[string, Fault]>([
  ['the network is cut', { isNetworkCut: true }],
  ['the answer is lost', { isAnswerLost: true }],
  ['the server refuses', { code: 'REFUSED' }],
  ['the server breaks down', { code: 'INTERNAL_SERVER_ERROR' }],
  ['a proxy answers', { httpStatus: 502 }],
])('counts all time once when %s for one of several requests', async (_, fault) => {
  const { account, backend, comeBack, open, settle, store } = await start();
  // The reducer assigns entries by key, so this also adds ones that weren't there. They carry no
  // user.
  store.dispatch(replacePendingActivities({ activeTimes: manyDays }));
  // The client repeats by itself what got no answer.
  for (let attempt = 0; attempt < 2; attempt++) backend.faults.add({ operation: 'batchActiveTime', ...fault });
  open(store);
  await settle();
  // Its key differs from those of the 60 days, so it becomes entry 61.
  store.dispatch(addActiveTime(7, 'QRN', 'ada'));
  await comeBack();

  expect(getQueuedTimes(store)).toEqual([]);
  // 7770 + 7 = 7777 s. An entry counted twice would raise the sum, a lost one would lower it.
  expect(sumOf(account.activeTimes)).toBe(ALL_SECONDS + 7);
  expect(account.activeTimes).toHaveLength(61);
});

it('adds up a day and a kind, but leaves alone what is on its way', async () => {
  const { account, backend, door, open, settle, store } = await start();
  store.dispatch(addActiveTime(60, 'QRN', 'ada'));
  store.dispatch(addActiveTime(30, 'QRN', 'ada'));
  store.dispatch(addActiveTime(20, 'GYM', 'ada'));
  // The first two share user, day and kind, so 60 and 30 become 90. The other kind keeps its own
  // entry.
  expect(getQueuedTimes(store).map(({ activeTime }) => activeTime)).toEqual([90, 20]);

  // The promise runs its function at once, so `openDoor` already holds the real `resolve` when it
  // is called below.
  let openDoor = () => {};
  door.opens = new Promise(resolve => {
    openDoor = resolve;
  });
  open(store);
  // Time added before the request has left would still join the 90.
  await waitFor(() => expect(backend.fetch).toHaveBeenCalled());
  store.dispatch(addActiveTime(5, 'QRN', 'ada'));
  store.dispatch(addActiveTime(6, 'QRN', 'ada'));
  // No answer has come yet, but 90 and 20 have already left the queue. The new 5 and 6 find no
  // entry to join and start one of their own.
  expect(getQueuedTimes(store).map(({ activeTime }) => activeTime)).toEqual([11]);
  openDoor();

  await settle();
  // The 11 arrives as a third entry; the 90 has not grown.
  expect(account.activeTimes.map(({ seconds }) => seconds)).toEqual([90, 20, 11]);
});

it('counts time and videos once when the app is killed before the answer', async () => {
  const { account, backend, client, open, settle, store } = await start();
  // Kept for the second store, which starts without a user.
  const user = store.getState().user.user;
  if (!user) throw new Error('Nobody is signed in');
  const run = persistSlices(store, { pendingActivities: {} });
  await waitFor(() => expect(run.getState().bootstrapped).toBe(true));
  store.dispatch(addActiveTime(60, 'QRN', 'ada'));
  store.dispatch(addViewedVideoToQueue('plank', 'ada'));
  // Makes sure that time and video are on the disk before anything is sent.
  await run.flush();
  // The server does its work, but the app never hears of it.
  backend.faults.add({ isAnswerLost: true, isLasting: true });

  // From the moment of the last sending on nothing reaches the disk any more.
  const { mutate } = client;
  // Writes stop only at a mutation with an `input`, so what was stored before it stays on the disk
  // for the next run. Apollo binds `mutate` to its client, so the original can be called on its
  // own.
  jest.spyOn(client, 'mutate').mockImplementation(options => {
    if (options.variables && 'input' in options.variables) jest.spyOn(storage, 'setItem').mockResolvedValue();
    return mutate(options);
  });
  const killed = open(store);
  await settle();
  killed.unmount();
  // The server has counted both, although the app got no answer.
  expect([sumOf(account.activeTimes), account.seenVideos.length]).toEqual([60, 1]);
  // The next run must be able to write again.
  jest.mocked(storage.setItem).mockRestore();
  jest.mocked(client.mutate).mockRestore();
  backend.faults.clear();

  // A new store over the same storage stands for the restarted app: it knows only what the disk
  // kept.
  const nextStore = createStore();
  const nextRun = persistSlices(nextStore, { pendingActivities: {} });
  await waitFor(() => expect(nextRun.getState().bootstrapped).toBe(true));
  nextStore.dispatch(setUser(user));
  nextStore.dispatch(addActiveTime(7, 'QRN', 'ada'));
  open(nextStore);
  await settle();

  expect(getQueue(nextStore)).toEqual({ pendingViewedVideos: [], pendingActiveTimesByKey: {} });
  // The repeated 60 is not counted again, and the 7 stays apart from it instead of making 67.
  expect(account.activeTimes.map(({ seconds }) => seconds)).toEqual([60, 7]);
  expect(account.seenVideos).toHaveLength(1);
});

it("sends nobody else's time and videos, and keeps them for their return", async () => {
  const { account, backend, open, settle, store } = await start();
  const ada = store.getState().user.user;
  if (!ada) throw new Error('Nobody is signed in');
  store.dispatch(addActiveTime(60, 'QRN', 'ada'));
  store.dispatch(addViewedVideoToQueue('plank', 'ada'));
  await signUp(backend, 'bob');
  const bob = backend.database.users.get('bob') as User;

  // Signs out first, then changes the identity, and only then puts the user into the store, so
  // that whoever reacts to the new user already finds the matching identity.
  const signIn = async (user: typeof ada) => {
    act(() => void store.dispatch(resetUser()));
    setIdentityUser({ uid: user.id, email: null, providerIds: [] });
    act(() => void store.dispatch(setUser(user)));
    await settle();
  };
  // The app opens with nobody signed in, while Ada's entries are waiting.
  store.dispatch(resetUser());
  open(store);
  await signIn({ ...ada, id: 'bob' });
  // Each pair holds the number of times and of videos, Ada's first. Bob's visit sends nothing,
  // neither to his account nor to hers.
  expect([account, bob].map(user => [user.activeTimes.length, user.seenVideos.length])).toEqual([
    [0, 0],
    [0, 0],
  ]);

  // Her entries have survived two logouts and are sent on her return.
  await signIn(ada);
  expect([account, bob].map(user => [user.activeTimes.length, user.seenVideos.length])).toEqual([
    [1, 1],
    [0, 0],
  ]);
});

it('sends the newest 30 seen videos first', async () => {
  const { account, open, settle, store } = await start();
  // The same video each time, but each viewing gets its own event id and so counts separately.
  for (let count = 0; count < 31; count++) store.dispatch(addViewedVideoToQueue('plank', 'ada'));
  // Read before the app opens, since the queue is empty afterwards. New videos are added at the
  // end, so the first is the oldest.
  const [oldest] = getQueue(store).pendingViewedVideos;
  open(store);
  await settle();
  expect(getQueue(store).pendingViewedVideos).toEqual([]);
  expect(account.seenVideos).toHaveLength(31);
  // With 31 videos one is left over for a second request, and it is the oldest.
  expect(account.seenVideos.at(-1)?.date).toBe(oldest.date);
});

it('asks for the time of an earlier session when the server refuses it, also before the app knows its user', async () => {
  const { account, backend, store, wrapper } = await createTestApp();
  act(() => void store.dispatch(resetUser()));
  backend.faults.add({ operation: 'logActiveTime', code: 'REFUSED' });
  // 900 s are 15 minutes, the value that the field shows below.
  const time = { activeTimeInSeconds: 900, activitySource: 'SESSION_STOPWATCH', activityKind: 'QRN' } as const;
  await storeRequests([createRequest(LOG_ACTIVE_TIME, time)]);
  render(
    <>
      <PendingActivitySaver />
      <OutboxSender />
    </>,
    { wrapper },
  );
  // The refused request leaves the storage even though nobody is signed in.
  await waitFor(async () => expect(await getStoredRequests()).toEqual([]));
  // Nothing is asked yet; the refusal is remembered until the user is known.
  expect(screen.queryByDisplayValue('15')).toBeNull();
  act(() => void store.dispatch(setUser(account)));
  await screen.findByDisplayValue('15');
});

// The last column is the stored flag. It is set only if the status is CONFIRMED and the server
// accepts; null means it was never written, as the storage starts empty.
it.each([
  ['joined', 'CONFIRMED', undefined, 'true'],
  ['not allowed to join', 'CONFIRMED', 'REFUSED', null],
  ['only looked at', 'PENDING', undefined, null],
] as const)('starts on My space after a program that was %s in an earlier run', async (_, status, code, isFilled) => {
  const { backend, open, settle, store } = await start();
  if (code) backend.faults.add({ operation: 'enrollToProgram', code });
  // Stored before the app opens, as if an earlier run had ended before sending it.
  await storeRequests([createRequest(ENROLL_TO_PROGRAM, { programId: 'back-to-it', isEnrolled: true, status })]);
  open(store);
  await settle();
  expect(await getStoredRequests()).toEqual([]);
  expect(await storage.getItem(AsyncStorageKey.alreadyHadMySpaceFilled)).toBe(isFilled);
});

it('starts on My space after a meal plan that was joined in an earlier run', async () => {
  const { open, settle, store } = await start();
  const variables = { input: { mealPlanId: 'balanced-week' }, ...firstMealPlansInProgress };
  await storeRequests([createRequest(REPLACE_ALL_MEAL_PLAN_ENROLLMENTS, variables)]);
  open(store);
  await settle();
  expect(await storage.getItem(AsyncStorageKey.alreadyHadMySpaceFilled)).toBe('true');
});

it('takes what older versions of the app have kept', async () => {
  const { account, open, settle, store } = await start();
  const date = new Date().toISOString();
  // Three older forms: a calendar day without time or zone, an entry that already belongs to a
  // request, and one of another user, known only by `userId`.
  store.dispatch(
    replacePendingActivities({
      activeTimes: {
        'QRN_2026-03-04': { activityKind: 'QRN', activeTime: 60, calendarDate: '2026-03-04' },
        sent: { activityKind: 'QRN', activeTime: 70, date, timezone: 'UTC', userId: 'ada', requestId: 'old' },
        others: { activityKind: 'QRN', activeTime: 80, date, timezone: 'UTC', userId: 'bob' },
      },
    }),
  );
  open(store);
  await settle();
  // The first two are sent although neither has a `uid`; the 70 s go out despite their old request
  // id.
  expect(account.activeTimes).toEqual([
    expect.objectContaining({ seconds: 60, source: 'VIEWING_TIME' }),
    expect.objectContaining({ seconds: 70, source: 'VIEWING_TIME' }),
  ]);
  // Bob's entry stays under its key and waits for him.
  expect(Object.keys(getQueue(store).pendingActiveTimesByKey)).toEqual(['others']);
  // `toDateString` reads local time, so the kept calendar day must still be 4 March on the device,
  // whatever its time zone.
  expect(new Date(account.activeTimes[0].date).toDateString()).toBe('Wed Mar 04 2026');
});
