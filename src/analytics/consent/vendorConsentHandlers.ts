/*
 * Maps each vendor to the code that carries out the user's choice. `handleConsents` goes through
 * the entries, awaits each handler and calls it again after a failure, so a handler has to reject
 * when it fails and must bear being repeated.
 */
import { onAdjustAttribution } from '~/analytics/attribution/onAdjustAttribution';
import { AdjustAnalyticsService } from '~/analytics/backEnds/AdjustAnalyticsService';
import { FacebookAnalyticsService } from '~/analytics/backEnds/FacebookAnalyticsService';
import { firebaseAnalyticsService } from '~/analytics/backEnds/FirebaseAnalyticsService';
import { recordSilently } from '~/core/errors/recordSilently';
import { engagement } from '~/platform/engagement';
import { env } from '~/platform/env';
import { ConsentVendor } from './ConsentVendor';

/**
 * Exported because `useGDPRConsent` shuts it down when its effect ends.
 */
export const adjustAnalyticsService = new AdjustAnalyticsService();
const facebookAnalyticsService = new FacebookAnalyticsService();

/** How each outside service is switched on and off, in the order in which they are visited. */
export const vendorConsentHandlers: Record<ConsentVendor, (isEnabled: boolean) => Promise<void>> = {
  [ConsentVendor.ADJUST]: async isEnabled => {
    if (isEnabled) {
      // Has to finish before the acceptance is passed on. A refusal skips it, so a vendor that was
      // never accepted isn't initialized here.
      await adjustAnalyticsService.init(env, attribution => {
        // Nobody awaits this callback's promise, so its failure is recorded here.
        onAdjustAttribution(attribution).catch(recordSilently('onAdjustAttribution'));
      });
    }
    await adjustAnalyticsService.acceptAnalytics(isEnabled);
  },
  [ConsentVendor.BRAZE]: async isEnabled => {
    if (isEnabled) {
      engagement.enable();
      // A feed that is open already shows its first cards.
      engagement.requestContentCardsRefresh();
    } else {
      engagement.disable();
    }
  },
  [ConsentVendor.FIREBASE_ANALYTICS]: isEnabled => firebaseAnalyticsService.acceptAnalytics(isEnabled),
  [ConsentVendor.FACEBOOK]: isEnabled => facebookAnalyticsService.acceptAnalytics(isEnabled),
};
