import type { OS } from './types';

/** Both variants can be looked at in a browser: `?os=android` asks for Android's. */
export const os: OS = new URLSearchParams(window.location.search).get('os') === 'android' ? 'android' : 'ios';
