/*
 * Runs the stopwatch and countdown hooks on the same id under the real provider, with a fake clock
 * and mocked sound and notifications. `start` renders them and waits for stored timers to be
 * restored; its helpers then act on the hooks, and `pass` moves the clock so that ticks and
 * promises run. Results are read from the rendered values, from the calls to the mocks and from
 * storage.
 */
import { act, renderHook } from '@testing-library/react-native';
import { handleError } from '~/core/errors/handleError';
import { wait } from '~/core/utils/promises';
import { localNotifications } from '~/platform/localNotifications';
import { createSound } from '~/platform/sound';
import { storage } from '~/platform/storage';
import { driveAppState } from '~/test/driveAppState';
import { MultipleTimersContextProvider, useMultipleTimersContext } from './MultipleTimersContext';
import { useCountdownTimer } from './useCountdownTimer';
import { useGetTimerSeconds } from './useGetTimerSeconds';
import { useStopwatchTimer } from './useStopwatchTimer';
import { useTimerSeconds } from './useTimerSeconds';

jest.mock('~/core/errors/handleError');
jest.mock('~/platform/os', () => ({ os: 'android' }));
// The sound is made once outside `createSound`, so the `alarm` below is the very object that the
// alarm module plays and stops.
jest.mock('~/platform/sound', () => {
  const sound = { play: jest.fn(async () => {}), stop: jest.fn() };
  return { createSound: () => sound };
});
jest.mock('~/platform/localNotifications', () => ({
  localNotifications: { schedule: jest.fn(async () => {}), cancel: jest.fn(async () => {}) },
}));

const alarm = createSound('');

beforeEach(() => {
  // The clock is fixed too: the seconds come from dates, so `Date` has to advance together with
  // the interval.
  jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00') });
  jest.clearAllMocks();
  driveAppState();
});
afterEach(() => jest.useRealTimers());

/** Lets the restoring of stored timers end, too. */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000);

type Options = Parameters<typeof useCountdownTimer>[1];

async function start(options?: Options) {
  const { result, unmount } = renderHook(
    () => ({
      stopwatch: useStopwatchTimer('timer'),
      countdown: useCountdownTimer('timer', options),
      getSeconds: useGetTimerSeconds({ timerId: 'timer' }),
      shown: useTimerSeconds({ timerId: 'timer' }),
      alarm: useMultipleTimersContext().alarm,
    }),
    { wrapper: MultipleTimersContextProvider },
  );
  // The first read of storage ends here. Nothing is saved before that, so tests of persistence
  // depend on it.
  await pass(0);
  return {
    result,
    unmount,
    // Reads `result.current` at the call, so that each step uses the callbacks of the latest
    // render.
    stopwatch: (use: (timer: typeof result.current.stopwatch) => void) => act(() => use(result.current.stopwatch)),
    countdown: (use: (timer: typeof result.current.countdown) => void) => act(() => use(result.current.countdown)),
  };
}

it('counts the time that a stopwatch runs', async () => {
  const { result, stopwatch } = await start();
  stopwatch(timer => timer.create({ startDate: inSeconds(0) }));
  await pass(30);
  stopwatch(timer => timer.pause());
  await pass(60);
  // A second pause must not add the 60 seconds in between: a paused stopwatch gives only its
  // accumulated 30.
  stopwatch(timer => timer.pause());
  expect(result.current.shown).toBe(30);

  stopwatch(timer => timer.resume());
  await pass(10);
  // 30 from the first stretch and 10 from the second; the shown number and the one read on demand
  // agree.
  expect([result.current.shown, result.current.getSeconds()]).toEqual([40, 40]);

  stopwatch(timer => timer.cancel());
  expect(result.current.stopwatch.status).toBeUndefined();
  // Without a timer the reading on demand gives 0, while the display keeps its last number.
  expect([result.current.shown, result.current.getSeconds()]).toEqual([40, 0]);
});

