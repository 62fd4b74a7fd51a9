import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { i18n } from '~/core/translations/i18n';
import { alarmLimits } from '~/platform/alarmLimits';
import { showAlert } from '~/platform/alert';
import type { AlertButton } from '~/platform/alert/types';
import { device } from '~/platform/device';
import { env } from '~/platform/env';
import { localNotifications } from '~/platform/localNotifications';
import type { LocalNotification, NotificationChannel } from '~/platform/localNotifications/types';
import { os } from '~/platform/os';
import { storage } from '~/platform/storage';
import { getNotificationAuthStatus, requestPushNotificationPermission } from './pushPermission';

type Kind = {
  channel: NotificationChannel;
  /** Joins the data of every notification of the kind. */
  data?: Record<string, unknown>;
};

export const notificationKinds = {
  planner: {
    channel: { id: 'Planner', name: 'Planner' },
    data: { deeplink: `${env.DEEPLINK_SIMPLE_SCHEME}://mySpace?focusOn=planner` },
  },
  stepByStep: { channel: { id: 'Timer des recettes', name: 'Timer des recettes', sound: 'wecker.mp3' } },
  exerciseRest: { channel: { id: 'Exercise rest time', name: 'Fin du temps de repos des exercices' } },
} satisfies Record<string, Kind>;

export type NotificationKind = keyof typeof notificationKinds;

type Content = Omit<LocalNotification, 'channel'>;

function complete(kind: NotificationKind, content: Content): LocalNotification {
  const { channel, data }: Kind = notificationKinds[kind];
  return { ...content, channel, data: { ...content.data, ...data } };
}

/** The user has said no. */
export type PermissionError = 'NO_EXACT_ALARM_PERMISSION' | 'NO_NOTIFICATION_PERMISSION';

/** Asks before a page of the system does. */
function askToEnable(title: string, message: string | undefined, refusal: PermissionError) {
  return new Promise<void>((resolve, reject) => {
    const buttons: AlertButton[] = [
      { text: i18n._('Enable'), onPress: resolve },
      { text: i18n._('Cancel'), style: 'cancel', onPress: () => reject(new Error(refusal)) },
    ];
    showAlert({ title, message, buttons });
  });
}

/**
 * Fails with a `PermissionError`. Android delivers a scheduled notification in time only as an exact alarm. iOS asks once
 * and says nothing later on: `afterRefusal` leads those who have refused to its settings.
 */
export async function requestNotificationPermission({ afterRefusal = false } = {}) {
  if (os === 'ios' && !(afterRefusal && (await getNotificationAuthStatus()) === 'denied')) {
    await localNotifications.requestPermission();
    return;
  }
  const isAllowed = await localNotifications.isAllowed();
  if (!alarmLimits.areExactAlarmsAllowed()) {
    const title = i18n._('You need to enable exact alarms for this feature to work');
    await askToEnable(title, undefined, 'NO_EXACT_ALARM_PERMISSION');
    await alarmLimits.openExactAlarmSettings();
  }
  if (!isAllowed) {
    const message = i18n._('You need to enable notifications for this feature to work');
    await askToEnable(i18n._('Necessary permission'), message, 'NO_NOTIFICATION_PERMISSION');
    await requestPushNotificationPermission(true);
  }
}

/** Replaces the one with the same id. */
export async function createOrUpdateScheduledNotification(
  kind: NotificationKind,
  date: Date,
  content: Content,
  { skipPermissionRequest = false } = {},
) {
  if (!skipPermissionRequest) await requestNotificationPermission();
  await localNotifications.schedule({ ...complete(kind, content), date });
}

const REPAIR_KEY = AsyncStorageKey.android_triedNotifeeAndroid13Workaround;
const ANDROID_13 = 33;

/**
 * The notifications that are still to come. From Android 13 on, an older version of the app may have left some that
 * can't be read: then all are cancelled, once.
 */
export async function safeGetTriggerNotifications() {
  try {
    return await localNotifications.getScheduled();
  } catch (error) {
    const isRepairable = os === 'android' && (device.apiLevel ?? 0) >= ANDROID_13;
    if (!isRepairable || (await storage.getItem(REPAIR_KEY)) !== null) throw error;
    await localNotifications.cancelAll();
    await storage.setItem(REPAIR_KEY, new Date().toISOString());
    return localNotifications.getScheduled();
  }
}
