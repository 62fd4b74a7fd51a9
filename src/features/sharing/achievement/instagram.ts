import { createContext, createElement, type ReactNode, useContext, useEffect, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { hasAppFor } from '~/platform/installedApps';
import { systemLinks } from '~/platform/systemLinks';

const SCHEME = 'instagram';

/** The story camera, where the user brings in the capture. */
export const openStoryCamera = () => systemLinks.open(`${SCHEME}://story-camera`);

type Check = { isInstagramAppInstalled: boolean; isInstagramAppCheckLoading: boolean };

const ThirdPartyAppInstallCheckContext = createContext<Check | null>(null);

/** Finds out once a run. */
export function ThirdPartyAppInstallCheckContextProvider({ children }: { children: ReactNode }) {
  const [check, setCheck] = useState<Check>({ isInstagramAppInstalled: false, isInstagramAppCheckLoading: true });
  useEffect(() => {
    const finish = (isInstagramAppInstalled: boolean) =>
      setCheck({ isInstagramAppInstalled, isInstagramAppCheckLoading: false });
    hasAppFor(SCHEME).then(finish, error => {
      recordSilently('Instagram app check')(error);
      finish(false);
    });
  }, []);
  return createElement(ThirdPartyAppInstallCheckContext.Provider, { value: check }, children);
}

export function useThirdPartyAppInstallCheckContext() {
  const check = useContext(ThirdPartyAppInstallCheckContext);
  if (!check) throw new Error('ThirdPartyAppInstallCheckContext not provided');
  return check;
}
