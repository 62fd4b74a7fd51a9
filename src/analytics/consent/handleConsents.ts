import { recordSilently } from '~/core/errors/recordSilently';
import { appAnalytics } from '~/platform/appAnalytics';
import { createQueue } from '~/platform/createQueue';
import { ConsentVendor } from './ConsentVendor';
import { type EnabledConsents, getEnabledConsents } from './getEnabledConsents';
import { vendorConsentHandlers } from './vendorConsentHandlers';

/** The last choice that each service has taken over. */
const lastAppliedVendors = new Map<string, boolean>();

const enqueue = createQueue();

function setConsentMode({ vendors, purposes }: EnabledConsents) {
  const isAccepted = (...anyOf: string[]) =>
    vendors.includes(ConsentVendor.FIREBASE_ANALYTICS) && anyOf.some(purpose => purposes.includes(purpose));
  appAnalytics.setConsentMode({
    analytics_storage:
      isAccepted('cookies') && isAccepted('improve_products', 'market_research', 'measure_content_performance'),
    ad_storage: isAccepted('cookies') && isAccepted('measure_ad_performance'),
    ad_user_data: isAccepted('select_basic_ads'),
    ad_personalization: isAccepted('select_personalized_ads', 'create_ads_profile'),
  });
}

async function applyConsents() {
  const consents = await getEnabledConsents();
  try {
    setConsentMode(consents);
  } catch (error) {
    recordSilently('Setting analytics consent mode')(error);
  }

  let hasRun = false;
  const failures: unknown[] = [];
  for (const [vendor, handle] of Object.entries(vendorConsentHandlers)) {
    const isEnabled = consents.vendors.includes(vendor);
    if (lastAppliedVendors.get(vendor) === isEnabled) continue;
    hasRun = true;
    try {
      await handle(isEnabled);
      lastAppliedVendors.set(vendor, isEnabled);
    } catch (error) {
      // Nobody knows what it does now: the next run tries again.
      lastAppliedVendors.delete(vendor);
      failures.push(error);
    }
  }
  if (failures.length > 0) throw failures[0];
  return hasRun;
}

/**
 * Switches the outside services as the user wants them. Tells whether any had to be switched. One run waits for the
 * other, so that the latest choice is the one that stays.
 */
export const handleConsents = () => enqueue(applyConsents);
