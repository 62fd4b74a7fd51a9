import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { i18n } from '~/core/translations/i18n';
import { showAlert } from '~/platform/alert';
import { os } from '~/platform/os';
import { pushMessages } from '~/platform/pushMessages';
import type { PushStatus } from '~/platform/pushMessages/types';
import { storage } from '~/platform/storage';
import { systemLinks } from '~/platform/systemLinks';

const HAS_ASKED_KEY = AsyncStorageKey.android_hasAskedPushNotificationPermissionOnce;

/** Android calls the permission denied before anybody was asked for it. */
export async function getNotificationAuthStatus(): Promise<PushStatus> {
  const { status, canAskAgain } = await pushMessages.getPermission();
  const mayBeUnasked = os === 'android' && status === 'denied' && canAskAgain;
  return mayBeUnasked && (await storage.getItem(HAS_ASKED_KEY)) === null ? 'notDetermined' : status;
}

export async function baseRequestNotification() {
  await Promise.all([pushMessages.requestPermission(), storage.setItem(HAS_ASKED_KEY, 'true')]);
  return getNotificationAuthStatus();
}

/**
 * Asks for the permission. Once it was refused the system asks no more: then its settings are opened, if wanted, and
 * the answer is known when the user comes back.
 */
export async function requestPushNotificationPermission(openSettingsIfDenied: boolean) {
  const status = await getNotificationAuthStatus();
  if (status !== 'denied') return baseRequestNotification();
  if (!openSettingsIfDenied) return status;

  await systemLinks
    .openSettings()
    .catch(() => showAlert({ title: i18n._('Please open your phone settings to allow notifications') }));
  return undefined;
}
