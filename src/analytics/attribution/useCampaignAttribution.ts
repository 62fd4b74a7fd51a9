/*
 * Reads the campaign once, when the component mounts, and keeps it in state with a loading flag.
 */
import { useEffect, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { type CampaignAttribution, getCampaignAttribution } from './campaignAttribution';

/** The campaign from which this installation came, if any. */
export function useCampaignAttribution() {
  const [campaignAttribution, setCampaignAttribution] = useState<CampaignAttribution>();
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    // Loading ends after a failure too, so a missing campaign means something only once
    // `isLoading` is false.
    getCampaignAttribution()
      .then(setCampaignAttribution)
      .catch(recordSilently('useCampaignAttribution'))
      .finally(() => setIsLoading(false));
  }, []);

  return { campaignAttribution, isLoading };
}
