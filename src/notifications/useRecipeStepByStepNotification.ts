import { recordSilently } from '~/core/errors/recordSilently';
import { i18n } from '~/core/translations/i18n';
import { env } from '~/platform/env';
import { displayNotification, type PermissionError, requestNotificationPermission } from './localNotificationService';

type Step = { recipeId: string; timerId: string | number; stepIndex: number; stepTitle?: string | null };

const REFUSAL: PermissionError = 'NO_NOTIFICATION_PERMISSION';

/** Tells of the end of a recipe step's timer. */
export function useRecipeStepByStepNotification({ recipeId, timerId, stepIndex, stepTitle }: Step) {
  return {
    displayFinishedTimerNotification: () =>
      displayNotification('stepByStep', {
        id: String(timerId),
        title: i18n._('Step {stepDisplayedNumber} {0}', {
          stepDisplayedNumber: stepIndex + 1,
          0: stepTitle ? ` : ${stepTitle}` : '',
        }),
        body: i18n._('Time is up!'),
        data: { deeplink: `${env.DEEPLINK_SIMPLE_SCHEME}://recipeStepByStep/${recipeId}` },
      }),

    /** A refusal is an answer, not a failure. */
    async requestNotificationPermission() {
      try {
        await requestNotificationPermission();
      } catch (error) {
        if (error instanceof Error && error.message === REFUSAL) return;
        recordSilently('Requesting notification permission for recipe step by step')(error);
      }
    },
  };
}
