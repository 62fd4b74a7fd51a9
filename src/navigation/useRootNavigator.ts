import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { onNextChance } from '~/core/client/onNextChance';
import { onSessionExpired } from '~/core/client/onSessionExpired';
import { hasResponse, isUnauthorised } from '~/core/client/serverErrors';
import { isWithoutAnswer } from '~/core/client/storedRequests';
import { getStringError } from '~/core/errors/errorCatalogue';
import { ios_setSnackBarReady, toast } from '~/core/errors/toast';
import { setUser } from '~/core/userActions';
import { withTimeout } from '~/core/utils/promises';
import { useAuthAttempt } from '~/features/auth/useAuthAttempt';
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
import { isOpen } from './navigate';
import { useRedirections } from './useRedirections';

const NETWORK_TOAST_DURATION = 10_000;
/** The app shows nothing until then. */
const LONGEST_WAIT_FOR_USER = 10_000;
/** On the sign-in pages nothing else asks the server, and so notices that the network is back. */
const TIME_BETWEEN_QUESTIONS = 5000;
/** Toasts shown earlier would be lost under the splash. */
const TIME_FOR_SPLASH = 2000;
/** Whoever watches without a network, or fills in a form, is let in afterwards. */
const undisturbedScreens = ['OfflinePlayer', 'PasswordSignIn', 'SignUpForm', 'SignUpGenderForm'] as const;

/** Finds out who is signed in, and keeps the first screen that was chosen for them. */
export function useRootNavigator() {
  useRedirections();
  useCheatcodesMenu();
  useRemoveInterruptedDownloads();
  useCancelOthersReminders();
  useForgetOthersCooking();
  const [initialRoute, setInitialRoute] = useState<InitialRoute>();
  /** Takes the navigator away until a first screen has been chosen anew. */
  const redirectAfterAuthentication = useCallback(() => setInitialRoute(undefined), []);
  const isLoading = useIsUserLoading(redirectAfterAuthentication);
  const isAuthenticated = useSelector(isAuthenticatedSelector);

  useEffect(() => {
    if (!isLoading && os === 'ios') setTimeout(ios_setSnackBarReady, TIME_FOR_SPLASH);
  }, [isLoading]);

  const linkingConfig = useMemo(() => createLinkingConfig(isAuthenticated), [isAuthenticated]);

  return { isLoading, isAuthenticated, initialRoute, setInitialRoute, redirectAfterAuthentication, linkingConfig };
}

/**
 * Whether the app still waits for the user whom the device remembers. Without an answer it goes on without them, and lets
 * them in when the answer comes after all. Only the start asks: sign-ins and logouts set the user themselves.
 */
function useIsUserLoading(redirect: () => void) {
  const client = useApolloClient();
  const dispatch = useDispatch();
  const [isLoading, setIsLoading] = useState(true);
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const { isLoading: isSigningIn } = useAuthAttempt();

  const isAwaited = useEffectEvent(() => !isAuthenticated && !isSigningIn && !undisturbedScreens.some(isOpen));

  useEffect(() => {
    let stopAsking: (() => void) | undefined;
    let isFailureRecorded = false;

    /** Gives the server's refusal, if it is one. Fails when no answer comes. */
    async function ask() {
      const { data, error } = await client.query({
        query: GET_MY_INFO_FOR_APP_NAVIGATION_REDIRECTION,
        fetchPolicy: 'network-only',
        errorPolicy: 'all',
        context: {
          ignoreNetworkError: true,
          silentErrorHandling: true,
          isFailureRecorded,
          ignoreExpiredSession: true,
          isNeverChanged: true,
        },
      });
      isFailureRecorded ||= CombinedGraphQLErrors.is(error) || hasResponse(error);
      if (isWithoutAnswer(error)) throw error;
      if (!data?.me) {
        console.warn('Error when getting info navigation redirection', error);
        stopAsking?.();
      } else if (isAwaited()) {
        dispatch(setUser(data.me));
        redirect();
      }
      return CombinedGraphQLErrors.is(error) ? error.errors.find(isUnauthorised) : undefined;
    }

    const askAgain = () => isAwaited() && void ask().catch(() => {});

    const stopListening = identity.onStateChange(async identityUser => {
      // Whoever comes or goes after the first does so by hand.
      if (stopAsking) return stopAsking();
      stopAsking = identityUser ? onNextChance(askAgain, TIME_BETWEEN_QUESTIONS) : () => {};
      if (identityUser) {
        try {
          const refusal = await withTimeout(ask(), LONGEST_WAIT_FOR_USER, 'No answer');
          // Later on it ends no session: the user may have signed in anew, or be signing up.
          if (refusal) onSessionExpired({ operationName: 'Start', error: refusal });
        } catch (error) {
          console.warn('The user is not known yet', error);
          toast.showError(getStringError('NETWORK'), { duration: NETWORK_TOAST_DURATION });
        }
      }
      setIsLoading(false);
    });
    return () => {
      stopListening();
      stopAsking?.();
    };
  }, [client, dispatch, redirect]);

  return isLoading;
}
