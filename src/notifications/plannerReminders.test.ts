/*
 * Runs the planner reminders against a pretend phone whose schedule is a map, with the clock set
 * to noon on a Monday. The tests call the update functions directly, through the hooks that follow
 * settings and sign-in, and through data messages, then read the map to see which reminders are
 * left. The map outlives a single update, so a test can build on what an earlier step has
 * scheduled. It is emptied before each test, and the system and permission are put back after
 * each.
 */
import { act, renderHook } from '@testing-library/react-native';
import { createElement } from 'react';
import { Provider } from 'react-redux';
import type { PlannerEventType } from '~/core/schemaEnums';
import { setUser } from '~/core/userActions';
import { type NotifSetting, setNotifSetting } from '~/features/planner/plannerEventsSlice';
import * as alert from '~/platform/alert';
import { localNotifications } from '~/platform/localNotifications';
import type { LocalNotification } from '~/platform/localNotifications/types';
import type { PushMessage } from '~/platform/pushMessages/types';
import { createStore } from '~/store';
import { handleDataMessage } from './handleDataMessage';
import { type PlannerDay, updatePlannerNotificationsForDays } from './plannerReminders';
import { useCancelOthersReminders } from './useCancelOthersReminders';
import { useUpToDatePlannerNotifications } from './useUpToDatePlannerNotifications';

type Scheduled = LocalNotification & { date: Date };

/** The phone's schedule. Each call takes its time. */
const mockSchedule = new Map<string, Scheduled>();

let mockOs = 'ios';
let mockPushStatus = 'authorized';

jest.mock('~/platform/os', () => ({
  // A getter, so that code which asks for `os` later on sees what the test has set by then.
  get os() {
    return mockOs;
  },
}));
jest.mock('~/platform/pushMessages', () => ({
  pushMessages: { getPermission: async () => ({ status: mockPushStatus, canAskAgain: false }) },
}));
jest.mock('~/platform/localNotifications', () => ({
  localNotifications: {
    isAllowed: async () => mockPushStatus === 'authorized',
    requestPermission: jest.fn(async () => true),
    getScheduled: async () => [...mockSchedule.values()],
    schedule: jest.fn(async notification => {
      // The change lands a moment after the call. Updates that weren't queued would read the map
      // too early and show up as doubled or lost reminders.
      await Promise.resolve();
      mockSchedule.set(notification.id, notification);
    }),
    cancel: jest.fn(async ids => {
      await Promise.resolve();
      for (const id of ids) mockSchedule.delete(id);
    }),
  },
}));

/**
 * Without types the day has no events, which means that no reminder is wanted for it.
 */
const planDay = (day: string, ...types: PlannerEventType[]): PlannerDay => ({
  day,
  eventsList: types.map(type => ({ type })),
});

/**
 * Leaving out a time switches that part of the week off, though it still carries 18:00.
 */
const remind = (week?: string, weekend?: string): NotifSetting => ({
  week: { time: week ?? '18:00', enabled: week !== undefined },
  weekend: { time: weekend ?? '18:00', enabled: weekend !== undefined },
});

/**
 * Gives texts such as "planner_2026-01-05 18:00", sorted because parallel calls may fill the map
 * in any order.
 */
const getReminders = () =>
  [...mockSchedule.values()]
    .map(({ id, date }) => `${id} ${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`)
    .sort();

// 2026-01-05 is a Monday.
const [sunday, monday, tuesday, saturday] = ['2026-01-04', '2026-01-05', '2026-01-06', '2026-01-10'];
/**
 * Sunday is already over when the clock starts. Tuesday holds nothing but recipes, while Saturday
 * mixes in a video and so counts as training.
 */
const plan = [
  planDay(sunday, 'VIDEO'),
  planDay(monday, 'PROGRAM'),
  planDay(tuesday, 'RECIPE', 'RECIPE'),
  planDay(saturday, 'RECIPE', 'VIDEO'),
];

beforeEach(() => {
  // Months count from 0, so this is 5 January at noon. `advanceTimers` lets the fake clock move on
  // with real time.
  jest.useFakeTimers({ now: new Date(2026, 0, 5, 12), advanceTimers: true });
  mockSchedule.clear();
  jest.clearAllMocks();
});
afterEach(() => {
  mockOs = 'ios';
  mockPushStatus = 'authorized';
  jest.useRealTimers();
});

it.each<[string, NotifSetting, string[]]>([
  ['none while they are off', remind(), []],
  ['those of the week', remind('18:00'), ['planner_2026-01-05 18:00', 'planner_2026-01-06 18:00']],
  ['those of the weekend', remind(undefined, '09:30'), ['planner_2026-01-10 9:30']],
  ['none for a time that has passed today', remind('11:59'), ['planner_2026-01-06 11:59']],
])('schedules %s', async (_, settings, reminders) => {
  // With 11:59 Monday's reminder is a minute too late and drops out, while Tuesday's stays.
  await updatePlannerNotificationsForDays(plan, settings);

  expect(getReminders()).toEqual(reminders);
});

