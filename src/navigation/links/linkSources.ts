import { handleError } from '~/core/errors/handleError';
import { handleFirebaseNotificationOpen, handleLocalNotificationOpen } from '~/notifications/openNotification';
import { dynamicLinks } from '~/platform/dynamicLinks';
import { engagement } from '~/platform/engagement';
import { localNotifications } from '~/platform/localNotifications';
import { pushMessages } from '~/platform/pushMessages';
import { systemLinks } from '~/platform/systemLinks';
import { handleDynamicLink } from './handleDynamicLink';
import { firebaseDynamicLinkMainCustomDomainPrefix } from './prefixes';

/** A source that fails has no link. */
async function ask<Link>(source: () => Promise<Link>, warning: string) {
  try {
    return await source();
  } catch (error) {
    console.warn(warning, error);
    return undefined;
  }
}

/** What stands behind a short link could not be found out. Without a word, it would seem to have done nothing. */
function tellDeadLink(error: unknown) {
  console.warn('Error when getting a dynamic link', error);
  handleError({ errorMessageKey: 'CANNOT_OPEN_URL' });
  return undefined;
}

/** The link that started the app. */
export async function baseGetInitialURL() {
  const [push, dynamicLink, systemLink, localNotification, marketingLink] = await Promise.all([
    ask(
      async () => handleFirebaseNotificationOpen(pushMessages.getInitialMessage()),
      'Error when getting or handling initial notification',
    ),
    dynamicLinks.getInitialLink().catch(tellDeadLink),
    ask(systemLinks.getInitialLink, 'Error when getting initial url'),
    ask(
      async () => handleLocalNotificationOpen(localNotifications.getInitialPress()),
      'Error when getting initial notification',
    ),
    ask(engagement.getInitialLink, 'Error when getting initial marketing link'),
  ]);
  // It decides alone, even when the app is too old for it.
  if (dynamicLink) return handleDynamicLink(dynamicLink, ({ url }) => url);
  return push?.deeplink || localNotification?.deeplink || marketingLink || systemLink || undefined;
}

/** Tells of each link that comes while the app runs. Gives the function that ends it. */
export function baseSubscribe(handler: (url: string) => void) {
  const open = (target?: { deeplink: string }) => target && handler(target.deeplink);

  const subscriptions = [
    // Links of the web domain come as dynamic links too, resolved.
    systemLinks.onLink(url => !url.startsWith(firebaseDynamicLinkMainCustomDomainPrefix) && handler(url)),
    dynamicLinks.onLink(link => handleDynamicLink(link, ({ url }) => handler(url)), tellDeadLink),
    pushMessages.onOpened(async message => open(await handleFirebaseNotificationOpen(message))),
    localNotifications.onPress(async notification => open(await handleLocalNotificationOpen(notification))),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}
