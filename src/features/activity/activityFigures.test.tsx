import { useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { addDays, addWeeks, startOfMonth, subMonths } from 'date-fns';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { resetUser } from '~/core/userActions';
import { wait } from '~/core/utils/promises';
import { storage } from '~/platform/storage';
import { createTestApp } from '~/test/createTestApp';
import type { ActiveTime } from '../../../backend/database';
import type { Fault } from '../../../backend/faults';
import { GET_GLOBAL_ACTIVITY } from './documents';
import { myActivityCopy } from './myActivityCopy';
import { addActiveTime } from './pendingActivitiesSlice';
import { getWeekStart } from './periodStarts';
import { type LogActiveTimeInput, useLogActiveTime } from './useLogActiveTime';
import { useMyActivitySection } from './useMyActivitySection';
import { useSavePendingActivity } from './useSavePendingActivity';

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await storage.clear();
});
afterEach(() => jest.restoreAllMocks());

const thisMonday = getWeekStart(new Date());
const thisYear = { variables: { input: { year: new Date().getFullYear() } } };
const time = (date: Date, seconds: number): ActiveTime => ({
  date: date.toISOString(),
  seconds,
  kind: 'QRN',
  source: 'VIEWING_TIME',
});

/** The figures as the profile shows them, beside whatever records time. */
async function start(activeTimes: ActiveTime[] = []) {
  const app = await createTestApp({ user: { activeTimes, timezone: 'UTC' } });
  const onActivityTimeRecorded = jest.fn();
  const open = () =>
    renderHook(
      () => ({
        ...useMyActivitySection(),
        ...useLogActiveTime({ onActivityTimeRecorded }),
        totals: [useQuery(GET_GLOBAL_ACTIVITY), useQuery(GET_GLOBAL_ACTIVITY, thisYear)].map(
          ({ data }) => data?.allTimeActivity.activeTimeInSeconds,
        ),
      }),
      { wrapper: app.wrapper },
    );
  const { result, unmount } = open();
  await waitFor(() =>
    expect([result.current.isLoading, ...result.current.totals]).toEqual([
      false,
      expect.any(Number),
      expect.any(Number),
    ]),
  );
  const sums = () => {
    const { sevenDays, fourWeeks, sixMonths } = result.current.activity;
    return [sevenDays, fourWeeks, sixMonths].map(({ activeTime = [] }) =>
      activeTime.reduce((sum, { activeTimeInSecondsForPeriod }) => sum + activeTimeInSecondsForPeriod, 0),
    );
  };
  return { ...app, onActivityTimeRecorded, open, result, sums, unmount };
}

describe('recording active time', () => {
  const entry: LogActiveTimeInput = { activeTimeInSeconds: 60, activitySource: 'VIEWING_TIME', activityKind: 'QRN' };
  const cut: Fault = { operation: 'logActiveTime', isNetworkCut: true, isLasting: true };
  const byHand: LogActiveTimeInput = { ...entry, activitySource: 'MANUAL_INPUT', skipOfflineFallback: true };

  it.each<[string, LogActiveTimeInput, Fault | undefined, { isKept?: boolean; accepted?: number; queued?: number }]>([
    ['ignores 5 seconds', { ...entry, activeTimeInSeconds: 5 }, undefined, {}],
    ['sends 6 seconds', { ...entry, activeTimeInSeconds: 6 }, undefined, { accepted: 6 }],
    ['queues what finds no network', entry, cut, { queued: 60 }],
    ['leaves time entered by hand to its form', byHand, cut, { isKept: true }],
    [
      'queues no refusal',
      { ...byHand, activeTimeInSeconds: 7 * 3600, skipOfflineFallback: false },
      undefined,
      { isKept: true },
    ],
    [
      'counts once when the answer is lost',
      entry,
      { operation: 'logActiveTime', isAnswerLost: true },
      { accepted: 60 },
    ],
  ])('%s', async (_, input, fault, { isKept = false, accepted = 0, queued = 0 }) => {
    const { account, backend, onActivityTimeRecorded, result, store, sums } = await start();
    if (fault) backend.faults.add(fault);
    const failure = await act(() => result.current.logActiveTime(input).catch((error: unknown) => ({ error })));

    expect(!!failure).toBe(isKept || queued > 0);
    expect(onActivityTimeRecorded).toHaveBeenCalledTimes(failure ? 0 : 1);
    const queue = Object.values(store.getState().pendingActivities.pendingActiveTimesByKey);
    expect(queue.map(({ activeTime, userId }) => [activeTime, userId])).toEqual(queued ? [[queued, 'ada']] : []);
    expect(account.activeTimes.map(({ seconds }) => seconds)).toEqual(accepted ? [accepted] : []);
    await waitFor(() => expect([...result.current.totals, ...sums()]).toEqual(Array(5).fill(accepted)));
  });

  it('loses none of two changes at once', async () => {
    const { result, sums } = await start();
    await act(() => Promise.all([result.current.logActiveTime(entry), result.current.logActiveTime(entry)]));
    await waitFor(() => expect([...result.current.totals, ...sums()]).toEqual(Array(5).fill(120)));
  });
});

