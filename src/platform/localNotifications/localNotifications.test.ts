import type { LocalNotifications } from './types';

const DAY = 86_400_000;
const notification = { id: 'planner', title: 'Today', body: 'Training', channel: { id: 'planner', name: 'Planner' } };

const mockRequests = new Map<string, { identifier: string }>();
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => {},
  setNotificationChannelAsync: () => new Promise(resolve => setTimeout(resolve, 10)),
  scheduleNotificationAsync: async (request: { identifier: string }) => mockRequests.set(request.identifier, request),
  cancelScheduledNotificationAsync: async (id: string) => mockRequests.delete(id),
  getAllScheduledNotificationsAsync: async () => [...mockRequests.values()],
  AndroidImportance: {},
  SchedulableTriggerInputTypes: {},
}));

it('takes back on a phone what is still being scheduled, and tells when the rest comes', async () => {
  const { localNotifications }: { localNotifications: LocalNotifications } = require('./index');
  const date = new Date(Date.now() + DAY);

  localNotifications.schedule({ ...notification, date, data: { isOnlyRecipe: 1 } });
  localNotifications.schedule({ ...notification, id: 'other', date });
  localNotifications.cancel(['other']);

  expect(await localNotifications.getScheduled()).toEqual([{ id: 'planner', date, data: { isOnlyRecipe: 1 } }]);
});

it('shows a notification in the browser at its time, however far away', async () => {
  jest.useFakeTimers();
  const shown = jest.fn();
  class BrowserNotification {
    static permission = 'granted';
    constructor(title: string) {
      shown(title);
    }
  }
  Object.assign(window, { Notification: BrowserNotification });
  const { localNotifications }: { localNotifications: LocalNotifications } = require('./index.web');

  await localNotifications.schedule({ ...notification, date: new Date(Date.now() + 40 * DAY) });
  await localNotifications.schedule({ ...notification, id: 'other', title: 'Other', date: new Date(Date.now() + DAY) });
  await localNotifications.cancel(['other']);
  jest.advanceTimersByTime(40 * DAY - 1);
  expect(shown).not.toHaveBeenCalled();

  jest.advanceTimersByTime(1);
  expect(shown.mock.calls).toEqual([['Today']]);
  expect(await localNotifications.getScheduled()).toEqual([]);
});
