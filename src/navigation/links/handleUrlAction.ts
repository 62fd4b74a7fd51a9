import { requestPushNotificationPermission } from '~/notifications/pushPermission';
import { share } from '~/platform/share';
import type { SharedContent } from '~/platform/share/types';
import { getLinkPath } from './prefixes';

/** Links that do something instead of showing a screen, by their path. */
const actions: Record<string, (query: URLSearchParams) => Promise<unknown>> = {
  'action/pushNotifications/prompt': () => requestPushNotificationPermission(true),
  'action/share/text': query => shareGenericText(Object.fromEntries(query)),
};

/** Does what the link asks for, if it is such a link. */
export async function handleUrlAction(url: string) {
  const [path, ...query] = getLinkPath(url)?.split('?') ?? [];
  const act = path && Object.hasOwn(actions, path) ? actions[path] : undefined;
  await act?.(new URLSearchParams(query.join('?')));
  return { handled: act !== undefined };
}

/** Shares the address, or the message where there is none. */
export async function shareGenericText({ title, message, url }: SharedContent) {
  if (url) await share.open({ title, url });
  else if (message) await share.open({ title, message });
}
