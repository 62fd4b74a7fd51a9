import { env } from '~/platform/env';
import { os } from '~/platform/os';

const isLocal = env.API_BASE_URL.includes('//localhost');
/** Beside the local back end it is a stand-in for the site, which shows the demo's own films. */
const address = isLocal ? `${env.API_BASE_URL}/media/site` : 'https://www.youtube.com';
const embedAddresses = [`${address}/embed/`, 'https://www.youtube-nocookie.com/embed/'];

/** The site that some videos are kept on. */
export const videoSite = {
  /** Defines the player that other pages embed. */
  script: `${address}/iframe_api`,
  isEmbedAddress: (url: string) => embedAddresses.some(start => url.startsWith(start)),
  terms: 'https://www.youtube.com/t/terms',
  /** The address of the page that embeds the player, by which the site knows the app. It refuses pages without one. */
  referrer: isLocal
    ? `${address}/`
    : `https://${os === 'android' ? env.ANDROID_APP_ID : env.IOS_APP_ID}/`.toLowerCase(),
};
