/*
 * Turns changes of the navigation state into screen names for analytics, with the last name kept
 * in a ref so that a change within one screen isn't told again.
 */
import type { NavigationState } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { getFocusedScreenName } from './navigationState';

/** Tells analytics each time another screen is in front. */
export function useOnNavigationStateChange() {
  const lastName = useRef<string>(undefined);

  return useCallback((state: NavigationState | undefined) => {
    const name = getFocusedScreenName(state);
    if (name && name !== lastName.current) void analytics.setCurrentScreen(name);
    // Set even when there is no name: "Recipe", none, "Recipe" is told twice.
    lastName.current = name;
  }, []);
}
