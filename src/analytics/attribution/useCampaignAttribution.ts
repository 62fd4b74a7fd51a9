import { useEffect, useState } from 'react';
import { handleError } from '~/core/errors/handleError';
import { type CampaignAttribution, getCampaignAttribution } from './campaignAttribution';

/** The campaign from which this installation came, if any. */
export function useCampaignAttribution() {
  const [campaignAttribution, setCampaignAttribution] = useState<CampaignAttribution>();
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    getCampaignAttribution()
      .then(setCampaignAttribution)
      .catch(error =>
        handleError({ record: { error, context: 'useCampaignAttribution' }, errorMessageAlreadyShown: true }),
      )
      .finally(() => setIsLoading(false));
  }, []);

  return { campaignAttribution, isLoading };
}
