/*
 * Decides where a pressed notification leads. Pushed and local ones end in the same step, which
 * tries a deeplink first, then an external address, then a path of the web app. A deeplink is
 * returned for the caller to follow, while the other two are opened here and give undefined. For a
 * pushed message the deeplink counts only if the app's version is high enough.
 */
import { isVersionAtLeast } from '~/core/utils/isVersionAtLeast';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { openWebAppUrl } from '~/navigation/openWebAppUrl';
import { env } from '~/platform/env';
import type { PressedNotification } from '~/platform/localNotifications/types';
import type { PushMessage } from '~/platform/pushMessages/types';

/** What a notification's data say about its press, each a text. */
type Data = Record<string, unknown>;

const getText = (data: Data, key: string) => {
  const value = data[key];
  // An empty text counts as missing, so the next target gets its turn.
  return typeof value === 'string' && value !== '' ? value : undefined;
};

/**
 * No minimum suits every version; one that isn't a text suits none.
 */
const isForThisVersion = ({ deeplinkMinimumAppVersion: minimum }: Data) =>
  minimum === undefined || (typeof minimum === 'string' && isVersionAtLeast(env.VERSION, minimum));

/** Whether pressing a message would do anything. */
export function canHandleFirebaseNotificationOpen({ data }: PushMessage) {
  if (!data) return false;
  // The minimum version bears on the deeplink alone.
  const isLinked = !!getText(data, 'deeplink') && isForThisVersion(data);
  return isLinked || !!getText(data, 'externalUrlRedirection') || !!getText(data, 'webAppPathRedirection');
}

/** Both give the link that the press leads to. Any other target they open themselves. */
export async function handleFirebaseNotificationOpen(message?: PushMessage) {
  if (!message?.data) return undefined;
  if (isForThisVersion(message.data)) return open(message.data);

  if (getText(message.data, 'deeplink')) {
    console.warn('Deeplink minimum app version does not match, fallback to other methods...');
  }
  // Without its deeplink the message falls through to its other targets.
  return open({ ...message.data, deeplink: undefined });
}

export async function handleLocalNotificationOpen(notification?: PressedNotification) {
  return notification && open(notification.data);
}

async function open(data: Data) {
  const deeplink = getText(data, 'deeplink');
  if (deeplink) return { deeplink };

  const address = getText(data, 'externalUrlRedirection');
  const webAppPath = getText(data, 'webAppPathRedirection');
  if (address) await checkAndOpenUrl(address);
  else if (webAppPath) await openWebAppUrl(webAppPath, data.withWebAppAuthentication === 'true');
  return undefined;
}