// The times sit on the borders between the texts: 04:59 still belongs to the night, 05:00 to the
// morning, and 23:00 to the night again.
it.each([
  ['04:59', 'Suit up'],
  ['05:00', "Let's go for your morning routine"],
  ['11:00', 'The quicker we get started'],
  ['16:00', 'End your day in style'],
  ['23:00', 'Suit up'],
])('encourages at %s with "%s"', async (time, body) => {
  // Only the weekend is on, so Saturday's reminder is the one to look at.
  await updatePlannerNotificationsForDays(plan, remind(undefined, time));
  const reminder = mockSchedule.get('planner_2026-01-10');
  expect(reminder?.title).toBe("It's time for your training of the day 💪");
  expect(reminder?.body).toContain(body);
  // The planner's deeplink joins the data, and the mixed day is marked 0, not as recipes only.
  expect(reminder?.data).toEqual({
    isOnlyRecipe: 0,
    deeplink: expect.stringMatching(/:\/\/mySpace\?focusOn=planner$/),
  });
});

it('follows a changing plan, only on the days it is told of, and touches nothing twice', async () => {
  const update = (days: PlannerDay[]) => updatePlannerNotificationsForDays(days, remind('18:00'));
  await Promise.all([update(plan), update(plan)]);
  // Monday and Tuesday are set by the first update. The second finds both in place, so there are 2
  // calls and not 4.
  expect(localNotifications.schedule).toHaveBeenCalledTimes(2);
  expect(mockSchedule.get('planner_2026-01-06')?.title).toContain('recipe of the day');

  // The later of two updates wins, although both were asked for at once.
  await Promise.all([update([planDay(monday)]), update([planDay(tuesday, 'VIDEO')])]);
  // The first update cancels Monday and leaves Tuesday alone, as it wasn't told of it. The second
  // turns Tuesday from recipes into training.
  expect(getReminders()).toEqual(['planner_2026-01-06 18:00']);
  expect(mockSchedule.get('planner_2026-01-06')?.title).toContain('training of the day');
});

it('sets on Android, once a run, also those that are listed: their alarms may have gone', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await updatePlannerNotificationsForDays(plan, remind('18:00'));
  jest.clearAllMocks();
  mockOs = 'android';
  // A fresh copy of the module reads `os` again as it loads, and so starts out doubting the
  // alarms.
  await jest.isolateModulesAsync(async () => {
    const nextRun = await import('./plannerReminders');
    for (let i = 0; i < 2; i++) await nextRun.updatePlannerNotificationsForDays(plan, remind('18:00'));
  });
  // Both listed reminders are set again by the first update; the second no longer doubts them and
  // finds nothing to change.
  expect(localNotifications.schedule).toHaveBeenCalledTimes(2);
});

it('moves and cancels reminders when the user changes the settings, not before', async () => {
  const store = createStore();
  store.dispatch(setNotifSetting(remind('18:00', '18:00')));
  // 20 January is a Tuesday that the hook is never given, so its reminder can be moved only by way
  // of the schedule.
  await updatePlannerNotificationsForDays([...plan, planDay('2026-01-20', 'VIDEO')], remind('18:00', '18:00'));
  const { rerender } = renderHook((days: PlannerDay[]) => useUpToDatePlannerNotifications(days), {
    initialProps: [],
    wrapper: ({ children }) => createElement(Provider, { store, children }),
  });
  rerender(plan);
  const change = async (settings: NotifSetting) => {
    await act(async () => store.dispatch(setNotifSetting(settings)));
    // Gives the queued update time to finish before the schedule is read.
    await act(async () => jest.advanceTimersByTimeAsync(10));
  };
  // A new object with the same values must not count as a change.
  await change(remind('18:00', '18:00'));
  expect(localNotifications.requestPermission).not.toHaveBeenCalled();

  // Today's reminder would lie in the past.
  await change(remind('07:30'));
  // Monday's 07:30 has passed at noon, and Saturday goes because the weekend is now off.
  expect(getReminders()).toEqual(['planner_2026-01-06 7:30', 'planner_2026-01-20 7:30']);
  // The body follows the new hour, so a moved reminder is written anew and not just shifted.
  expect(mockSchedule.get('planner_2026-01-20')?.body).toContain('morning routine');

  await change(remind('20:00', '10:00'));
  // Monday is back, since 20:00 is still ahead. It was no longer scheduled, so it comes from the
  // days given to the hook, as does Saturday.
  expect(getReminders()).toEqual([
    'planner_2026-01-05 20:00',
    'planner_2026-01-06 20:00',
    'planner_2026-01-10 10:00',
    'planner_2026-01-20 20:00',
  ]);
});