it('counts a waiting stopwatch from its first resume', async () => {
  const { result, stopwatch } = await start();
  // The start lies 100 seconds back, but resuming sets a new one, so neither these nor the 5
  // seconds of waiting count.
  stopwatch(timer => timer.create({ startDate: inSeconds(-100), autoStart: false }));
  await pass(5);
  stopwatch(timer => timer.resume());
  await pass(3);
  expect(result.current.shown).toBe(3);
});

it('holds a paused countdown, adds to it, and finishes it once', async () => {
  const { result, countdown } = await start();
  const onExpire = jest.fn();
  countdown(timer => timer.create({ expiryDate: inSeconds(60), onExpire }));
  await pass(15);
  countdown(timer => timer.pause());
  await pass(300);
  expect(result.current.shown).toBe(45);

  // Both additions happen before the next render. The second must build on the result of the
  // first: 45 + 5 + 5 = 55.
  countdown(timer => {
    timer.addSecondsToTimer(5);
    timer.addSecondsToTimer(5);
  });
  expect(result.current.countdown.status).toBe('PAUSED');
  expect(result.current.shown).toBe(55);

  countdown(timer => timer.resume());
  // 55 + 10 leaves 65 seconds, so 1 is left after 64.
  countdown(timer => timer.addSecondsToTimer(10));
  await pass(64);
  expect(result.current.shown).toBe(1);
  expect(onExpire).not.toHaveBeenCalled();

  // Runs well past the end: later ticks must skip the finished countdown and not call `onExpire`
  // again.
  await pass(10);
  expect(result.current.countdown.status).toBe('FINISHED');
  expect(result.current.getSeconds()).toBe(0);
  expect(onExpire).toHaveBeenCalledTimes(1);
  expect(alarm.play).toHaveBeenCalledTimes(1);
});

it('rings for a minute after the last end', async () => {
  const { countdown } = await start();
  countdown(timer => timer.create({ expiryDate: inSeconds(10) }));
  await pass(10);
  countdown(timer => timer.create({ expiryDate: inSeconds(30) }));
  await pass(30);
  expect(alarm.play).toHaveBeenCalledTimes(2);
  // The second ring comes 30 seconds after the first and starts the minute anew; otherwise the
  // sound would have stopped 30 seconds into this wait.
  await pass(59);
  expect(alarm.stop).not.toHaveBeenCalled();
  await pass(1);
  expect(alarm.stop).toHaveBeenCalledTimes(1);
});

it('finishes a silent countdown without the alarm', async () => {
  // `remainingTimeInSeconds` is handed out only with the rerender option; without it the hook
  // returns undefined there.
  const { result, countdown } = await start({ silent: true, __deprecated_rerenderEveryInterval: true });
  countdown(timer => timer.create({ expiryDate: inSeconds(3) }));
  await pass(1);
  expect(result.current.countdown.remainingTimeInSeconds).toBe(2);
  await pass(2);
  expect(result.current.countdown).toMatchObject({ status: 'FINISHED', remainingTimeInSeconds: 0 });
  expect(alarm.play).not.toHaveBeenCalled();
});

it('reports a timer that is resumed as the other kind, and leaves it alone', async () => {
  const { result, stopwatch, countdown } = await start();
  countdown(timer => timer.create({ expiryDate: inSeconds(60), autoStart: false }));
  // Both hooks share the id, so the stopwatch hook finds a countdown here.
  stopwatch(timer => timer.resume());

  expect(result.current.countdown.status).toBe('PAUSED');
  expect(handleError).toHaveBeenCalledWith({
    record: { error: new Error('Timers of different types have been mixed up'), context: 'resume stopwatch timer' },
  });
});

