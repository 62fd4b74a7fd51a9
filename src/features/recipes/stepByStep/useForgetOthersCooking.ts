import { useMultipleTimersContext } from '~/core/timers/MultipleTimersContext';
import { useOnOtherUser } from '~/features/user/useOnOtherUser';
import { useForgetAllRecipes } from './stepByStepState';

/**
 * How far somebody has come, and what they are timing, is nothing to the next user of the phone. The stopwatch of a session
 * carries its user's id, and waits for them.
 */
export function useForgetOthersCooking() {
  const { cancelCountdowns } = useMultipleTimersContext();
  const forgetAllRecipes = useForgetAllRecipes();
  useOnOtherUser(() => {
    cancelCountdowns();
    forgetAllRecipes();
  });
}
