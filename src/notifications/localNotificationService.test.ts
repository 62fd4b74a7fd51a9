/*
 * Checks how notifications get scheduled on a mocked Android phone: which permissions are asked
 * for, what is handed to the phone, and how a schedule that can't be read is repaired. The
 * platform modules are mocks, and the mocked alert presses whichever button a test has queued
 * beforehand, so a whole dialogue runs without a screen. The last two tests belong together: the
 * first leaves exact alarms refused, and the second runs under that refusal.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getSecondsToDate } from '~/core/dates/timeValues';
import type { Countdown } from '~/core/timers/timer';
import { alarmLimits } from '~/platform/alarmLimits';
import type { AlertRequest } from '~/platform/alert/types';
import { localNotifications } from '~/platform/localNotifications';
import { driveAppState } from '~/test/driveAppState';
import { createOrUpdateScheduledNotification, safeGetTriggerNotifications } from './localNotificationService';
import { requestPushNotificationPermission } from './pushPermission';
import { askToNotifyOfRests, useRestTimeNotification } from './useRestTimeNotification';

/** What the user presses in each alert, in turn. */
const mockAnswers: string[] = [];
/**
 * Titles of the alerts shown, in order.
 */
const mockAlerts: string[] = [];

// On iOS the permission request would take another path, without these alerts.
jest.mock('~/platform/os', () => ({ os: 'android' }));
// 33 is the lowest level at which an unreadable schedule gets repaired.
jest.mock('~/platform/device', () => ({ device: { apiLevel: 33 } }));
jest.mock('~/platform/alert', () => ({
  showAlert({ title, buttons }: AlertRequest) {
    mockAlerts.push(title);
    const answer = mockAnswers.shift();
    // With no answer queued nothing is pressed, and a caller that waits for the alert stays
    // pending.
    buttons?.find(({ text }) => text === answer)?.onPress?.();
  },
}));
jest.mock('~/platform/alarmLimits', () => ({
  alarmLimits: { areExactAlarmsAllowed: jest.fn(() => true), openExactAlarmSettings: jest.fn(async () => {}) },
}));
jest.mock('./pushPermission', () => ({ requestPushNotificationPermission: jest.fn(async () => 'authorized') }));
jest.mock('~/platform/localNotifications', () => ({
  localNotifications: {
    isAllowed: jest.fn(async () => true),
    schedule: jest.fn(async () => {}),
    getScheduled: jest.fn(async () => []),
    cancel: jest.fn(async () => {}),
    cancelAll: jest.fn(async () => {}),
  },
}));
// The rest timer always has 90 seconds left.
jest.mock('~/core/timers/useGetTimerSeconds', () => ({ useGetTimerSeconds: () => () => 90 }));

/**
 * The deeplink differs from the planner's own, so that the merge test can tell which of the two
 * wins.
 */
const content = { id: 'a', title: 'Title', body: 'Body', data: { deeplink: 'halvora://other', isOnlyRecipe: 1 } };
const EXACT = 'You need to enable exact alarms for this feature to work';
const NOTIFICATIONS = 'Necessary permission';

beforeEach(() => {
  // Forgets the calls but keeps the implementations, so a `mockReturnValue` set in one test still
  // holds in the next.
  jest.clearAllMocks();
  mockAnswers.length = 0;
  mockAlerts.length = 0;
});

