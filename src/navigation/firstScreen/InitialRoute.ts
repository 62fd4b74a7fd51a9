import type { TabName } from '../routes';
import { screens } from '../screens';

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

type Step = { route: InitialRoute; isDue: boolean };

/** The first route whose turn it is. One whose screen hasn't joined the stack yet is passed over. */
export const findDueRoute = (steps: Step[]) =>
  steps.find(({ route, isDue }) => isDue && (route.name === 'BottomTabNavigator' || route.name in screens))?.route;
