import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'jotai';
import {
  useChangeStepByStepTimer,
  useOldStepByStepProgressionFlush,
  useStepByStepTimers,
  useStepProgression,
} from './stepByStepState';

afterEach(() => jest.useRealTimers());

it.each([
  [23 * 60 + 59, 2],
  [24 * 60, undefined],
])('after %d minutes the recipe goes on at step index %s', (minutes, stepIndex) => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(
    ({ openedRecipeId }: { openedRecipeId?: string }) => {
      useOldStepByStepProgressionFlush(openedRecipeId);
      return {
        ...useStepProgression('soup'),
        ...useChangeStepByStepTimer('soup', 'simmer'),
        timers: useStepByStepTimers('soup'),
      };
    },
    { wrapper: Provider, initialProps: {} },
  );
  act(() => {
    result.current.setStepProgression(2);
    result.current.setStepTimer(90);
  });
  jest.advanceTimersByTime(minutes * 60_000);
  rerender({ openedRecipeId: 'soup' });

  expect(result.current.stepProgression?.stepIndex).toBe(stepIndex);
  expect(result.current.timers).toEqual({ simmer: { stepId: 'simmer', totalDurationInSeconds: 90 } });
});
