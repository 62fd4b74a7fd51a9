import type { TabName } from '../routes';

/** The screens that the app may begin with. */
export type InitialRoute =
  | { name: 'BottomTabNavigator'; params: { initialRouteName: TabName } }
  | { name: 'Auth'; params: { modalContent: 'SignIn' | 'SignUp' } }
  | {
      name:
        | 'SignUpInfo'
        | 'RecommendationFormIntroPage'
        | 'RecommendationForm'
        | 'OnboardingPushNotifications'
        | 'PresentationCarousel'
        | 'Landing';
      params?: undefined;
    };
