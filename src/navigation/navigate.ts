import { CommonActions, type NavigationContainerRef, StackActions } from '@react-navigation/native';
import { canNavigateBackTo } from './navigationState';
import type { RootStackParams, ScreenName, TabName, TabParams } from './routes';

/** A name and its parameters, which may be left out when all of them may. */
export type Destination<Params, Name extends keyof Params> = undefined extends Params[Name]
  ? [name: Name, params?: Params[Name]]
  : [name: Name, params: Params[Name]];

let container: NavigationContainerRef<RootStackParams> | null = null;

export function setTopLevelNavigator(navigator: typeof container) {
  container = navigator;
}

/** Whether it shows a screen. */
export const hasNavigator = () => container?.getRootState() !== undefined;

/** A screen without a page yet can't be opened: then nothing happens. */
const isOpenable = (name: ScreenName) => container?.getRootState()?.routeNames.includes(name) ?? false;

/** Whether a screen is in front or below others. */
export const isOpen = (name: ScreenName) =>
  container !== null && canNavigateBackTo({ routeName: name, navigation: container });

/** Opens a screen, or returns to it when it is open already, closing what lies above. */
export function navigate<Name extends ScreenName>(...[name, params]: Destination<RootStackParams, Name>) {
  if (isOpenable(name)) container?.dispatch(CommonActions.navigate(name, params));
}

/** Opens a screen in any case, also over an open one of the same name. */
export function push<Name extends ScreenName>(...[name, params]: Destination<RootStackParams, Name>) {
  if (isOpenable(name)) container?.dispatch(StackActions.push(name, params));
}

/** Opens a screen in place of the one shown. */
export function replace<Name extends ScreenName>(...[name, params]: Destination<RootStackParams, Name>) {
  if (isOpenable(name)) container?.dispatch(StackActions.replace(name, params));
}

/** Leaves this screen alone in the stack, unless it is shown already. */
export function reset<Name extends ScreenName>(...[name, params]: Destination<RootStackParams, Name>) {
  const current = container?.getCurrentRoute();
  if (current && current.name !== name) container?.resetRoot({ index: 0, routes: [{ name, params }] });
}

/** Returns to the tabs, or starts them anew when they aren't open, with the given one in front. */
export function openTab<Name extends TabName>(...[screen, params]: Destination<TabParams, Name>) {
  if (isOpen('BottomTabNavigator')) {
    container?.dispatch(CommonActions.navigate('BottomTabNavigator', { screen, params }));
  } else {
    const state = { index: 0, routes: [{ name: screen, params }] };
    container?.resetRoot({ index: 0, routes: [{ name: 'BottomTabNavigator', state }] });
  }
}
