import { createBatchSender } from '../services/createBatchSender';

export type EventParameters = Record<string, string | number | boolean | null | undefined>;

export type ConsentMode = {
  analytics_storage: boolean;
  ad_storage: boolean;
  ad_user_data: boolean;
  ad_personalization: boolean;
};

const sender = createBatchSender('appAnalytics');

/** What is known of the user now; every entry carries it. */
let userId: string | undefined;
let consentMode: ConsentMode | undefined;

function logEvent(name: string, parameters?: EventParameters) {
  sender.add({ name, parameters, userId, consentMode });
}

/** App analytics. Collects nothing until it is switched on. */
export const appAnalytics = {
  setCollectionEnabled: sender.setEnabled,

  setConsentMode(mode: ConsentMode) {
    consentMode = mode;
  },

  /** Null once nobody is signed in. */
  setUserId(id: string | null) {
    userId = id ?? undefined;
  },

  /** Null clears a property. */
  setUserProperties(userProperties: Record<string, string | null>) {
    sender.add({ userProperties, userId, consentMode });
  },

  logEvent,
  logScreenView: (screenName: string) => logEvent('screen_view', { screen_name: screenName }),
  logLogin: (parameters: { method: string }) => logEvent('login', parameters),
  logSignUp: (parameters: { method: string }) => logEvent('sign_up', parameters),
  logCampaignDetails: (parameters: EventParameters) => logEvent('campaign_details', parameters),
  logAppOpen: () => logEvent('app_open'),
};
