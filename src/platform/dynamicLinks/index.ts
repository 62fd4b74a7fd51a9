import { env } from '~/platform/env';
import { os } from '~/platform/os';
import { systemLinks } from '~/platform/systemLinks';
import { getFromService, postToService } from '../services/postToService';

/** A link as it was opened: what stands behind it, and the oldest app that it works with. */
export type DynamicLink = {
  url: string;
  /** A build number on Android, a version on iOS. */
  minimumAppVersion?: number | string;
};

export type ShortLinkParameters = {
  /** "https://" and the domain of the links. */
  domainUriPrefix: string;
  link: string;
  androidPackageName?: string;
  iosBundleId?: string;
  iosAppStoreId?: string;
  /** Where other devices go. */
  fallbackUrl: string;
  social: { title?: string; descriptionText?: string; imageUrl?: string };
};

const LONGEST_WAIT_AT_START = 10_000;

const SHORT_PATH = /^\/l\/(\w+)$/;

function getMinimumAppVersion(parameters: URLSearchParams) {
  if (os === 'ios') return parameters.get('imv') ?? undefined;
  const build = parameters.get('amv');
  return build === null ? undefined : Number(build);
}

/** A short link stands for what the service knows, a long one holds its target, and any other is its own. */
async function resolve(link: string | null, timeout?: number): Promise<DynamicLink | null> {
  if (!link?.startsWith(`https://${env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN}/`)) return null;

  const { pathname, searchParams } = new URL(link);
  // A sign-in provider's answer: its own listener takes it.
  if (pathname === '/socialSignIn') return null;
  const suffix = SHORT_PATH.exec(pathname)?.[1];
  if (suffix) return { url: (await getFromService<ShortLinkParameters>(`links/${suffix}`, { timeout })).link };
  return { url: searchParams.get('link') ?? link, minimumAppVersion: getMinimumAppVersion(searchParams) };
}

/** Links of the app's own web domain, which open the app on a phone and the web elsewhere. */
export const dynamicLinks = {
  /** The one that started the app, if one did. The first screen waits for it. */
  getInitialLink: async () => resolve(await systemLinks.getInitialLink(), LONGEST_WAIT_AT_START),

  /** Tells each one that is opened while the app runs, or why it leads nowhere. Gives the function that ends it. */
  onLink(listener: (link: DynamicLink) => void, onFailure: (error: unknown) => void) {
    return systemLinks.onLink(async url => {
      try {
        const link = await resolve(url);
        if (link) listener(link);
      } catch (error) {
        onFailure(error);
      }
    });
  },

  /** Fails when the service does not answer. */
  async createShortLink(parameters: ShortLinkParameters) {
    const { shortLink } = await postToService<{ shortLink: string }>('links', parameters);
    return shortLink;
  },
};
