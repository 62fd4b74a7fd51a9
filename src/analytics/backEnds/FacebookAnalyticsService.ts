/*
 * Passes events and the user's id to the social network's library, and starts or stops it with the
 * user's consent. Names and properties are cut to the limits below first.
 */
import type { EventProperties } from '~/analytics/types';
import { os } from '~/platform/os';
import { socialEvents } from '~/platform/socialEvents';
import { trackingPermission } from '~/platform/trackingPermission';

const MAX_NAME_LENGTH = 100;
const MAX_PARAMETERS = 25;

/**
 * Keeps ASCII letters, digits and underscores: 'page view-2' becomes 'pageview2'.
 */
const toWord = (text: string) => text.replace(/\W/g, '');

/** The social network's app events, within their limits. */
export class FacebookAnalyticsService {
  async acceptAnalytics(isEnabled: boolean) {
    if (!isEnabled) {
      socialEvents.stop();
      return;
    }
    socialEvents.start();
    if (os === 'ios') {
      // On iOS consent alone is not enough: advertiser tracking also needs the system's
      // permission.
      socialEvents.setAdvertiserTrackingEnabled((await trackingPermission.getStatus()) === 'granted');
    }
  }

  /** Only what says something is sent: false, 0 and empty texts are left out. */
  async logEvent(name: string, properties?: EventProperties) {
    const parameters: Record<string, string | number | boolean> = {};
    // Cut before the empty values are dropped, so those count towards the 25.
    for (const [key, value] of Object.entries(properties ?? {}).slice(0, MAX_PARAMETERS)) {
      if (value) parameters[toWord(key)] = value;
    }
    socialEvents.logEvent(toWord(name).slice(0, MAX_NAME_LENGTH), properties && parameters);
  }

  async setUserId(id: string | null) {
    socialEvents.setUserId(id);
  }
}
