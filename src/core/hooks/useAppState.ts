import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** "active" in the foreground. */
export const useAppState = () => useSyncExternalStore(subscribe, () => AppState.currentState);
