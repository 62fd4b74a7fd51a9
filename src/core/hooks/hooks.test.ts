import { act, renderHook } from '@testing-library/react-native';
import { useColorScheme } from 'react-native';
import { driveAppState } from '~/test/driveAppState';
import { useLoadingCallback } from './useLoadingCallback';
import { useSafeColorScheme } from './useSafeColorScheme';

it('follows the colour scheme in the foreground only', () => {
  const changeAppState = driveAppState();
  const system = jest.mocked(useColorScheme).mockReturnValue('light');
  const { result, rerender } = renderHook(useSafeColorScheme);
  expect(result.current).toBe('light');

  changeAppState('background');
  system.mockReturnValue('dark');
  rerender(undefined);
  expect(result.current).toBe('light');

  changeAppState('active');
  expect(result.current).toBe('dark');
});

it('is busy until the action ends, ignores presses until then, and passes its failure on', async () => {
  let fail = () => {};
  const action = jest.fn(() => new Promise<void>((_, reject) => (fail = () => reject(new Error('refused')))));
  const { result } = renderHook(() => useLoadingCallback(action, []));

  let call: Promise<unknown> | undefined;
  act(() => {
    call = result.current[0]();
    void result.current[0]();
  });
  expect(result.current[1]).toBe(true);
  expect(action).toHaveBeenCalledTimes(1);

  await act(async () => {
    fail();
    await expect(call).rejects.toThrow('refused');
  });
  expect(result.current[1]).toBe(false);
});
