import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** The app is in the foreground. Gives the function that sends it to the background and back. */
export function driveAppState() {
  const listeners = new Set<(state: AppStateStatus) => void>();
  Object.assign(AppState, { currentState: 'active' });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });

  return (state: AppStateStatus) => {
    Object.assign(AppState, { currentState: state });
    act(() => {
      for (const listener of [...listeners]) listener(state);
    });
  };
}
