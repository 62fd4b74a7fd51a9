import { LinkError } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getStringError } from '~/core/errors/errorCatalogue';
import { ios_setSnackBarReady, toast } from '~/core/errors/toast';
import { setUser } from '~/core/userActions';
import { useCheatcodesMenu } from '~/features/developerTools/useCheatcodesMenu';
import { useForgetOthersCooking } from '~/features/recipes/stepByStep/useForgetOthersCooking';
import { GET_MY_INFO_FOR_APP_NAVIGATION_REDIRECTION } from '~/features/user/documents';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { useRemoveInterruptedDownloads } from '~/features/video/downloads/useRemoveInterruptedDownloads';
import { useCancelOthersReminders } from '~/notifications/useCancelOthersReminders';
import { identity } from '~/platform/identity';
import { os } from '~/platform/os';
import type { InitialRoute } from './firstScreen/InitialRoute';
import { createLinkingConfig } from './links/createLinkingConfig';
import { useRedirections } from './useRedirections';

const NETWORK_TOAST_DURATION = 10_000;
/** The app shows nothing until then. */
const LONGEST_WAIT_FOR_USER = 10_000;
/** Toasts shown earlier would be lost under the splash. */
const TIME_FOR_SPLASH = 2000;

/** Finds out who is signed in, and keeps the first screen that was chosen for them. */
export function useRootNavigator() {
  useRedirections();
  useCheatcodesMenu();
  useRemoveInterruptedDownloads();
  useCancelOthersReminders();
  useForgetOthersCooking();
  const isLoading = useIsUserLoading();
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const [initialRoute, setInitialRoute] = useState<InitialRoute>();

  useEffect(() => {
    if (!isLoading && os === 'ios') setTimeout(ios_setSnackBarReady, TIME_FOR_SPLASH);
  }, [isLoading]);

  const linkingConfig = useMemo(() => createLinkingConfig(isAuthenticated), [isAuthenticated]);

  /** Takes the navigator away until a first screen has been chosen anew. */
  const redirectAfterAuthentication = useCallback(() => setInitialRoute(undefined), []);

  return { isLoading, isAuthenticated, initialRoute, setInitialRoute, redirectAfterAuthentication, linkingConfig };
}

/**
 * Whether the user whom the device remembers is still being asked for. Only the start asks: later sign-ins and logouts
 * set the user themselves.
 */
function useIsUserLoading() {
  const client = useApolloClient();
  const dispatch = useDispatch();
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    async function loadUser() {
      try {
        const { data } = await client.query({
          query: GET_MY_INFO_FOR_APP_NAVIGATION_REDIRECTION,
          fetchPolicy: 'network-only',
          context: { ignoreNetworkError: true, timeout: LONGEST_WAIT_FOR_USER },
        });
        if (!data?.me) throw new Error('No user');
        dispatch(setUser(data.me));
      } catch (error) {
        if (LinkError.is(error)) {
          toast.showError(getStringError('NETWORK'), { duration: NETWORK_TOAST_DURATION });
        } else {
          console.warn('Error when getting info navigation redirection', error);
        }
      }
    }

    let isKnown = false;
    return identity.onStateChange(async identityUser => {
      if (isKnown) return;
      isKnown = true;
      if (identityUser) await loadUser();
      setIsLoading(false);
    });
  }, [client, dispatch]);

  return isLoading;
}
