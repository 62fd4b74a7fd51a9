/*
 * Turns what `expo-notifications` reports into the app's own statuses, tokens and messages.
 * Permission answers go through `getStatus`. Arriving notifications, presses and the press that
 * started the app go through `toMessage`, which lets pushes pass and drops the rest. The
 * background handler takes another way: a named task that gets the payload's data alone.
 */
import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  DEFAULT_ACTION_IDENTIFIER,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  type NotificationRequest,
  type NotificationResponse,
  type NotificationTaskPayload,
  registerTaskAsync,
  requestPermissionsAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import type { PushMessage, PushMessages, PushStatus } from './types';

const BACKGROUND_TASK = 'push-message';

const iosStatuses: Record<IosAuthorizationStatus, PushStatus> = {
  [IosAuthorizationStatus.NOT_DETERMINED]: 'notDetermined',
  [IosAuthorizationStatus.DENIED]: 'denied',
  [IosAuthorizationStatus.AUTHORIZED]: 'authorized',
  [IosAuthorizationStatus.PROVISIONAL]: 'provisional',
  [IosAuthorizationStatus.EPHEMERAL]: 'ephemeral',
};

function getStatus({ granted, ios }: NotificationPermissionsStatus): PushStatus {
  // `granted` can't tell a provisional permission from a full one, so the iOS status decides
  // wherever there is one.
  if (ios) return iosStatuses[ios.status];
  return granted ? 'authorized' : 'denied';
}

/** Nothing for the app's own notifications, which come the same way. */
function toMessage({ content: { title, body, data }, trigger }: NotificationRequest): PushMessage | undefined {
  // A trigger may be null or have no `type`, so both are ruled out before the comparison.
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return undefined;
  // Without a title and a body the message only carries data. With just one of them, the null one
  // becomes undefined.
  return {
    notification: title || body ? { title: title ?? undefined, body: body ?? undefined } : undefined,
    // Only iOS has a payload, with the server's data beside its own.
    data: trigger.payload ?? data,
  };
}

/**
 * Pressing the notification itself has the default identifier. A press on an action button has
 * another and gives nothing.
 */
const toPressedMessage = ({ actionIdentifier, notification }: NotificationResponse) =>
  actionIdentifier === DEFAULT_ACTION_IDENTIFIER ? toMessage(notification.request) : undefined;

export const pushMessages: PushMessages = {
  available: true,

  async getPermission() {
    const permission = await getPermissionsAsync();
    return { status: getStatus(permission), canAskAgain: permission.canAskAgain };
  },
  requestPermission: async ({ provisional } = { provisional: false }) =>
    getStatus(await requestPermissionsAsync({ ios: { allowAlert: true, allowProvisional: provisional } })),

  getToken: async () => String((await getDevicePushTokenAsync()).data),

  onTokenRefresh(listener) {
    const subscription = addPushTokenListener(({ data }) => listener(String(data)));
    return () => subscription.remove();
  },
  onMessage(listener) {
    const subscription = addNotificationReceivedListener(({ request }) => {
      const message = toMessage(request);
      if (message) listener(message);
    });
    return () => subscription.remove();
  },
  onOpened(listener) {
    const subscription = addNotificationResponseReceivedListener(response => {
      const message = toPressedMessage(response);
      if (message) listener(message);
    });
    return () => subscription.remove();
  },
  getInitialMessage() {
    const response = getLastNotificationResponse();
    // The same filter as in `onOpened`: a press on one of the app's own notifications gives
    // undefined here too.
    return response ? toPressedMessage(response) : undefined;
  },

  setBackgroundHandler(handler) {
    // Defined before it is registered, under the same name, by which the task is found again. It
    // lasts until the handler's promise has settled.
    defineTask<NotificationTaskPayload>(BACKGROUND_TASK, async ({ data: payload }) => {
      // Android tells of presses here too.
      if (!('actionIdentifier' in payload)) await handler({ data: payload.data });
    });
    // The caller gets no promise to wait for, so a rejection has to be caught here.
    registerTaskAsync(BACKGROUND_TASK).catch(error => console.warn('Messages in the background are not heard', error));
  },
};
