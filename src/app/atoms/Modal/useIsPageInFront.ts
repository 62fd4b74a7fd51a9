import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/**
 * Whether the page around it is the one that the user sees. What stands outside of pages always is. Whoever doesn't need
 * to know is told no, and isn't drawn again with every page that opens.
 */
export function useIsPageInFront(isNeeded = true) {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stopFocus = navigation?.addListener('focus', onChange);
      const stopBlur = navigation?.addListener('blur', onChange);
      return () => {
        stopFocus?.();
        stopBlur?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => isNeeded && (navigation?.isFocused() ?? true));
}
