import { analytics } from '~/analytics/analytics';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { storage } from '~/platform/storage';
import { type CampaignAttribution, getCampaignAttribution } from './campaignAttribution';

class CampaignAttributionStore {
  private lastCampaignAttribution: CampaignAttribution | undefined;

  setLastCampaignAttribution(attribution: CampaignAttribution) {
    const { source, campaign, content, term } = attribution;
    this.lastCampaignAttribution = attribution;
    void analytics.logCampaignDetails({
      campaign: campaign ?? 'unknown',
      source: source ?? 'unknown',
      medium: 'unknown',
      ...(content && { content }),
      ...(term && { term }),
    });
    storage
      .setItem(AsyncStorageKey.lastCampaignAttribution, JSON.stringify({ source, campaign, content, term }))
      .catch(error => console.warn('The campaign will be reported again after the next start', error));
  }

  async getLastCampaignAttribution() {
    if (!this.lastCampaignAttribution) {
      const stored = await storage.getItem(AsyncStorageKey.lastCampaignAttribution);
      // One set during the read is newer.
      if (stored) this.lastCampaignAttribution ??= JSON.parse(stored);
    }
    return this.lastCampaignAttribution;
  }
}

/** The last campaign that was reported from this device, whoever was signed in. */
export const campaignAttributionStore = new CampaignAttributionStore();

/** For signing in and up: the campaign goes to the server with the user. */
export async function getAndStoreAdjustAttribution() {
  const attribution = await getCampaignAttribution();
  if (attribution) campaignAttributionStore.setLastCampaignAttribution(attribution);
  return attribution;
}
