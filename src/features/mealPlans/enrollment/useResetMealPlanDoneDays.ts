import { useApolloClient } from '@apollo/client/react';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import {
  markCachedMealPlanDaysUndone,
  refetchMyMealPlanProgress,
  updateMealPlansInProgressInCache,
} from './cachedEnrollment';
import { RESET_MEAL_PLAN_DONE_DAYS } from './documents';

/** Lets the user start a meal plan again, who stays in it. */
export function useResetMealPlanDoneDays(mealPlanId: string) {
  const client = useApolloClient();
  const [reset] = useChange(RESET_MEAL_PLAN_DONE_DAYS, { context: { silentErrorHandling: true } });

  /** Tells whether it starts again. */
  return async function resetMealPlanDoneDays() {
    const { data } = await reset(
      { input: { mealPlanId } },
      // A finished meal plan had left those in progress.
      { update: cache => updateMealPlansInProgressInCache(cache, 'add', mealPlanId) },
    );
    if (!data) return false;
    markCachedMealPlanDaysUndone(client.cache, mealPlanId);
    await refetchMyMealPlanProgress(client, mealPlanId);
    toast.showSuccess(i18n._('Meal plan reset'));
    return true;
  };
}
