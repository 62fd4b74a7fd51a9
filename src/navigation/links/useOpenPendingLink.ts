import type { NavigationState } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { consumePendingLink } from './pendingLink';

/**
 * Opens the link that waits as soon as the steps before the tabs have led there, whichever was the last one. Both
 * functions are told of the navigator: one that begins with the tabs opens the link itself.
 */
export function useOpenPendingLink() {
  const hasTabs = useRef(false);

  const noteBeginning = useCallback((beginsWithTabs: boolean) => {
    hasTabs.current = beginsWithTabs;
  }, []);

  const openAtTabs = useCallback((state: NavigationState | undefined) => {
    const hadTabs = hasTabs.current;
    hasTabs.current = state?.routes.some(({ name }) => name === 'BottomTabNavigator') ?? false;
    if (hasTabs.current && !hadTabs) void consumePendingLink();
  }, []);

  return { noteBeginning, openAtTabs };
}
