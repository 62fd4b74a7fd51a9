import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { AppState } from 'react-native';
import { useSelector } from 'react-redux';
import { sendChange } from '~/core/client/sendChange';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedRef } from '~/core/persistence/usePersistedRef';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { os } from '~/platform/os';
import { pushMessages } from '~/platform/pushMessages';
import type { PushStatus } from '~/platform/pushMessages/types';
import { SAVE_PUSH_NOTIFICATION_TOKEN } from './documents';
import { getNotificationAuthStatus, requestPushNotificationPermission } from './pushPermission';

const isOneOf = (status: PushStatus | undefined, ...statuses: PushStatus[]) =>
  status !== undefined && statuses.includes(status);

/** The permission to notify, followed while the app runs, and what hangs on it. */
export function usePushNotification() {
  const { authStatus, setAuthStatus, isLoading } = useAuthStatus();
  useTokenRegistration(isOneOf(authStatus, 'authorized', 'provisional', 'ephemeral'));
  const { readOnlyRef, setRefValue, isPersistedValueLoading } = usePersistedRef(
    AsyncStorageKey.hasPresentedPushNotificationModalOnce,
    false,
  );

  const markPushNotificationModalSeen = useCallback(() => setRefValue(true), [setRefValue]);
  const requestUserPermission = useCallback(
    async (openSettingsIfDenied: boolean) => {
      const status = await requestPushNotificationPermission(openSettingsIfDenied);
      if (status) setAuthStatus(status);
      return status;
    },
    [setAuthStatus],
  );

  return useMemo(
    () => ({
      isLoading: isLoading || isPersistedValueLoading,
      authStatus,
      areNotificationAlertsAllowed: isOneOf(authStatus, 'authorized', 'ephemeral'),
      canShowNativeNotificationPopup: isOneOf(authStatus, 'notDetermined', 'provisional'),
      requestUserPermission,
      markPushNotificationModalSeen,
      hasPresentedPushNotificationModalOnceRef: readOnlyRef,
    }),
    [isLoading, isPersistedValueLoading, authStatus, requestUserPermission, markPushNotificationModalSeen, readOnlyRef],
  );
}

/** On iOS, whoever wasn't asked yet gets notifications silently. */
async function readStatus() {
  const status = await getNotificationAuthStatus();
  if (os !== 'ios' || status !== 'notDetermined') return status;
  try {
    return await pushMessages.requestPermission({ provisional: true });
  } catch (error) {
    console.warn('Ignored error when requesting provisional permission', error);
    return status;
  }
}

/** The user may change the permission in the system's settings: it is read again at each return to the app. */
function useAuthStatus() {
  const [authStatus, setAuthStatus] = useState<PushStatus>();
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    const refresh = async () => setAuthStatus(await readStatus());

    refresh()
      .catch(recordSilently('Getting initial push notification auth status'))
      .finally(() => setIsLoading(false));

    const subscription = AppState.addEventListener('change', state => {
      // Without an answer the last one stands.
      if (state === 'active') refresh().catch(() => {});
    });
    return () => subscription.remove();
  }, []);

  return { authStatus, setAuthStatus, isLoading };
}

/** Tells the server where to reach this device, while a user is signed in and allows it. */
function useTokenRegistration(isPermitted: boolean) {
  const client = useApolloClient();
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const isRegistered = pushMessages.available && isPermitted && isAuthenticated;

  useEffect(() => {
    if (!isRegistered) return;
    let isOver = false;
    let savedToken: string | undefined;

    async function save(token: string) {
      // Asking for the token also counts as news of it.
      if (isOver || token === savedToken) return;
      savedToken = token;
      const context = { silentErrorHandling: true, changesNothingShown: true };
      await sendChange(client, SAVE_PUSH_NOTIFICATION_TOKEN, { token, platform: os }, { context });
    }
    // The next token, or the next start, tries again.
    const ignoreFailure = () => {};

    const unsubscribe = pushMessages.onTokenRefresh(token => save(token).catch(ignoreFailure));
    pushMessages.getToken().then(save).catch(ignoreFailure);
    return () => {
      isOver = true;
      unsubscribe();
    };
  }, [client, isRegistered]);
}
