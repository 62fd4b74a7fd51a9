import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { wait } from '~/core/utils/promises';
import { setTopLevelNavigator } from '~/navigation/navigate';
import {
  type RootStackParams,
  routes,
  type ScreenName,
  type ScreenProps,
  type TabName,
  type TabParams,
  type TabScreenProps,
} from '~/navigation/routes';
import { stackRules } from '~/navigation/stackRules';
import { createTestApp, type TestAppOptions } from './createTestApp';

const Stack = createStackNavigator<RootStackParams>();
const screenNames = Object.keys(routes) as ScreenName[];
const Nothing = () => null;

type PageOptions<Name extends ScreenName> = TestAppOptions & {
  name: Name;
  page: ComponentType<ScreenProps<Name>>;
  params?: RootStackParams[Name];
  /** The screens under the page, from the lowest up. */
  below?: ScreenName[];
  /** Runs before the page is drawn: for faults of the back end, or for what the user did earlier. */
  prepare?: (app: Awaited<ReturnType<typeof createTestApp>>) => unknown;
};

/**
 * Opens one page of the app for the signed-in user "ada", with everything that it has in the app: see `createTestApp`.
 * The other screens are there, with nothing on them.
 */
export async function openPage<Name extends ScreenName>({
  name,
  page: Page,
  params,
  below = [],
  prepare,
  ...options
}: PageOptions<Name>) {
  const app = await createTestApp(options);
  await prepare?.(app);
  const navigator = createNavigationContainerRef<RootStackParams>();

  render(
    <NavigationContainer
      ref={navigator}
      onReady={() => setTopLevelNavigator(navigator.current)}
      initialState={{ routes: [...below.map(other => ({ name: other })), { name, params }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }} UNSTABLE_router={stackRules}>
        <Stack.Screen name={name}>{props => <Page {...props} />}</Stack.Screen>
        {screenNames
          .filter(other => other !== name)
          .map(other => (
            <Stack.Screen key={other} name={other} component={Nothing} />
          ))}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: app.wrapper },
  );
  await act(() => wait(0));

  return {
    ...app,
    /** The open screens, from the lowest up. */
    getScreens: () =>
      (navigator.getRootState()?.routes ?? []).map(route => ({ name: route.name, params: route.params })),
    goBack: () => navigator.goBack(),
  };
}

const Tabs = createBottomTabNavigator<TabParams>();

type TabOptions<Name extends TabName> = Omit<PageOptions<'BottomTabNavigator'>, 'name' | 'page' | 'params'> & {
  name: Name;
  page: ComponentType<TabScreenProps<Name>>;
  params?: TabParams[Name];
};

/** The same for one of the tabs. */
export const openTabPage = <Name extends TabName>({ name, page: Page, params, ...options }: TabOptions<Name>) =>
  openPage({
    ...options,
    name: 'BottomTabNavigator',
    page: () => (
      <Tabs.Navigator screenOptions={{ headerShown: false }}>
        <Tabs.Screen name={name} initialParams={params}>
          {props => <Page {...props} />}
        </Tabs.Screen>
      </Tabs.Navigator>
    ),
  });
