import { useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { addDays, addWeeks, startOfMonth, subMonths } from 'date-fns';
import { deliverOutbox } from '~/core/client/outbox';
import { createRequest, getStoredRequests, storeRequests } from '~/core/client/storedRequests';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { resetUser } from '~/core/userActions';
import { LOG_DONE_SESSION_ACTIVITY } from '~/features/programs/done/documents';
import { storage } from '~/platform/storage';
import { createTestApp } from '~/test/createTestApp';
import type { ActiveTime } from '../../../backend/database';
import type { Fault } from '../../../backend/faults';
import { GET_GLOBAL_ACTIVITY, LOG_ACTIVE_TIME } from './documents';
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

const setDate = (now: Date) =>
  jest.useFakeTimers({ now, doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick', 'queueMicrotask'] });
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
  const open = () =>
    renderHook(
      () => ({
        ...useMyActivitySection(),
        ...useLogActiveTime(),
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
  return { ...app, open, result, sums, unmount };
}

describe('recording active time', () => {
  const entry: LogActiveTimeInput = { activeTimeInSeconds: 60, activitySource: 'MANUAL_INPUT', activityKind: 'QRN' };
  const operation = 'logActiveTime';

  it.each<[string, seconds: number, Fault | undefined, { isRejected?: boolean; counted?: number }]>([
    ['ignores 5 seconds', 5, undefined, {}],
    ['sends 6 seconds', 6, undefined, { counted: 6 }],
    ['tells its caller that there is no network', 60, { operation, isNetworkCut: true }, { isRejected: true }],
    ['tells its caller of a refusal', 7 * 3600, undefined, { isRejected: true }],
    [
      'shows what was counted without an answer',
      60,
      { operation, isAnswerLost: true },
      { isRejected: true, counted: 60 },
    ],
  ])('%s', async (_, activeTimeInSeconds, fault, { isRejected = false, counted = 0 }) => {
    const { account, backend, result, sums } = await start();
    if (fault) backend.faults.add({ ...fault, isLasting: true });
    const failure = await act(() =>
      result.current.logActiveTime({ ...entry, activeTimeInSeconds }).catch((error: unknown) => ({ error })),
    );

    expect(!!failure).toBe(isRejected);
    expect(account.activeTimes.map(({ seconds }) => seconds)).toEqual(counted ? [counted] : []);
    await waitFor(() => expect([...result.current.totals, ...sums()]).toEqual(Array(5).fill(counted)));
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
  setDate(addWeeks(new Date(), 1));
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
  const { account, backend, client, result, store, sums, wrapper } = await start();
  store.dispatch(addActiveTime(60, 'QRN', 'ada'));
  backend.faults.add({ operation: 'batchActiveTime', isAnswerLost: true, isLasting: true });
  renderHook(useSavePendingActivity, { wrapper });
  await waitFor(() => expect(account.activeTimes).toHaveLength(1));
  await act(() => result.current.refetchActivityData());
  expect(sums()).toEqual([60, 60, 60]);

  backend.faults.clear();
  await act(() => deliverOutbox(client));
  await waitFor(() => expect(result.current.totals).toEqual([60, 60]));
  expect([await getStoredRequests(), ...sums()]).toEqual([[], 60, 60, 60]);
});

it('counts a session that was sent later, with its time', async () => {
  const { account, client, result, sums, wrapper } = await start();
  renderHook(useSavePendingActivity, { wrapper });
  const sessionId = 'yoga-from-zero-week-1-session-1';
  account.doneSessionIds = [sessionId];
  const activeTime = { activeTimeInSeconds: 60, activitySource: 'SESSION_STOPWATCH', activityKind: 'QRN' };
  await storeRequests([
    createRequest(LOG_DONE_SESSION_ACTIVITY, { sessionId }),
    createRequest(LOG_ACTIVE_TIME, activeTime),
  ]);
  await act(() => deliverOutbox(client));

  expect(account.activeTimes).toHaveLength(1);
  await waitFor(() => expect([...result.current.totals, ...sums()]).toEqual(Array(5).fill(60)));
  await waitFor(() => expect(result.current.activity.sevenDays.doneSessionsCount).toBe(1));
});

it('comes to the current week by itself when it is opened in a new one', async () => {
  const { open, unmount } = await start();
  unmount();
  const nextMonday = addWeeks(thisMonday, 1);
  setDate(addDays(nextMonday, 1));
  const { result } = open();
  await waitFor(() =>
    expect(result.current.activity.sevenDays.activeTime?.[0].periodStartDate).toBe(nextMonday.toISOString()),
  );
  jest.useRealTimers();
});

it('fetches the figures on the device anew when the total is another', async () => {
  const { account, open, sums, unmount } = await start();
  expect(sums()).toEqual([0, 0, 0]);
  unmount();
  account.activeTimes = [time(new Date(), 3600)];
  const { result } = open();
  await waitFor(() =>
    expect(result.current.activity.fourWeeks.activeTime?.at(-1)?.activeTimeInSecondsForPeriod).toBe(3600),
  );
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