it.each(['ios', 'android'])(
  'asks who has refused notifications on %s only while a reminder is wanted',
  async system => {
    mockOs = system;
    mockPushStatus = 'denied';
    // The second button is "Cancel": the user refuses again whenever asked.
    const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation(({ buttons }) => buttons?.[1].onPress?.());
    const store = createStore();
    store.dispatch(setNotifSetting(remind('18:00', '18:00')));
    await updatePlannerNotificationsForDays(plan, remind('18:00', '18:00'));
    renderHook(() => useUpToDatePlannerNotifications(plan), {
      wrapper: ({ children }) => createElement(Provider, { store, children }),
    });
    const change = (settings: NotifSetting) =>
      act(async () => {
        store.dispatch(setNotifSetting(settings));
        await jest.advanceTimersByTimeAsync(10);
      });

    // Only what is switched off changes.
    await change(remind('18:00'));
    // Switching the weekend off needs no permission, and Saturday's reminder is cancelled without
    // a question.
    expect(showAlert).not.toHaveBeenCalled();
    expect(getReminders()).toEqual(['planner_2026-01-05 18:00', 'planner_2026-01-06 18:00']);

    await change(remind('20:00'));
    expect(showAlert.mock.calls).toMatchObject([[{ title: 'Necessary permission' }]]);
    // The new time was refused, so the reminders keep their old one.
    expect(getReminders()).toEqual(['planner_2026-01-05 18:00', 'planner_2026-01-06 18:00']);

    await change(remind());
    // Still the one alert from before: switching everything off doesn't ask.
    expect(showAlert).toHaveBeenCalledTimes(1);
    expect(getReminders()).toEqual([]);
    showAlert.mockRestore();
  },
);

it("cancels the last user's reminders when somebody else signs in", async () => {
  const store = createStore();
  const signIn = (id: string) =>
    act(async () => {
      store.dispatch(setUser({ id, firstName: null, gender: null, createdAt: '2026-01-01T00:00:00Z', locale: 'en' }));
      await jest.advanceTimersByTimeAsync(10);
    });
  renderHook(useCancelOthersReminders, { wrapper: ({ children }) => createElement(Provider, { store, children }) });
  await signIn('ada');
  await updatePlannerNotificationsForDays(plan, remind('18:00'));
  await signIn('ada');
  // The same user signing in again keeps both reminders, Monday's and Tuesday's.
  expect(mockSchedule.size).toBe(2);
  await signIn('bob');
  expect(mockSchedule.size).toBe(0);
});

// 250 days from 1 February on. Noon keeps the UTC date of `toISOString` on the local day in nearly
// all time zones.
it('cancels many reminders in batches', async () => {
  const days = Array.from({ length: 250 }, (_, index) =>
    planDay(new Date(2026, 1, 1 + index, 12).toISOString().slice(0, 10), 'VIDEO'),
  );
  await updatePlannerNotificationsForDays(days, remind('18:00', '18:00'));
  expect(mockSchedule.size).toBe(250);

  // The same days, now without events, so that each of the reminders is in excess.
  await updatePlannerNotificationsForDays(
    days.map(({ day }) => planDay(day)),
    remind('18:00', '18:00'),
  );

  expect(mockSchedule.size).toBe(0);
  // 250 ids make two full batches of 100 and a rest of 50.
  expect(jest.mocked(localNotifications.cancel).mock.calls.map(([ids]) => ids.length)).toEqual([100, 100, 50]);
});

it("answers the server's news of changed days", async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const receive = (data: PushMessage['data']) => handleDataMessage({ data }, remind('18:00'));

  // Three messages that must change nothing: another type, JSON that breaks off, and a day without
  // its list of events. None of them may throw either.
  await receive({ type: 'something_else', updatedDays: [planDay(monday, 'VIDEO')] });
  await receive({ type: 'planner_event_change', updatedDays: '[{"day":' });
  await receive({ type: 'planner_event_change', updatedDays: [{ day: monday }] });
  expect(getReminders()).toEqual([]);

  // The days as JSON text, the other form that is accepted.
  await receive({ type: 'planner_event_change', updatedDays: JSON.stringify([planDay(monday, 'VIDEO')]) });
  expect(getReminders()).toEqual(['planner_2026-01-05 18:00']);
  // No screen has chosen the language, which is French until the app speaks several.
  expect(mockSchedule.get('planner_2026-01-05')?.title).toBe('C’est l’heure de ton entraînement du jour 💪');
});
