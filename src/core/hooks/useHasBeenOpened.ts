import { useSyncExternalStore } from 'react';
import { AppState, Platform } from 'react-native';
import { subscribeToAppState } from './useAppState';

let hasBeenOpened = false;

function getHasBeenOpened() {
  hasBeenOpened ||= Platform.OS !== 'ios' || AppState.currentState !== 'background';
  return hasBeenOpened;
}

/**
 * False while the user has never seen this run of the app: iOS also starts it, screens and all, to handle a message.
 * Android starts the scripts alone.
 */
export const useHasBeenOpened = () => useSyncExternalStore(subscribeToAppState, getHasBeenOpened);
