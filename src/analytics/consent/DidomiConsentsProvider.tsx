/*
 * Keeps the accepted vendors in React state and hands them down through a context. They are read
 * from the consent platform at mount and again after each change it reports. Enabling a vendor
 * only writes to the platform, so the new list comes back through that listener and not from a
 * local update.
 */
import { useLingui } from '@lingui/react';
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { consentPlatform } from '~/platform/consentPlatform';
import { getEnabledConsents, getEnabledVendorsFromDidomiUserStatus } from './getEnabledConsents';

type DidomiConsents = {
  enabledVendors: string[];
  /** Adds vendors to the user's consent. `enabledVendors` follows when the platform reports the change. */
  enableVendors: (ids: string[]) => Promise<void>;
  enableVendor: (id: string) => Promise<void>;
  /** Until the first read has ended. */
  isInitializing: boolean;
};

const DidomiConsentsContext = createContext<DidomiConsents | null>(null);

async function enableVendors(ids: string[]) {
  const userStatus = await consentPlatform.getUserStatus();
  const enabled = getEnabledVendorsFromDidomiUserStatus(userStatus);
  // Writes nothing if all are accepted already, which is also true of an empty list.
  if (ids.every(id => enabled.includes(id))) return;

  const { purposes, vendors } = userStatus;
  // Copies the rest of the status and only extends the enabled list: adding 'b' to ['a'] gives
  // ['a', 'b'].
  await consentPlatform.setUserStatus({
    purposes,
    vendors: { ...vendors, consent: { ...vendors.consent, enabled: [...vendors.consent.enabled, ...ids] } },
  });
}

const enableVendor = (id: string) => enableVendors([id]);

/** Tells the screens which vendors the user accepts. */
export function DidomiConsentsProvider({ children }: { children: ReactNode }) {
  const { i18n } = useLingui();
  const [enabledVendors, setEnabledVendors] = useState<string[]>([]);
  const [isInitializing, setIsInitializing] = useState(true);

  // `void` discards the result, because an effect may return nothing but a cleanup function.
  useEffect(() => void consentPlatform.setLanguage(i18n.locale), [i18n.locale]);

  useEffect(() => {
    const refresh = async () => setEnabledVendors((await getEnabledConsents()).vendors);

    // If the first read fails, the list stays empty, but `isInitializing` still ends.
    refresh()
      .catch(recordSilently('Didomi getting enabled vendors in provider'))
      .finally(() => setIsInitializing(false));

    // What the subscription returns is the effect's cleanup, which React runs at unmount.
    return consentPlatform.onConsentChanged(() => {
      refresh().catch(recordSilently('Didomi consent change in provider'));
    });
  }, []);

  // The two functions live outside the component and never change, so they are no dependencies.
  const value = useMemo(
    () => ({ enabledVendors, enableVendors, enableVendor, isInitializing }),
    [enabledVendors, isInitializing],
  );
  return <DidomiConsentsContext.Provider value={value}>{children}</DidomiConsentsContext.Provider>;
}

export function useDidomiConsentsContext() {
  const value = useContext(DidomiConsentsContext);
  // The context's default is null, so a missing provider fails here instead of looking like a user
  // who accepted nothing.
  if (!value) throw new Error('DidomiConsentsContext not provided');
  return value;
}
