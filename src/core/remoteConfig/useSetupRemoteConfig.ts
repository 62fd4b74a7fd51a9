/*
 * Brings the remote configuration into the app once isConsenting is false. The effect sets the
 * defaults, takes over the values already held, then fetches; publish copies the shared env record
 * into state, which is how readers of this hook learn of it. Later returns to the foreground fetch
 * again and publish again.
 */
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { withTimeout } from '~/core/utils/promises';
import { env, type RemoteConfig } from '~/platform/env';
import { identity } from '~/platform/identity';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { fetchAndActivateConfig } from './fetchAndActivateConfig';
import { refreshLocalConfig } from './refreshLocalConfig';

const MINIMUM_FETCH_INTERVAL = 6 * 60 * 60 * 1000;
/**
 * Narrower than the six hours of later fetches: a start accepts values up to 30 minutes old.
 */
const FRESH_AT_START = 30 * 60 * 1000;
const LONGEST_FIRST_FETCH = 12_000;

/** This installation never got any values and nobody is signed in: a newcomer, who is shown the newest. */
async function isFirstFetch() {
  // Checked first, so that only an installation without values has to wait for the identity.
  if (remoteConfiguration.getLastFetchStatus() !== 'no_fetch_yet') return false;
  await identity.whenReady();
  return !identity.currentUser;
}

/**
 * Fetches the remote configuration once consent is settled, then at each return to the foreground.
 * Only a newcomer's start waits for the network, and not for long.
 */
export function useSetupRemoteConfig({ isConsenting }: { isConsenting: boolean }) {
  const [config, setConfig] = useState<RemoteConfig>();
  const [isLoading, setIsLoading] = useState(true);
  // Keeps a return to the foreground from fetching before the defaults are in place.
  const hasSetDefaults = useRef(false);

  useEffect(() => {
    if (isConsenting) return;
    const publish = () => setConfig({ ...env.remoteConfig });

    async function setUp() {
      await remoteConfiguration.setDefaults(env.remoteConfig);
      hasSetDefaults.current = true;
      refreshLocalConfig();
      const isFirst = await isFirstFetch();
      // Lets everyone but a newcomer in with the known values, while isLoading stays true until
      // the fetch ends.
      if (!isFirst) publish();
      remoteConfiguration.setMinimumFetchInterval(MINIMUM_FETCH_INTERVAL);
      const fetching = fetchAndActivateConfig({ maximumAge: FRESH_AT_START });
      // A timeout lands in the catch below and is recorded; the finally then publishes what is
      // known. It does not stop the fetch.
      await (isFirst ? withTimeout(fetching, LONGEST_FIRST_FETCH, 'FIRST_FETCH_TIMEOUT') : fetching);
    }

    setUp()
      .catch(error => {
        refreshLocalConfig();
        errorReporting.recordError(error, { context: 'Setup remote config' });
      })
      .finally(() => {
        publish();
        setIsLoading(false);
      });

    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active' || !hasSetDefaults.current) return;
      void fetchAndActivateConfig({ logsOnlyNewValues: true }).finally(publish);
    });
    return () => subscription.remove();
  }, [isConsenting]);

  return { config, isLoading };
}
