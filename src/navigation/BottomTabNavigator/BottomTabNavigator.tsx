import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { PageErrorBoundary } from '~/app/atoms/ErrorBoundary/PageErrorBoundary';
import { coveredTabStyle } from '~/platform/layout';
import { bottomTabNavigatorOrder, type ScreenProps, type TabName, type TabParams } from '../routes';
import { tabScreens } from '../screens';
import { TabBar } from './TabBar';

const Tabs = createBottomTabNavigator<TabParams>();

const renderTab = <Name extends TabName>(name: Name) => (
  <Tabs.Screen key={name} name={name} component={tabScreens[name]} />
);

/** The four main pages. Each is built when it is first opened. */
export const BottomTabNavigator = ({ route }: ScreenProps<'BottomTabNavigator'>) => (
  <Tabs.Navigator
    initialRouteName={route.params?.initialRouteName}
    // Going back leads to the tab that the app began with, then out of it.
    backBehavior="initialRoute"
    screenOptions={({ navigation, route }) => {
      // `isFocused` would also cover the tab in front while a page lies over all of them.
      const { routes, index } = navigation.getState();
      return { headerShown: false, sceneStyle: routes[index].key === route.key ? undefined : coveredTabStyle };
    }}
    screenLayout={({ children }) => <PageErrorBoundary>{children}</PageErrorBoundary>}
    tabBar={props => <TabBar {...props} />}
  >
    {bottomTabNavigatorOrder.map(renderTab)}
  </Tabs.Navigator>
);
