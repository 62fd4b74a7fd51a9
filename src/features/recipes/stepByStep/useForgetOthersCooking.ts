import { useMultipleTimersContext } from '~/core/timers/MultipleTimersContext';
import { useOnOtherUser } from '~/features/user/useOnOtherUser';
import { useForgetAllRecipes } from './stepByStepState';

/** How far somebody has come, and what they are timing, is nothing to the next user of the phone. */
export function useForgetOthersCooking() {
  const { cancelAll } = useMultipleTimersContext();
  const forgetAllRecipes = useForgetAllRecipes();
  useOnOtherUser(() => {
    cancelAll();
    forgetAllRecipes();
  });
}
