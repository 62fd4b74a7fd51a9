import { useLingui } from '@lingui/react';
import {
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { getTabTitlesByTabRef, type NavigationTabRef, tabRoutes } from './tabs';

const TABS = 'BottomTabNavigator';

type HeaderTitleOptions = {
  /** The page's own title, which is never pressable. */
  customTitle?: string;
  withoutTitle?: boolean;
};

/** A page shows its own title or that of its tab, which leads back to the tab's first page. */
export function useBaseHeader(
  { customTitle, withoutTitle }: HeaderTitleOptions,
  navigationTabRef: NavigationTabRef | null | undefined,
) {
  useLingui();
  const route = useRoute();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const target = navigationTabRef && !customTitle ? tabRoutes[navigationTabRef] : undefined;
  const tabTitle = navigationTabRef && !withoutTitle ? getTabTitlesByTabRef()[navigationTabRef] : undefined;

  function openTab() {
    if (!target) return;
    if (hasRoute(navigation.getState(), TABS)) navigation.navigate(TABS, { screen: target }, { pop: true });
    else navigation.reset({ index: 0, routes: [{ name: TABS, state: { index: 0, routes: [{ name: target }] } }] });
  }

  return {
    title: customTitle || tabTitle,
    isPressable: target !== undefined && route.name !== target,
    onPress: openTab,
  };
}

type State = Pick<NavigationState, 'routes'> | { routes: { name: string; state?: State }[] };

/** Whether a route stands in a navigation state or in one nested in it. */
const hasRoute = (state: State | undefined, name: string): boolean =>
  !!state?.routes.some(route => route.name === name || hasRoute(route.state, name));
