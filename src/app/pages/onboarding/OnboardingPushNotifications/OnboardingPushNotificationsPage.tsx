/*
 * Wraps the notifications page and decides, from the sign-in state, the onboarding state and a
 * remote flag, where it leads next.
 */
import { useSelector } from 'react-redux';
import { useRemoteConfigContext } from '~/core/remoteConfig/RemoteConfigContext';
import { isAuthenticatedSelector, isFollowingPostSignUpOnboardingSelector } from '~/features/user/userSlice';
import { useBottomTabNavigatorInitialTab } from '~/navigation/firstScreen/useBottomTabNavigatorInitialTab';
import type { ScreenProps } from '~/navigation/routes';
import { PushNotificationsPage } from '../PushNotifications/PushNotificationsPage';

/** The page on notifications as a step of the way in. */
export function OnboardingPushNotificationsPage({ navigation }: ScreenProps<'OnboardingPushNotifications'>) {
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const isFollowingOnboarding = useSelector(isFollowingPostSignUpOnboardingSelector);
  const { FEATURE_FLAG_RECO_FORM_INTRO } = useRemoteConfigContext().config;
  const { initialRouteName } = useBottomTabNavigatorInitialTab();

  function goToNextPage() {
    // The order matters: the onboarding state is looked at just for signed-in users, and the flag
    // just for those still in onboarding. For a signed-in user who isn't, replace takes this page
    // off the stack, so going back from the tabs doesn't return to it.
    if (!isAuthenticated) navigation.navigate('PresentationCarousel');
    else if (!isFollowingOnboarding) navigation.replace('BottomTabNavigator', { initialRouteName });
    else if (FEATURE_FLAG_RECO_FORM_INTRO) navigation.navigate('RecommendationFormIntroPage');
    else navigation.navigate('RecommendationForm');
  }

  return <PushNotificationsPage goToNextPage={goToNextPage} />;
}
