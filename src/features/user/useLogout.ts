/*
 * Logs the user out in three stages: what needs the session or can run beside it, then the
 * sign-out and clearing the cache with requests blocked, then resetting the user in the store.
 * Failures to tell the server or to remove downloads are recorded and passed over, while others
 * stop the logout and are reported. Callers learn the outcome from `hasLoggedOut`.
 */
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { DisableNetworkFetches } from '~/core/client/disableNetworkFetches';
import { sendChange } from '~/core/client/sendChange';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { asyncStorageKeysToClearWhenLoggingOut } from '~/core/persistence/AsyncStorageKey';
import { i18n } from '~/core/translations/i18n';
import { resetUser } from '~/core/userActions';
import { withTimeout } from '~/core/utils/promises';
import { useResetSignUpState } from '~/features/auth/signUpState';
import { deleteAllVideoDownloads } from '~/features/video/downloads/removeDownloads';
import type { VideoDownloadRoot } from '~/features/video/downloads/videoDownloadSlice';
import { setPendingLink } from '~/navigation/links/pendingLink';
import { showAlert } from '~/platform/alert';
import { identity } from '~/platform/identity';
import { storage } from '~/platform/storage';
import { logoutMutation } from './documents';
import { isAuthenticatedSelector } from './userSlice';

/** The server only loses a session that it would have ended by itself. */
const LONGEST_WAIT_FOR_SERVER = 3000;

/** The signed-in screens get this long to go before requests flow again. */
const TIME_FOR_SCREENS_TO_GO = 1000;

/**
 * The flag is shared by the whole app, so each path that raises it has to lower it again.
 */
function setTransportBlocked(isBlocked: boolean) {
  DisableNetworkFetches.whenLoggingOut = isBlocked;
}

/** Ends the session on the server, in the identity service and on this device. */
export function useLogout() {
  const client = useApolloClient();
  const dispatch = useDispatch();
  const store = useStore<Parameters<typeof isAuthenticatedSelector>[0] & VideoDownloadRoot>();
  const resetSignUpState = useResetSignUpState();
  const [isLoggingOut, setIsLoggingOut] = useState(false);

  /** The server may be out of reach: the device logs out all the same. */
  const tellServer = useCallback(
    async (confirm: boolean) => {
      // With nobody signed in there is no session to end.
      if (!identity.currentUser) return;
      const context = {
        ignoreNetworkError: !confirm,
        ignoreExpiredSession: true,
        timeout: LONGEST_WAIT_FOR_SERVER,
      };
      try {
        // It may be sent twice.
        const telling = sendChange(client, logoutMutation, undefined, { context });
        // Limits the sending as a whole: a second try doesn't get another 3000 ms.
        const { error } = await withTimeout(telling, LONGEST_WAIT_FOR_SERVER, 'The server did not answer');
        // Failures can also come back as a result. Thrown here, they end in the same `catch` as a
        // timeout.
        if (error) throw error;
      } catch (error) {
        recordSilently('Logout mutation when logging out')(error);
      }
    },
    [client],
  );

  const logout = useCallback(
    async (confirm = false) => {
      // Asked before anything is changed, and before `isLoggingOut` turns true.
      if (confirm && !(await askToLogOut())) return { hasLoggedOut: false };

      setIsLoggingOut(true);
      try {
        // The server is told here because the request needs the identity that is signed out below.
        // The first two handle their own failures, so a failing `multiRemove` is what leads to the
        // `catch`, with the user still signed in.
        await Promise.all([
          tellServer(confirm),
          deleteAllVideoDownloads(store).catch(recordSilently('Removing downloads when logging out')),
          storage.multiRemove(asyncStorageKeysToClearWhenLoggingOut),
        ]);
        setPendingLink();
        resetSignUpState();
        // From here on a request would be sent for nobody, and be refused.
        setTransportBlocked(true);
        if (identity.currentUser) await identity.signOut();
        await client.clearStore();
        // Read before `resetUser`, after which the answer would be no for everyone. If a user was
        // there, the block lasts another 1000 ms; if not, it ends at once.
        const wasAuthenticated = isAuthenticatedSelector(store.getState());
        dispatch(resetUser());
        if (wasAuthenticated) setTimeout(() => setTransportBlocked(false), TIME_FOR_SCREENS_TO_GO);
        else setTransportBlocked(false);
        return { hasLoggedOut: true };
      } catch (error) {
        // Without this, a failed sign-out would leave the app unable to send requests.
        setTransportBlocked(false);
        handleError({ record: { error, context: 'Logging out' } });
        return { hasLoggedOut: false };
      } finally {
        // Runs after both outcomes, so the flag can't stay true.
        setIsLoggingOut(false);
      }
    },
    [client, dispatch, store, tellServer, resetSignUpState],
  );

  return { logout, isLoggingOut };
}

/**
 * Every way of closing the alert settles the promise, or `logout` would wait forever. A promise
 * settles once, so a dismissal reported after a button press changes nothing.
 */
const askToLogOut = () =>
  new Promise<boolean>(resolve =>
    showAlert({
      title: i18n._('Logout?'),
      message: i18n._('This will remove your settings and downloaded videos from your device.'),
      cancelable: true,
      onDismiss: () => resolve(false),
      buttons: [
        { text: i18n._('Logout'), onPress: () => resolve(true) },
        { text: i18n._('Cancel'), style: 'cancel', onPress: () => resolve(false) },
      ],
    }),
  );
