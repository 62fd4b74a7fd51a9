import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useRemoteConfigContext } from '~/core/remoteConfig/RemoteConfigContext';
import { hasFilledSignUpInfoSelector, isFollowingPostSignUpOnboardingSelector } from '~/features/user/userSlice';
import { usePushNotificationsContext } from '~/notifications/PushNotificationsContext';
import { findDueRoute, type InitialRoute } from './InitialRoute';
import { useBottomTabNavigatorInitialTab } from './useBottomTabNavigatorInitialTab';

/** Sends a signed-in user to the first step that they still have to take, else to the tabs. */
export function AuthenticatedSwitch({ onRoute }: { onRoute: (route: InitialRoute) => void }) {
  const hasFilledSignUpInfo = useSelector(hasFilledSignUpInfoSelector);
  const isFollowingOnboarding = useSelector(isFollowingPostSignUpOnboardingSelector);
  const { FEATURE_FLAG_RECO_FORM_INTRO } = useRemoteConfigContext().config;
  const {
    isLoading,
    areNotificationAlertsAllowed,
    canShowNativeNotificationPopup,
    hasPresentedPushNotificationModalOnceRef,
  } = usePushNotificationsContext();
  const { isLoading: isTabLoading, initialRouteName } = useBottomTabNavigatorInitialTab();

  useEffect(() => {
    if (isLoading) return;
    const route = findDueRoute([
      { route: { name: 'SignUpInfo' }, isDue: !hasFilledSignUpInfo },
      {
        route: { name: FEATURE_FLAG_RECO_FORM_INTRO ? 'RecommendationFormIntroPage' : 'RecommendationForm' },
        isDue: isFollowingOnboarding && areNotificationAlertsAllowed,
      },
      {
        route: { name: 'OnboardingPushNotifications' },
        isDue:
          isFollowingOnboarding ||
          (canShowNativeNotificationPopup && !hasPresentedPushNotificationModalOnceRef.current),
      },
      { route: { name: 'BottomTabNavigator', params: { initialRouteName } }, isDue: !isTabLoading },
    ]);
    if (route) onRoute(route);
  }, [
    isLoading,
    hasFilledSignUpInfo,
    isFollowingOnboarding,
    areNotificationAlertsAllowed,
    canShowNativeNotificationPopup,
    hasPresentedPushNotificationModalOnceRef,
    FEATURE_FLAG_RECO_FORM_INTRO,
    isTabLoading,
    initialRouteName,
    onRoute,
  ]);

  return null;
}
