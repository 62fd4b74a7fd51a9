import type { NavigationState, PartialState } from '@react-navigation/native';
import { bottomTabNavigatorOrder } from './routes';

type State = NavigationState | PartialState<NavigationState>;

/** The deepest route in front: the tab, not the navigator that holds it. A link's state only lists the route it opens. */
export function getFocusedScreenName(state: State | undefined): string | undefined {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getFocusedScreenName(route.state) : route?.name;
}

/** Where the user came from, for analytics: the screen just below the one in front. */
export function getPreviousScreenName(state: State | undefined) {
  const previous = state?.index === undefined ? undefined : state.routes[state.index - 1];
  const nestedName = getFocusedScreenName(previous?.state);
  if (nestedName) return nestedName;
  return previous?.name === 'BottomTabNavigator' ? bottomTabNavigatorOrder[0] : previous?.name;
}

/** Whether opening this route leads back to it, rather than to a new one. Tabs count too. */
export const canNavigateBackTo = ({
  routeName,
  navigation,
}: {
  routeName: string;
  navigation: { getState(): State | undefined };
}) => hasRoute(navigation.getState(), routeName);

const hasRoute = (state: State | undefined, name: string): boolean =>
  state?.routes.some(route => route.name === name || hasRoute(route.state, name)) ?? false;
