/*
 * Lets a component ask for the vendors it needs and see whether they are accepted. The state comes
 * from the context, so a successful `enable` shows once the context's `enabledVendors` contains
 * them.
 */
import { useCallback, useMemo, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { marketingFeedVendors } from './ConsentVendor';
import { useDidomiConsentsContext } from './DidomiConsentsProvider';

const CONTEXT = 'Accepting cookies';

/** With `tolerateFailure`, vendors that can't be accepted count as accepted for this component, and no toast tells. */
export function useDidomiConsents(vendorIds: string[], tolerateFailure = false) {
  const { enabledVendors, enableVendors, isInitializing } = useDidomiConsentsContext();
  const [hasToleratedFailure, setHasToleratedFailure] = useState(false);

  // A failure of `enableVendors` is handled here, so callers read the outcome from `areEnabled`.
  // Pass a stable array: a new one at each render gives a new `enable` each time.
  const enable = useCallback(async () => {
    try {
      await enableVendors(vendorIds);
    } catch (error) {
      if (tolerateFailure) setHasToleratedFailure(true);
      errorReporting.recordLog(`Failed to accept ${vendorIds.join(', ')} cookies`, { context: CONTEXT });
      handleError({ record: { error, context: CONTEXT }, errorMessageAlreadyShown: tolerateFailure });
    }
  }, [enableVendors, vendorIds, tolerateFailure]);

  // All of the vendors are needed; an empty list counts as enabled.
  const areEnabled = hasToleratedFailure || vendorIds.every(id => enabledVendors.includes(id));
  return { enable, areEnabled, isInitializing };
}

export function useDidomiConsent(vendorId: string, tolerateFailure?: boolean) {
  // Keeps the array the same between renders, and with it `enable`.
  const vendorIds = useMemo(() => [vendorId], [vendorId]);
  const { enable, areEnabled, isInitializing } = useDidomiConsents(vendorIds, tolerateFailure);
  return { enable, isEnabled: areEnabled, isInitializing };
}

export const useMarketingFeedCookieConsent = () => useDidomiConsents(marketingFeedVendors);
