import { act, renderHook } from '@testing-library/react-native';
import { addMinutes } from 'date-fns';
import { Provider } from 'jotai';
import { useCountdownTimer } from '~/core/timers/useCountdownTimer';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { setUser } from '~/core/userActions';
import { localNotifications } from '~/platform/localNotifications';
import { createTestApp } from '~/test/createTestApp';
import {
  useChangeStepByStepTimer,
  useOldStepByStepProgressionFlush,
  useStepByStepTimers,
  useStepProgression,
} from './stepByStepState';
import { useForgetOthersCooking } from './useForgetOthersCooking';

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

it('keeps nothing of it for the next user of the phone, but their session’s stopwatch for those who left', async () => {
  const cancel = jest.spyOn(localNotifications, 'cancel');
  const { store, account, wrapper } = await createTestApp();
  const { result } = renderHook(
    () => {
      useForgetOthersCooking();
      return {
        ...useStepProgression('soup'),
        timer: useCountdownTimer('simmer'),
        stopwatch: useStopwatchTimer('session_1_ada'),
      };
    },
    { wrapper },
  );
  await act(async () => {});
  const signIn = (id: string) => act(() => store.dispatch(setUser({ ...account, id })));
  act(() => {
    result.current.setStepProgression(2);
    result.current.stopwatch.create({ startDate: new Date() });
    result.current.timer.create({
      expiryDate: addMinutes(new Date(), 10),
      expiryNotification: { title: 'Step 1', body: 'Time is up!', channel: { id: 'timers', name: 'Timers' } },
    });
  });
  signIn('ada');
  expect(result.current).toMatchObject({ stepProgression: { stepIndex: 2 }, timer: { status: 'RUNNING' } });

  signIn('bob');
  expect(result.current).toMatchObject({
    stepProgression: undefined,
    timer: { status: undefined },
    stopwatch: { status: 'RUNNING' },
  });
  expect(cancel).toHaveBeenLastCalledWith(['simmer']);
});
