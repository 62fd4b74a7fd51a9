import { env } from '~/platform/env';

export const firebaseDynamicLinkMainCustomDomainPrefix = `https://${env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN}`;
export const deeplinkSimpleSchemePrefix = `${env.DEEPLINK_SIMPLE_SCHEME}://`;

/** What the app's own links begin with. */
export const linkingPrefixes = [firebaseDynamicLinkMainCustomDomainPrefix, deeplinkSimpleSchemePrefix];

/** What follows the prefix, without leading slashes. Nothing for a link that isn't the app's. */
export function getLinkPath(link: string) {
  const prefix = linkingPrefixes.find(one => link.startsWith(one));
  if (prefix === undefined) return undefined;
  const path = link.slice(prefix.length);
  // The domain may only be the beginning of another one.
  if (prefix === firebaseDynamicLinkMainCustomDomainPrefix && !/^($|[/?#])/.test(path)) return undefined;
  return path.replace(/^\/+/, '');
}
