import { addSeconds } from 'date-fns';
import type { ExpiryNotification } from '~/core/timers/timer';
import { useCountdownTimer } from '~/core/timers/useCountdownTimer';
import { useGetTimerSeconds } from '~/core/timers/useGetTimerSeconds';
import { useChangeStepByStepTimer } from './stepByStepState';

type Options = {
  recipeId: string;
  /** The id of its step. */
  timerId: string;
  beforeCreate: () => Promise<void>;
  getExpiryNotification: () => ExpiryNotification;
};

/** The countdown that the user sets for a step. It goes on when the page is left. */
export function useRecipeStepByStepTimer({ recipeId, timerId, beforeCreate, getExpiryNotification }: Options) {
  const { create, cancel, pause, resume, addSecondsToTimer, status } = useCountdownTimer(timerId);
  const getTimerSeconds = useGetTimerSeconds({ timerId });
  const { setStepTimer, removeStepTimer } = useChangeStepByStepTimer(recipeId, timerId);
  return {
    timerId,
    timerStatus: status,
    async createTimer(seconds: number) {
      await beforeCreate();
      create({
        expiryDate: addSeconds(new Date(), seconds),
        expiryNotification: getExpiryNotification(),
        onExpire: removeStepTimer,
      });
      setStepTimer(seconds);
    },
    pauseTimer: pause,
    resumeTimer: resume,
    addTimeToTimer(seconds: number) {
      addSecondsToTimer(seconds);
      setStepTimer(getTimerSeconds() + seconds);
    },
    cancelTimer() {
      cancel();
      removeStepTimer();
    },
  };
}

export type RecipeStepByStepTimer = ReturnType<typeof useRecipeStepByStepTimer>;