it('shows the last figures at once, and asks only for what the user browses to', async () => {
  const lastWeek = addWeeks(thisMonday, -1);
  const longAgo = subMonths(startOfMonth(new Date()), 11);
  const { backend, open, unmount } = await start([
    time(thisMonday, 10),
    time(lastWeek, 20),
    time(addDays(longAgo, 3), 40),
  ]);
  unmount();

  const fetch = jest.spyOn(backend, 'fetch');
  const asked = () => fetch.mock.calls.filter(call => JSON.stringify(call).includes('PeriodActivity')).length;
  const { result } = open();
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  const firstDay = () => result.current.activity.sevenDays.activeTime?.[0].activeTimeInSecondsForPeriod;
  const firstMonth = () => result.current.activity.sixMonths.activeTime?.[0].activeTimeInSecondsForPeriod;
  expect([firstDay(), asked()]).toEqual([10, 0]);

  await act(() => result.current.changeSevenDaysActivityStartDate(lastWeek));
  expect([firstDay(), asked()]).toEqual([20, 1]);
  await act(() => result.current.changeSevenDaysActivityStartDate(thisMonday));
  await act(() => result.current.changeSevenDaysActivityStartDate(lastWeek));
  expect([firstDay(), asked()]).toEqual([20, 1]);
  await act(() => result.current.changeSixMonthsActivityStartDate(longAgo));
  expect([firstMonth(), asked()]).toEqual([40, 2]);

  backend.faults.add({ isNetworkCut: true });
  await act(() => result.current.changeSevenDaysActivityStartDate(addWeeks(thisMonday, -2)));
  expect([firstDay(), result.current.isLoading]).toEqual([20, false]);
});

it('replaces a copy of an earlier week when the user comes to the current one', async () => {
  const { account, result, sums } = await start([time(thisMonday, 10)]);
  jest.useFakeTimers({
    now: addWeeks(new Date(), 1),
    doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick', 'queueMicrotask'],
  });
  const nextMonday = addWeeks(thisMonday, 1);
  account.activeTimes = [...account.activeTimes, time(nextMonday, 20)];

  await act(() => result.current.changeSevenDaysActivityStartDate(nextMonday));
  jest.useRealTimers();
  expect(sums()).toEqual([20, 30, 30]);
  expect((await myActivityCopy.read())?.sevenDaysActivity?.activeTimePerDay[0].periodStartDate).toBe(
    nextMonday.toISOString(),
  );
});

it('shows time once that was counted, fetched, and sent again for want of an answer', async () => {
  const { backend, result, store, sums, wrapper } = await start();
  const getQueue = () => Object.values(store.getState().pendingActivities.pendingActiveTimesByKey);
  store.dispatch(addActiveTime(60, 'QRN', 'ada'));
  backend.faults.add({ operation: 'batchActiveTime', isAnswerLost: true });
  const { unmount } = renderHook(useSavePendingActivity, { wrapper });
  await waitFor(() => expect(console.warn).toHaveBeenCalledWith('[Saving pending activity]', expect.anything()));
  unmount();
  await act(() => result.current.refetchActivityData());
  expect([getQueue().length, ...sums()]).toEqual([1, 60, 60, 60]);

  renderHook(useSavePendingActivity, { wrapper });
  await waitFor(() => expect([getQueue().length, ...result.current.totals]).toEqual([0, 60, 60]));
  await act(() => wait(100));
  expect(sums()).toEqual([60, 60, 60]);
});

it('leaves nothing of a user who has gone, whatever was being written', async () => {
  const { store, wrapper } = await start([time(thisMonday, 10)]);
  const { unmount } = renderHook(useSavePendingActivity, { wrapper });
  await storage.removeItem(AsyncStorageKey.myActivityForPeriodData);
  void myActivityCopy.write({});
  act(() => void store.dispatch(resetUser()));
  unmount();
  expect(await myActivityCopy.read()).toBeNull();
});
