import { DefaultTheme } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { type ComponentType, Suspense, useMemo } from 'react';
import { useTheme } from 'styled-components/native';
import { useLogThemeVariant } from '~/analytics/logHooks/useLogThemeVariant';
import { PageErrorBoundary } from '~/app/atoms/ErrorBoundary/PageErrorBoundary';
import { Loading } from '~/app/atoms/Loading/Loading';
import { BootSplashWithLoader } from '~/core/splash/BootSplashWithLoader';
import { useHideSplashScreen } from '~/core/splash/splashScreenState';
import { SharePlayProvider } from '~/features/rooms/sharedViewing/SharePlayContext';
import { useLogGender } from '~/features/user/useLogGender';
import { useDisplayForegroundNotifications } from '~/notifications/useDisplayForegroundNotifications';
import { os } from '~/platform/os';
import { BottomTabNavigator } from './BottomTabNavigator/BottomTabNavigator';
import { AuthenticatedSwitchPage } from './firstScreen/AuthenticatedSwitchPage';
import { InitialRouteSwitch } from './firstScreen/InitialRouteSwitch';
import { useMarkInitialFocusDone } from './firstScreen/initialFocus';
import { RedirectAfterAuthenticationProvider } from './firstScreen/RedirectAfterAuthentication';
import { UnauthenticatedSwitchPage } from './firstScreen/UnauthenticatedSwitchPage';
import { LinkedContainer } from './links/LinkedContainer';
import { useOpenPendingLink } from './links/useOpenPendingLink';
import { NavigationService } from './NavigationService';
import { type RootStackParams, routes, type ScreenName, type ScreenProps } from './routes';
import { screens as pages } from './screens';
import { stackRules } from './stackRules';
import { useOnNavigationStateChange } from './useOnNavigationStateChange';
import { useRootNavigator } from './useRootNavigator';

const Stack = createStackNavigator<RootStackParams>();

const screens: { [Name in ScreenName]: ComponentType<ScreenProps<Name>> } = {
  ...pages,
  AuthenticatedSwitch: AuthenticatedSwitchPage,
  BottomTabNavigator,
  UnauthenticatedSwitch: UnauthenticatedSwitchPage,
};

/** In the stack's order. */
const screenNames = Object.keys(routes) as ScreenName[];

const screenOptions: { [Name in ScreenName]?: StackNavigationOptions } = {
  // Not `presentation`: iOS' modal cards begin below the status bar, for which the page leaves room itself.
  PushNotifications: os === 'ios' ? TransitionPresets.ModalSlideFromBottomIOS : undefined,
  Debug: { headerShown: true, title: '', headerBackButtonDisplayMode: 'minimal' },
};

/** Tells two entries of a screen apart. A link's texts and the app's own values count as the same. */
function getIdentity(name: ScreenName, params: object = {}) {
  const value = Object.entries(params).find(([key]) => key === routes[name].identity)?.[1];
  return value === undefined ? undefined : String(value);
}

export function RootNavigator() {
  const logScreen = useOnNavigationStateChange();
  const pendingLink = useOpenPendingLink();
  useDisplayForegroundNotifications();
  useLogThemeVariant();
  useLogGender();
  const hideSplashScreen = useHideSplashScreen();
  const markInitialFocusDone = useMarkInitialFocusDone();
  const { isLoading, isAuthenticated, initialRoute, setInitialRoute, redirectAfterAuthentication, linkingConfig } =
    useRootNavigator();
  const background = useTheme().colors.background.page;
  const theme = useMemo(() => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }), [background]);

  if (isLoading || !initialRoute) {
    return (
      <>
        <BootSplashWithLoader />
        <InitialRouteSwitch isAuthenticated={isLoading ? null : isAuthenticated} onInitialRoute={setInitialRoute} />
      </>
    );
  }

  const initialParams: { [Name in ScreenName]?: Partial<RootStackParams[Name]> } =
    initialRoute.name === 'Auth' ? { Auth: initialRoute.params } : { BottomTabNavigator: initialRoute.params };
  const groups = ['common', isAuthenticated ? 'signedIn' : 'signedOut'];

  function renderScreen<Name extends ScreenName>(name: Name) {
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={screens[name]}
        options={screenOptions[name]}
        getId={({ params }) => getIdentity(name, params)}
        initialParams={initialParams[name]}
      />
    );
  }

  return (
    <LinkedContainer
      ref={NavigationService.setTopLevelNavigator}
      linking={linkingConfig}
      // A link must not skip a step that is still due: it waits until the tabs are reached.
      initialState={
        isAuthenticated && initialRoute.name !== 'BottomTabNavigator' ? { routes: [initialRoute] } : undefined
      }
      fallback={<BootSplashWithLoader />}
      theme={theme}
      documentTitle={{ enabled: false }}
      onStateChange={state => {
        logScreen(state);
        pendingLink.openAtTabs(state);
      }}
      onReady={() => {
        pendingLink.noteBeginning(initialRoute.name === 'BottomTabNavigator');
        hideSplashScreen();
        requestAnimationFrame(markInitialFocusDone);
      }}
    >
      <RedirectAfterAuthenticationProvider redirect={redirectAfterAuthentication}>
        <SharePlayProvider>
          <Stack.Navigator
            initialRouteName={initialRoute.name}
            UNSTABLE_router={stackRules}
            screenLayout={({ children }) => (
              <PageErrorBoundary>
                <Suspense fallback={<Loading />}>{children}</Suspense>
              </PageErrorBoundary>
            )}
            screenOptions={{
              headerShown: false,
              cardStyle: { flex: 1, backgroundColor: background },
              ...(os === 'android' && TransitionPresets.RevealFromBottomAndroid),
            }}
          >
            {screenNames.filter(name => groups.includes(routes[name].group)).map(renderScreen)}
          </Stack.Navigator>
        </SharePlayProvider>
      </RedirectAfterAuthenticationProvider>
    </LinkedContainer>
  );
}
