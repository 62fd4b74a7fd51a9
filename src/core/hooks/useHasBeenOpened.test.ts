import { renderHook } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { useHasBeenOpened } from './useHasBeenOpened';

it('waits for the user when iOS has started the app for a message, and only then', () => {
  const setAppState = driveAppState();
  setAppState('background');
  const { result } = renderHook(useHasBeenOpened);
  expect(result.current).toBe(false);

  setAppState('active');
  expect(result.current).toBe(true);

  setAppState('background');
  expect(result.current).toBe(true);
});
