/*
 * Runs the viewing time hook in a test app under fake timers, and compares what the test backend's
 * account and the store hold afterwards. Each test opens a player, drives it through `isPlaying`,
 * and lets time pass in between. The cases cover the thresholds, a changed clock, sessions and
 * users that don't count, network faults, midnight and leaving the app.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { deliverOutbox } from '~/core/client/outbox';
import { resetUser } from '~/core/userActions';
import { type OpenSession, SessionContextProvider } from '~/features/programs/SessionContext';
import { createTestApp, type TestAppOptions } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import type { Fault } from '../../../../backend/faults';
import type { BaseVideo } from '../documents';
import { useVideoActivity } from './useVideoActivity';

beforeEach(() => {
  // The fake clock also drives `Date` and `performance`, so a stretch measures exactly as long as
  // a test lets pass.
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

type Options = { durationInSeconds?: number; isPublic?: boolean; session?: OpenSession; app?: TestAppOptions };

/** A player. `watch` plays for some seconds, then pauses and lets the app do what follows. */
async function openPlayer({ durationInSeconds = 600, isPublic, session, app: options }: Options = {}) {
  const app = await createTestApp(options);
  const video = { id: 'plank', durationInSeconds, isPublic } as BaseVideo & { isPublic?: boolean };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <app.wrapper>
      {session ? <SessionContextProvider session={session}>{children}</SessionContextProvider> : children}
    </app.wrapper>
  );
  const player = renderHook(
    ({ isPlaying }: { isPlaying: boolean }) => useVideoActivity(video, { isPlaying, skip: false }),
    { wrapper, initialProps: { isPlaying: false } },
  );
  // The async variant lets promises settle between timers, which the saving needs in order to get
  // through.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  return {
    ...app,
    player,
    pass,
    async watch(seconds: number) {
      player.rerender({ isPlaying: true });
      await pass(seconds);
      player.rerender({ isPlaying: false });
      // The pause ends the stretch, and these ten seconds leave time for sending. They aren't
      // counted, as nothing plays.
      await pass(10);
    },
    getLoggedTimes: () => app.account.activeTimes.map(({ seconds }) => seconds),
  };
}

it('counts viewing time from a minute and a half on, and a video that is half watched once', async () => {
  const { account, getLoggedTimes, pass, player, watch } = await openPlayer();
  await watch(40);
  // A stretch of one second is dropped, so the total stays at 40.
  await watch(1);
  expect(getLoggedTimes()).toEqual([]);
  await watch(60);
  await watch(30);
  // 40 and 60 make 100, which passes the minute and a half, and the waiting 40 go along. From then
  // on a stretch is logged without waiting for that threshold, hence the 30.
  expect(getLoggedTimes()).toEqual([100, 30]);
  expect(account.seenVideos).toHaveLength(0);
  await watch(170);
  // 130 and 170 make 300, half of the video's 600 seconds.
  expect(account.seenVideos).toHaveLength(1);

  // A screen that is left while the video plays.
  player.rerender({ isPlaying: true });
  // The interval stores 10 and 10. The last 3 are added by the effect's cleanup, and count
  // although they are few, because 20 came before them in the same stretch.
  await pass(23);
  player.unmount();
  await pass(10);
  expect(getLoggedTimes()).toEqual([100, 30, 170, 23]);
  expect(account.seenVideos).toHaveLength(1);
});

it('counts what is watched after the phone’s clock was set back', async () => {
  const { getLoggedTimes, pass, player, watch } = await openPlayer();
  player.rerender({ isPlaying: true });
  await pass(60);
  // Measured with `Date.now`, the second minute would seem to lie before the start, and the total
  // would stay at 60, too little to be logged.
  jest.setSystemTime(Date.now() - 3600 * 1000);
  await watch(60);
  expect(getLoggedTimes()).toEqual([120]);
});

const exercises: OpenSession = {
  id: 'strong-1',
  type: 'REGULAR',
  name: { localized: 'Strong' },
  isDone: false,
  exerciseList: { exerciseSets: [] },
};

it.each<[string, Options]>([
  ['in a session with a stopwatch', { session: exercises }],
  ['of a public video without an account', { isPublic: true, app: { isSignedOut: true } }],
])('counts nothing %s', async (_, options) => {
  const { account, store, watch } = await openPlayer(options);
  // Long enough for both the active time and the seen video, so only the session or the absent
  // user can keep the lists empty.
  await watch(400);
  expect([account.activeTimes, account.seenVideos]).toEqual([[], []]);
  expect(store.getState().pendingActivities).toEqual({ pendingViewedVideos: [], pendingActiveTimesByKey: {} });
});

it.each<[string, Fault, counted: number]>([
  ['keeps it for later without a network', { isNetworkCut: true }, 0],
  ['counts it once when only the answers are lost', { isAnswerLost: true }, 1],
])('%s', async (_, fault, counted) => {
  // Half of 200 is 100, so the 120 seconds below are enough for the seen video as well as the
  // active time.
  const { account, backend, client, watch } = await openPlayer({ durationInSeconds: 200 });
  const getCounts = () => [account.seenVideos.length, account.activeTimes.length];
  backend.faults.add({ ...fault, isLasting: true });
  await watch(120);
  expect(getCounts()).toEqual([counted, counted]);

  backend.faults.clear();
  // After a lost answer the app sends again what the server already has, and the counts must still
  // be one each.
  await act(() => deliverOutbox(client));
  expect(getCounts()).toEqual([1, 1]);
});

it('keeps what is watched while it plays, for its user and each day, also when the server doesn’t know them yet', async () => {
  // Two minutes before midnight, in local time, as the days are divided by the device's own
  // calendar.
  jest.setSystemTime(new Date(2026, 2, 4, 23, 58));
  const { pass, player, store } = await openPlayer();
  // Empties the user in the store; the time must still get its owner, whose uid the hook reads
  // from `identity`.
  act(() => void store.dispatch(resetUser()));
  player.rerender({ isPlaying: true });
  // Still playing, so only the interval has stored anything: 180 of the 185 seconds, 120 before
  // midnight and 60 after.
  await pass(185);
  const times = Object.values(store.getState().pendingActivities.pendingActiveTimesByKey);
  expect(times.map(({ date = '', activeTime, uid }) => [new Date(date).getDate(), activeTime, uid])).toEqual([
    [4, 120, 'ada'],
    [5, 60, 'ada'],
  ]);
});

it('counts only until the user leaves, also when the phone stops the app at once', async () => {
  const driveTo = driveAppState();
  const { getLoggedTimes, pass, player } = await openPlayer();
  player.rerender({ isPlaying: true });
  await pass(100);
  // Nothing is drawn and no timer runs until the user is back.
  driveTo('background');
  // Moves the clock without running timers, as when the app is suspended.
  jest.setSystemTime(Date.now() + 8 * 3600_000);
  driveTo('active');
  await pass(20);
  player.unmount();
  await pass(1);
  // The stretch ended on the way to the background and a new one began on return, so the eight
  // hours appear in neither.
  expect(getLoggedTimes()).toEqual([100, 20]);
});
