import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export function subscribeToAppState(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** "active" in the foreground. */
export const useAppState = () => useSyncExternalStore(subscribeToAppState, () => AppState.currentState);
