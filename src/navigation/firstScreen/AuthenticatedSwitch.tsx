import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useRemoteConfigContext } from '~/core/remoteConfig/RemoteConfigContext';
import { hasFilledSignUpInfoSelector, isFollowingPostSignUpOnboardingSelector } from '~/features/user/userSlice';
import { usePushNotificationsContext } from '~/notifications/PushNotificationsContext';
import type { InitialRoute } from './InitialRoute';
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
    if (!hasFilledSignUpInfo) {
      onRoute({ name: 'SignUpInfo' });
    } else if (isFollowingOnboarding && areNotificationAlertsAllowed) {
      onRoute({ name: FEATURE_FLAG_RECO_FORM_INTRO ? 'RecommendationFormIntroPage' : 'RecommendationForm' });
    } else if (
      isFollowingOnboarding ||
      (canShowNativeNotificationPopup && !hasPresentedPushNotificationModalOnceRef.current)
    ) {
      onRoute({ name: 'OnboardingPushNotifications' });
    } else if (!isTabLoading) {
      onRoute({ name: 'BottomTabNavigator', params: { initialRouteName } });
    }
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
