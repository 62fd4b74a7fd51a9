import type { CampaignDetails, EventProperties, UserProperties } from '~/analytics/types';
import { appAnalytics } from '~/platform/appAnalytics';

const MAX_NAME_LENGTH = 40;
const MAX_TEXT_LENGTH = 100;

function isShortEnough(value: EventProperties[string]) {
  if (typeof value !== 'string' || value.length <= MAX_TEXT_LENGTH) return true;
  console.warn('Property value', value, 'skipped because too long');
  return false;
}

/** An event that can't be logged is lost, and no concern of who logs it. */
function attempt(log: () => void) {
  try {
    log();
  } catch (error) {
    console.warn('App analytics failed', error);
  }
}

/** App analytics, within its limits. */
export class FirebaseAnalyticsService {
  async acceptAnalytics(isEnabled: boolean) {
    appAnalytics.setCollectionEnabled(isEnabled);
  }

  async logEvent(name: string, properties?: EventProperties) {
    const sent = properties && Object.entries(properties).filter(([, value]) => isShortEnough(value));
    attempt(() => appAnalytics.logEvent(name.slice(0, MAX_NAME_LENGTH), sent && Object.fromEntries(sent)));
  }

  async setCurrentScreen(name: string) {
    appAnalytics.logScreenView(name);
  }

  async setUserId(id: string | null) {
    attempt(() => appAnalytics.setUserId(id));
  }

  async setUserProperties(properties: UserProperties) {
    appAnalytics.setUserProperties(properties);
  }

  async logLogin(parameters: { method: string }) {
    attempt(() => appAnalytics.logLogin(parameters));
  }

  async logSignUp(parameters: { method: string }) {
    attempt(() => appAnalytics.logSignUp(parameters));
  }

  async logCampaignDetails(details: CampaignDetails) {
    attempt(() => appAnalytics.logCampaignDetails(details));
  }

  async logAppOpen() {
    attempt(() => appAnalytics.logAppOpen());
  }
}

/** Shared by the analytics service, which sends, and the consent gate, which switches it on and off. */
export const firebaseAnalyticsService = new FirebaseAnalyticsService();
