import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import type { RootStackParams } from './routes';

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<RootStackParams>, Action>;

/**
 * The stack's rules. Its own `navigate` would open a second entry of a screen that lies further down, and its `push`
 * would fetch an entry of the same identity instead of opening another.
 */
export const returnToOpenScreens = <Action extends NavigationAction>(
  original: StackRouter<Action>,
): Partial<StackRouter<Action>> => ({
  getStateForAction(state, action, options) {
    if (action.type === 'NAVIGATE') {
      return original.getStateForAction(state, { ...action, payload: { ...action.payload, pop: true } }, options);
    }
    if (action.type === 'PUSH') return original.getStateForAction(state, action, { ...options, routeGetIdList: {} });
    return original.getStateForAction(state, action, options);
  },
});
