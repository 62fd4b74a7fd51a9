/*
 * Turns a report of the attribution service into the four fields that are stored and sent, or into
 * undefined if it names no campaign.
 */
import { type Attribution, attribution } from '~/platform/attribution';

/** From which advertisement the installation came. */
export type CampaignAttribution = {
  source: string | null;
  campaign: string | null;
  content: string | null;
  term: string | null;
};

const NETWORKS_WITHOUT_CAMPAIGN = ['Organic', 'Unattributed', 'No User Consent'];

export function adaptAdjustAttributionToCampaignAttribution(
  reported: Attribution | undefined,
): CampaignAttribution | undefined {
  // One of the two is enough. An ad group or a creative alone is not.
  if (!reported?.network && !reported?.campaign) return undefined;
  const { network, campaign, adgroup, creative } = reported;
  if (network && NETWORKS_WITHOUT_CAMPAIGN.includes(network)) return undefined;
  // `||` rather than `??`, so that an empty text also becomes null.
  return { source: network || null, campaign: campaign || null, content: adgroup || null, term: creative || null };
}

/** What the attribution service knows now; nothing while it is off. */
export const getCampaignAttribution = async () =>
  adaptAdjustAttributionToCampaignAttribution(await attribution.getAttribution());
