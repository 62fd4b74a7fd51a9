/*
 * Handles links inside a browser page, sorted by their scheme. The app's own go straight to the
 * listeners, web pages open in a new tab, and mail and phone links are left to the browser.
 */
import { env } from '~/platform/env';
import { createListeners } from '../createListeners';
import type { SystemLinks } from './types';

const OWN_SCHEME = `${env.DEEPLINK_SIMPLE_SCHEME}:`;
const PAGE_SCHEMES = ['https:', 'http:'];
const OTHER_SCHEMES = ['mailto:', 'tel:'];

const ownLinks = createListeners<string>();

/**
 * Keeps the colon, as the lists above do. A link without one gives an empty text, which matches no
 * scheme, so `open` throws.
 */
const getScheme = (link: string) => link.slice(0, link.indexOf(':') + 1).toLowerCase();

/** The page's address stands for the link that started the app. The browser knows nothing of the app's scheme. */
export const systemLinks: SystemLinks = {
  async getInitialLink() {
    const { pathname, search } = window.location;
    // The path brings its own slash: "/a?b=1" ends up as "///a?b=1" after the scheme.
    return pathname === '/' ? null : `${OWN_SCHEME}//${pathname}${search}`;
  },
  onLink: ownLinks.add,
  async open(link) {
    const scheme = getScheme(link);
    if (scheme === OWN_SCHEME) ownLinks.emit(link);
    else if (PAGE_SCHEMES.includes(scheme)) window.open(link, '_blank', 'noopener');
    else if (OTHER_SCHEMES.includes(scheme)) window.location.assign(link);
    else throw new Error('A page can not open such links');
  },
  async openSettings() {
    throw new Error('A page can not open the settings of the browser');
  },
};
