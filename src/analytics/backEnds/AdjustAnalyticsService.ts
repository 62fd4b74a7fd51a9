import { type Attribution, attribution } from '~/platform/attribution';
import type { Environment } from '~/platform/env';
import { trackingPermission } from '~/platform/trackingPermission';

type Settings = Pick<Environment, 'ADJUST_APP_TOKEN' | 'ADJUST_PROD_ENV' | 'FACEBOOK_APP_ID'>;

/** The attribution service. */
export class AdjustAnalyticsService {
  private isInitialized = false;

  async init(settings: Settings, onAttribution: (attribution: Attribution) => void) {
    await trackingPermission.request();
    attribution.start({
      appToken: settings.ADJUST_APP_TOKEN,
      environment: settings.ADJUST_PROD_ENV ? 'production' : 'sandbox',
      socialAppId: settings.FACEBOOK_APP_ID,
      isVerbose: !settings.ADJUST_PROD_ENV,
      onAttribution,
    });
    this.isInitialized = true;
  }

  /** Accepted, the service may also share with its partners what it is told. Refused, it is told nothing. */
  async acceptAnalytics(isEnabled: boolean) {
    if (isEnabled) attribution.allowThirdPartySharing();
    else attribution.stop();
  }

  shutdown() {
    if (this.isInitialized) attribution.removeListeners();
  }
}

/** The service's id of this device, or null. */
export async function getAdjustId() {
  try {
    return (await attribution.getDeviceId()) || null;
  } catch {
    return null;
  }
}
