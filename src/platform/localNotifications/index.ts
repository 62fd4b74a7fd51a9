import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  cancelAllScheduledNotificationsAsync,
  cancelScheduledNotificationAsync,
  DEFAULT_ACTION_IDENTIFIER,
  dismissAllNotificationsAsync,
  getAllScheduledNotificationsAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationRequest,
  type NotificationResponse,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { createQueue } from '~/platform/createQueue';
import type { LocalNotification, LocalNotifications, PressedNotification } from './types';

const isFromServer = ({ trigger }: NotificationRequest) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

const SILENT_IN_APP_KEY = 'isSilentInApp';

/** While the app is open the system asks whether to show a notification: ours are, the app shows those of the server itself. */
setNotificationHandler({
  handleNotification: async ({ request }) => {
    const isShown = !isFromServer(request);
    const shouldPlaySound = isShown && !request.content.data?.[SILENT_IN_APP_KEY];
    return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound, shouldSetBadge: false };
  },
});

/** A change of mind must not overtake the schedule that it takes back. */
const inOrder = createQueue();

/** Systems tell of a schedule in different shapes, so its time travels with the data. */
const DATE_KEY = 'scheduledFor';

async function post({ id, title, body, channel, isSilentInApp, data }: LocalNotification, date: Date) {
  await setNotificationChannelAsync(channel.id, {
    name: channel.name,
    importance: AndroidImportance.HIGH,
    ...(channel.sound && { sound: channel.sound }),
  });
  await scheduleNotificationAsync({
    identifier: id,
    content: {
      title,
      body,
      sound: true,
      color: '#FFFFFF',
      data: {
        ...data,
        ...(isSilentInApp && { [SILENT_IN_APP_KEY]: true }),
        [DATE_KEY]: date.getTime(),
      },
    },
    trigger: { type: SchedulableTriggerInputTypes.DATE, date, channelId: channel.id },
  });
}

function getPressed({ notification, actionIdentifier }: NotificationResponse): PressedNotification | undefined {
  const { request } = notification;
  if (isFromServer(request) || actionIdentifier !== DEFAULT_ACTION_IDENTIFIER) return undefined;
  return { id: request.identifier, data: request.content.data ?? {} };
}

export const localNotifications: LocalNotifications = {
  isAllowed: async () => (await getPermissionsAsync()).granted,
  requestPermission: async () =>
    (await requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } })).granted,

  schedule: ({ date, ...notification }) => inOrder(() => post(notification, date)),
  getScheduled: () =>
    inOrder(async () => {
      const requests = await getAllScheduledNotificationsAsync();
      return requests.flatMap(({ identifier, content }) => {
        const { [DATE_KEY]: date, ...data } = content.data ?? {};
        return typeof date === 'number' ? [{ id: identifier, date: new Date(date), data }] : [];
      });
    }),
  cancel: ids => inOrder(async () => void (await Promise.all(ids.map(cancelScheduledNotificationAsync)))),
  cancelAll: () =>
    inOrder(async () => {
      await cancelAllScheduledNotificationsAsync();
      await dismissAllNotificationsAsync();
    }),

  onPress(listener) {
    const subscription = addNotificationResponseReceivedListener(response => {
      const pressed = getPressed(response);
      if (pressed) listener(pressed);
    });
    return () => subscription.remove();
  },
  getInitialPress() {
    const response = getLastNotificationResponse();
    return response ? getPressed(response) : undefined;
  },
};
