import { recordSilently } from '~/core/errors/recordSilently';
import type { ExpiryNotification } from '~/core/timers/timer';
import { i18n } from '~/core/translations/i18n';
import { env } from '~/platform/env';
import { notificationKinds, type PermissionError, requestNotificationPermission } from './localNotificationService';

type Step = { recipeId: string; currentServings: number; stepIndex: number; stepTitle?: string | null };

const refusals: PermissionError[] = ['NO_NOTIFICATION_PERMISSION', 'NO_EXACT_ALARM_PERMISSION'];

/** Tells of the end of a recipe step's timer, also while the phone is locked. */
export function useRecipeStepByStepNotification({ recipeId, currentServings, stepIndex, stepTitle }: Step) {
  return {
    getExpiryNotification: (): ExpiryNotification => ({
      channel: notificationKinds.stepByStep.channel,
      title: i18n._('Step {stepDisplayedNumber} {0}', {
        stepDisplayedNumber: stepIndex + 1,
        0: stepTitle ? ` : ${stepTitle}` : '',
      }),
      body: i18n._('Time is up!'),
      data: {
        deeplink: `${env.DEEPLINK_SIMPLE_SCHEME}://recipeStepByStep/${recipeId}?currentServings=${currentServings}`,
      },
    }),

    /** A refusal is an answer, not a failure. */
    async requestNotificationPermission() {
      try {
        await requestNotificationPermission();
      } catch (error) {
        if (error instanceof Error && refusals.some(refusal => refusal === error.message)) return;
        recordSilently('Requesting notification permission for recipe step by step')(error);
      }
    },
  };
}
