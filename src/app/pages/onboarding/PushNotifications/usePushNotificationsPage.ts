/*
 * Handles the two answers on the notifications page. Accepting asks for the permission first and
 * postponing doesn't, but both log the choice and end in moveOn, which logs the resulting status
 * and then calls goToNextPage or, without one, closes the page.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { formatNotificationAuthStatus } from '~/features/onboarding/formatNotificationAuthStatus';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { usePushNotificationsContext } from '~/notifications/PushNotificationsContext';
import { getNotificationAuthStatus } from '~/notifications/pushPermission';

/** Both answers lead on, whatever the system and its user make of the request. */
export function usePushNotificationsPage(goToNextPage?: () => void) {
  const navigation = useNavigation();
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const { markPushNotificationModalSeen, requestUserPermission } = usePushNotificationsContext();
  useLogVisit({ logVisit: analytics.logPushNotificationsVisit, logLeave: analytics.logPushNotificationsLeave });

  // Opening the page is enough to count as seen, whatever is answered. A failure is recorded and
  // doesn't disturb the page.
  useEffect(() => {
    markPushNotificationModalSeen().catch(recordSilently('Marking the push prompt as seen'));
  }, [markPushNotificationModalSeen]);

  // Goes back where there is a page to return to. Otherwise the stack is replaced by the start of
  // the signed-in or signed-out part, as goBack would lead nowhere.
  function close() {
    if (navigation.canGoBack()) return navigation.goBack();
    // A link has opened the page alone.
    navigation.reset({
      index: 0,
      routes: [{ name: isAuthenticated ? 'AuthenticatedSwitch' : 'UnauthenticatedSwitch' }],
    });
  }

  function moveOn() {
    // A second press, or the user has left while the system asked.
    if (!navigation.isFocused()) return;
    // Read after the request, so the log tells the outcome of the user's answer. It isn't awaited:
    // the next page opens without waiting for it.
    getNotificationAuthStatus().then(
      status => analytics.logGoToPushNotificationsNextPage(formatNotificationAuthStatus(status)),
      () => {}, // Nothing to log.
    );
    if (goToNextPage) goToNextPage();
    else close();
  }

  const [activate, isActivating] = useLoadingCallback(async () => {
    void analytics.logPushNotificationsSkipOrActivate({ action: 'activate-button' });
    try {
      // Awaited so that moveOn, and with it the status log, comes after the system's answer.
      await requestUserPermission(true);
    } catch (error) {
      // The error goes no further, so a failed request still reaches moveOn and the user isn't
      // held on this page.
      handleError({ record: { error, context: 'Requesting user push notification permission' } });
    }
    moveOn();
  });

  function postpone() {
    void analytics.logPushNotificationsSkipOrActivate({ action: 'later-button' });
    moveOn();
  }

  return { activate, isActivating, postpone };
}
