/*
 * Holds the mutation that sends a campaign to the server.
 */
import { graphql } from '~/core/graphql';

export const attributeCampaignMutation = graphql(`
  mutation attributeCampaign($campaignAttribution: CampaignAttributionInput!) {
    attributeCampaign(campaignAttribution: $campaignAttribution)
  }
`);