it('has the system notify of the end that a countdown has at the moment', async () => {
  const { countdown } = await start();
  const expiryNotification = { title: 'Step 1', body: 'Time is up!', channel: { id: 'steps', name: 'Steps' } };
  // Gives the dates of the scheduled notifications and the number of cancellations.
  const getRequests = () => {
    const schedules = jest.mocked(localNotifications.schedule).mock.calls.map(([{ date }]) => date);
    return [schedules, jest.mocked(localNotifications.cancel).mock.calls.length];
  };

  countdown(timer => timer.create({ expiryDate: inSeconds(60), expiryNotification }));
  const first = inSeconds(60);
  await pass(20);
  countdown(timer => timer.pause());
  // A paused countdown has no end to tell of, so its notification is cancelled.
  expect(getRequests()).toEqual([[first], 1]);

  // Adding while paused sends no request, as there is no notification before or after it. 40 left
  // + 60 gives the 100 seconds of `second`.
  countdown(timer => timer.addSecondsToTimer(60));
  countdown(timer => timer.resume());
  const second = inSeconds(100);
  await pass(101);
  // Neither finishing nor removing the finished countdown cancels anything: the notification may
  // still be on its way.
  countdown(timer => timer.cancel());
  expect(getRequests()).toEqual([[first, second], 1]);
  expect(localNotifications.schedule).toHaveBeenLastCalledWith({
    ...expiryNotification,
    id: 'timer',
    date: second,
    isSilentInApp: true,
  });
});

it('tells the system of the end again when the user comes back, perhaps from allowing exact alarms', async () => {
  const driveTo = driveAppState();
  const { countdown } = await start();
  const expiryNotification = { title: 'Step 1', body: 'Time is up!', channel: { id: 'steps', name: 'Steps' } };
  countdown(timer => timer.create({ expiryDate: inSeconds(60), expiryNotification }));
  driveTo('background');
  expect(localNotifications.schedule).toHaveBeenCalledTimes(1);
  // The end is the same as before, yet it is scheduled again; going to the background alone did
  // not do that.
  driveTo('active');
  expect(localNotifications.schedule).toHaveBeenCalledTimes(2);
  countdown(timer => timer.pause());
  // A paused countdown has nothing to schedule when the app becomes active.
  driveTo('active');
  expect(localNotifications.schedule).toHaveBeenCalledTimes(2);
});

it('brings a persisted stopwatch back after a restart, still counting', async () => {
  const before = await start();
  before.stopwatch(timer => timer.create({ startDate: inSeconds(0), persist: true }));
  await pass(10);
  before.unmount();
  // Nothing ticks while the provider is gone. The stored start date alone yields 10 + 50 = 60.
  await pass(50);

  const after = await start();
  expect(after.result.current.shown).toBe(60);

  after.stopwatch(timer => timer.cancel());
  await pass(0);
  // The cancelled id stays in memory without a timer, and such entries are left out of the stored
  // text.
  expect(await storage.getItem('timersById')).toBe('{}');
});

it.each([
  ['is forgotten while its end is being saved', false, undefined],
  ['runs on after its end could not be saved', true, 60],
])('a stopwatch of an app that was closed %s', async (_, hasFailed, seconds) => {
  const before = await start();
  before.stopwatch(timer => timer.create({ startDate: inSeconds(0), persist: true }));
  // An end without `hasFailed` counts as still being saved, so restoring drops that stopwatch; a
  // failed one is kept and goes on from its start date.
  before.stopwatch(timer => timer.setEnd({ seconds: 0, hasFailed }));
  before.unmount();
  await pass(60);

  const { result } = await start();
  expect(result.current.shown).toBe(seconds);
});

it('keeps both the stored timers and one that starts while they are being read', async () => {
  // The stored `timer` has the id of the one started below and no status, so the RUNNING at the
  // end can only come from the new one.
  await storage.setItem('timersById', JSON.stringify({ stored: { persist: true }, timer: { persist: true } }));
  // Taken before the spy replaces it, so that the slow version can still read the real storage.
  const { getItem } = storage;
  const reading = jest.spyOn(storage, 'getItem').mockImplementation(async key => {
    await wait(1000);
    return getItem(key);
  });

  const { result, stopwatch } = await start();
  // The read takes a second, so this timer starts before the stored ones arrive.
  stopwatch(timer => timer.create({ startDate: inSeconds(0), persist: true }));
  await pass(2);
  reading.mockRestore();

  expect(result.current.shown).toBe(2);
  // The merge is written once reading has ended: the stored neighbour survives, and the newer
  // timer wins its id.
  expect(JSON.parse((await storage.getItem('timersById')) ?? '')).toMatchObject({
    stored: { persist: true },
    timer: { status: 'RUNNING' },
  });
});
