/*
 * Filters the reports of the attribution service: those without a user, without a campaign or
 * equal to the last stored one end here. The others are stored, which also logs them to analytics,
 * and then sent to the server with the device's id.
 */
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { client } from '~/core/client/client';
import { sendChange } from '~/core/client/sendChange';
import type { Attribution } from '~/platform/attribution';
import { identity } from '~/platform/identity';
import { adaptAdjustAttributionToCampaignAttribution, type CampaignAttribution } from './campaignAttribution';
import { campaignAttributionStore } from './campaignAttributionStore';
import { attributeCampaignMutation } from './documents';

const areEqual = (a: CampaignAttribution, b: CampaignAttribution) =>
  a.source === b.source && a.campaign === b.campaign && a.content === b.content && a.term === b.term;

/** Tells the server once of each new campaign. Signing in does it for users who were signed out. */
export async function onAdjustAttribution(reported: Attribution) {
  // Leaves before anything is stored, so the same campaign still counts as new once somebody is
  // signed in.
  if (!identity.currentUser) return;
  const attribution = adaptAdjustAttributionToCampaignAttribution(reported);
  if (!attribution) return;
  const last = await campaignAttributionStore.getLastCampaignAttribution();
  if (last && areEqual(last, attribution)) return;

  // Comes before the id and the server are awaited, so a repeated report arriving meanwhile
  // already finds its equal.
  campaignAttributionStore.setLastCampaignAttribution(attribution);
  const variables = { campaignAttribution: { ...attribution, adjustId: await getAdjustId() } };
  const context = { ignoreNetworkError: true, silentErrorHandling: true, changesNothingShown: true };
  await sendChange(client, attributeCampaignMutation, variables, { context });
}
