import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import { equal } from '@wry/equality';
import type { RootStackParams } from './routes';

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<RootStackParams>, Action>;

/** Where the app's stack differs from React Navigation's. */
export const stackRules = <Action extends NavigationAction>(
  original: StackRouter<Action>,
): Partial<StackRouter<Action>> => ({
  getStateForAction(state, action, options) {
    // Returns to an open screen further down, where the original would open it a second time.
    if (action.type === 'NAVIGATE') {
      return original.getStateForAction(state, { ...action, payload: { ...action.payload, pop: true } }, options);
    }
    // Opens another entry, where the original would fetch one of the same identity.
    if (action.type === 'PUSH') {
      // A second press before the first one's page is drawn asks for the same again.
      const { name, params } = state.routes[state.index];
      if (equal({ name, params }, action.payload)) return state;
      return original.getStateForAction(state, action, { ...options, routeGetIdList: {} });
    }
    // Closes a page that has gone meanwhile, which the original would report as a mistake.
    if (
      action.type === 'POP' &&
      action.target === state.key &&
      !state.routes.some(({ key }) => key === action.source)
    ) {
      return state;
    }
    return original.getStateForAction(state, action, options);
  },

  getStateForRouteNamesChange(state, options) {
    const switchPage = options.routeNames.includes('AuthenticatedSwitch')
      ? 'AuthenticatedSwitch'
      : 'UnauthenticatedSwitch';
    if (state.routeNames.includes(switchPage)) return original.getStateForRouteNamesChange(state, options);
    // The user has come or gone. A screen that both groups have would stay, alone and without a way out.
    return { ...original.getRehydratedState({ routes: [{ name: switchPage }] }, options), key: state.key };
  },
});