it.each([
  { missing: 'nothing', answers: [], alerts: [], error: undefined },
  { missing: 'exact alarms', answers: ['Cancel'], alerts: [EXACT], error: 'NO_EXACT_ALARM_PERMISSION' },
  { missing: 'exact alarms', answers: ['Enable'], alerts: [EXACT], error: undefined },
  { missing: 'notifications', answers: ['Cancel'], alerts: [NOTIFICATIONS], error: 'NO_NOTIFICATION_PERMISSION' },
  { missing: 'notifications', answers: ['Enable'], alerts: [NOTIFICATIONS], error: undefined },
])('schedules without $missing when the user answers $answers', async ({ missing, answers, alerts, error }) => {
  // Applies to one call; later calls fall back to the default, which allows.
  jest.mocked(alarmLimits.areExactAlarmsAllowed).mockReturnValueOnce(missing !== 'exact alarms');
  jest.mocked(localNotifications.isAllowed).mockResolvedValueOnce(missing !== 'notifications');
  mockAnswers.push(...answers);

  const scheduling = createOrUpdateScheduledNotification('planner', new Date(), content);

  // "Cancel" rejects before the phone is asked to schedule anything, hence the 0 calls below.
  if (error) await expect(scheduling).rejects.toThrow(error);
  else await scheduling;
  expect(mockAlerts).toEqual(alerts);
  expect(localNotifications.schedule).toHaveBeenCalledTimes(error ? 0 : 1);
  // Only "Enable" leads on to the system, and then only to the page of the permission that is
  // missing.
  const isLedOn = answers[0] === 'Enable';
  expect(alarmLimits.openExactAlarmSettings).toHaveBeenCalledTimes(isLedOn && missing === 'exact alarms' ? 1 : 0);
  expect(requestPushNotificationPermission).toHaveBeenCalledTimes(isLedOn && missing === 'notifications' ? 1 : 0);
});

// `isOnlyRecipe` survives because the planner has no such key, while its deeplink replaces the
// caller's.
it("lays the kind's data over the caller's", async () => {
  await createOrUpdateScheduledNotification('planner', new Date(), content);
  expect(localNotifications.schedule).toHaveBeenCalledWith(
    expect.objectContaining({
      channel: { id: 'Planner', name: 'Planner' },
      data: { isOnlyRecipe: 1, deeplink: expect.stringContaining('://mySpace?focusOn=planner') },
    }),
  );
});

it('cancels what can not be read, once', async () => {
  const failure = new Error('Unreadable');
  jest.mocked(localNotifications.getScheduled).mockRejectedValueOnce(failure);
  // The second read, after everything was cancelled, succeeds and gives the empty list.
  expect(await safeGetTriggerNotifications()).toEqual([]);
  expect(localNotifications.cancelAll).toHaveBeenCalledTimes(1);

  // The first repair has left its mark in storage, so this time the error itself comes through and
  // nothing more is cancelled.
  jest.mocked(localNotifications.getScheduled).mockRejectedValueOnce(failure);
  await expect(safeGetTriggerNotifications()).rejects.toBe(failure);
  expect(localNotifications.cancelAll).toHaveBeenCalledTimes(1);
});

it('asks once, when the first rest begins, whether to tell of its end', async () => {
  // Not a `Once` value: the refusal lasts into the next test.
  jest.mocked(alarmLimits.areExactAlarmsAllowed).mockReturnValue(false);
  mockAnswers.push('Cancel');
  await askToNotifyOfRests();
  await askToNotifyOfRests();
  expect(mockAlerts).toEqual([EXACT]);
});

/** Also to whom exact alarms are refused: they hear of it a little later. */
it("tells of a running rest's end while the app is away", async () => {
  const setAppState = driveAppState();
  const { rerender } = renderHook((status: Countdown['status']) => useRestTimeNotification('rest', status), {
    initialProps: 'PAUSED',
  });
  // A paused countdown has no end to announce, so leaving the app schedules nothing.
  setAppState('background');
  await act(async () => {});
  expect(localNotifications.schedule).not.toHaveBeenCalled();

  rerender('RUNNING');
  setAppState('background');
  await act(async () => {});
  const [scheduled] = jest.mocked(localNotifications.schedule).mock.calls[0];
  expect(scheduled.title).toBe('Rest time is over!');
  // Exact alarms are still refused here, yet leaving the app must not bring up an alert.
  expect(mockAlerts).toEqual([]);
  // 90 seconds remain at the start; the margin allows for the time the test itself takes.
  expect(getSecondsToDate(scheduled.date)).toBeGreaterThan(88);

  setAppState('active');
  expect(localNotifications.cancel).toHaveBeenCalledWith([scheduled.id]);

  // Back before the phone has answered.
  jest.clearAllMocks();
  setAppState('background');
  setAppState('active');
  await act(async () => {});
  // Call order is counted across all mocks, so the two numbers compare. A cancel that came before
  // the scheduling would leave the notification in place.
  const [scheduling] = jest.mocked(localNotifications.schedule).mock.invocationCallOrder;
  expect(jest.mocked(localNotifications.cancel).mock.invocationCallOrder.at(-1)).toBeGreaterThan(scheduling);
});
