import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';
import type { Destination } from './navigate';
import type { RootStackParams, ScreenName } from './routes';

/** What `useNavigation` gives, or a page's own `navigation`. */
type CallingPage = {
  isFocused(): boolean;
  dispatch(action: NavigationAction | ((state: NavigationState) => NavigationAction)): void;
};

/** Closes the page that calls, and no other: it may lie below others by now, or have gone already. */
export function removePage(page: CallingPage) {
  // The source, which joins by itself, only counts together with the target.
  page.dispatch(({ key }) => ({ ...StackActions.pop(), target: key }));
}

/** Opens what follows on the page that calls, unless the user has gone elsewhere meanwhile. */
export function openNextPage<Name extends ScreenName>(
  page: CallingPage,
  ...[name, params]: Destination<RootStackParams, Name>
) {
  if (page.isFocused()) page.dispatch(CommonActions.navigate(name, params));
}
