/*
 * Writes invitation links by putting text together, without any request. The room's path and query
 * are built first and serve twice: as the app's deep link and as the web address for devices
 * without the app. Both then become parameters of an outer link on the dynamic link domain, so the
 * inner query is encoded a second time.
 */
import type { Environment } from '~/platform/env';

/**
 * Numbers and booleans are written as text, so false and 0 stay in the query; only null and
 * undefined drop out.
 */
type Values = Record<string, string | number | boolean | null | undefined>;

/** These count as plain in addresses, but not everywhere: links are found in texts. */
const encode = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, sign => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/** In the given order. What is absent is left out. */
export const writeQuery = (values: Values) =>
  Object.entries(values)
    .flatMap(([key, value]) => (value === undefined || value === null ? [] : `${encode(key)}=${encode(String(value))}`))
    .join('&');

type LongLink = {
  /** For devices without the app. */
  webUrl: string;
  /** In the app's table of addresses. */
  deeplinkPath: string;
  android?: { fallbackLink?: string; minimumVersion?: number };
  ios?: {
    fallbackLink?: string;
    customScheme?: string;
    iPadFallbackLink?: string;
    iPadBundleId?: string;
    minimumVersion?: string;
  };
  navigation?: { forcedRedirectEnabled?: boolean };
  social?: { title?: string; descriptionText?: string; imageUrl?: string };
  analytics?: { source?: string; medium?: string; campaign?: string; term?: string; content?: string };
};

/**
 * Just the settings that a link needs, so a test can pass a small object in place of the whole
 * environment.
 */
type LinkEnvironment = Pick<
  Environment,
  'WEB_URL' | 'FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN' | 'ANDROID_APP_ID' | 'IOS_APP_ID' | 'IOS_APP_STORE_ID'
>;

/** A link that holds all it needs: no service is asked for it. */
export function generateLongDynamicLink(
  { webUrl, deeplinkPath, android, ios, navigation, social, analytics }: LongLink,
  env: LinkEnvironment,
) {
  const prefix = `https://${env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN}`;
  // The order of keys here is the order in the link. Absent options give undefined and vanish, and
  // an empty store id is turned into undefined for the same reason, as writeQuery would otherwise
  // write isi with no value.
  const query = writeQuery({
    link: `${prefix}/${deeplinkPath}`,
    apn: env.ANDROID_APP_ID,
    afl: android?.fallbackLink,
    amv: android?.minimumVersion,
    ibi: env.IOS_APP_ID,
    ifl: ios?.fallbackLink,
    ius: ios?.customScheme,
    ipfl: ios?.iPadFallbackLink,
    ipbi: ios?.iPadBundleId,
    isi: env.IOS_APP_STORE_ID || undefined,
    imv: ios?.minimumVersion,
    efr: navigation?.forcedRedirectEnabled ? 1 : undefined,
    ofl: webUrl,
    st: social?.title,
    sd: social?.descriptionText,
    si: social?.imageUrl,
    utm_source: analytics?.source,
    utm_medium: analytics?.medium,
    utm_campaign: analytics?.campaign,
    utm_term: analytics?.term,
    utm_content: analytics?.content,
  });
  return `${prefix}/?${query}`;
}

/**
 * The token is required here, so a room without one must be made public before a link is built.
 */
type Invitation = { roomId: string; publicInviteToken: string; senderFirstName?: string | null; videoId: string };

/** Opens the room for whoever follows it. */
export function generateRoomPublicDynamicLink(
  { roomId, publicInviteToken, senderFirstName, videoId }: Invitation,
  { env }: { env: LinkEnvironment },
) {
  // Encoded once here and again by generateLongDynamicLink: a token a+b reads a%2Bb in this path
  // and a%252Bb in the final link. An empty first name is left out like a missing one.
  const room = `room/${roomId}?${writeQuery({
    initiator: false,
    publicInviteToken,
    senderFirstName: senderFirstName || undefined,
    videoId,
  })}`;
  return generateLongDynamicLink(
    {
      webUrl: `${env.WEB_URL}/${room}`,
      deeplinkPath: room,
      android: { minimumVersion: 300050 },
      ios: { minimumVersion: '3.0.50' },
    },
    env,
  );
}
