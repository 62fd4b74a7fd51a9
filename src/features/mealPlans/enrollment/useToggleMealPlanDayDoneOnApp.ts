import { useApolloClient } from '@apollo/client/react';
import { analytics } from '~/analytics/analytics';
import { useConfetti } from '~/app/atoms/Confetti/ConfettiContextProvider';
import { useToggle } from '~/core/client/useToggle';
import { toast } from '~/core/errors/toast';
import { MealPlanEnrollmentStatus } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import {
  countCachedMealPlanProgress,
  readMealPlanStatusInCache,
  refetchMyMealPlanProgress,
  updateMealPlansInProgressInCache,
} from './cachedEnrollment';
import { DONE_MEAL_PLAN_DAY_FRAGMENT, MARK_MEAL_PLAN_DAY_DONE } from './documents';
import { type EnrollableMealPlan, useSingleEnrollToMealPlanOnApp } from './useSingleEnrollToMealPlanOnApp';

type Options = {
  mealPlan: EnrollableMealPlan;
  mealPlanDay: { id: string; isDone: boolean };
  isLastDay: boolean;
};

/** Marks a day of a meal plan as done, or takes that back. Only who has joined the meal plan has days done. */
export function useToggleMealPlanDayDoneOnApp({ mealPlan, mealPlanDay, isLastDay }: Options) {
  const client = useApolloClient();
  const confetti = useConfetti();
  const { onEnrollmentStart, onReplaceEnrollmentsConfirm, ...enrollment } = useSingleEnrollToMealPlanOnApp(mealPlan);
  const { id: mealPlanDayId } = mealPlanDay;
  const { toggle, set } = useToggle(MARK_MEAL_PLAN_DAY_DONE, {
    isOn: mealPlanDay.isDone,
    getVariables: isDone => ({ isDone, mealPlanDayId }),
    update(cache, isDone) {
      // The user may have left it before the answer is here.
      if (!readMealPlanStatusInCache(cache, mealPlan.id)) return;
      cache.writeFragment({
        id: `MealPlanDay:${mealPlanDayId}`,
        fragment: DONE_MEAL_PLAN_DAY_FRAGMENT,
        data: { __typename: 'MealPlanDay', id: mealPlanDayId, isDone },
      });
      countCachedMealPlanProgress(cache, mealPlan.id);
      // A finished meal plan is no longer in progress, until its end is taken back.
      if (isDone && isLastDay) updateMealPlansInProgressInCache(cache, 'remove', mealPlan.id);
      else if (isDone || isLastDay) updateMealPlansInProgressInCache(cache, 'add', mealPlan.id);
    },
  });

  async function mark(change: Promise<boolean | undefined>) {
    const isDone = await change;
    if (isDone === undefined) return;
    void refetchMyMealPlanProgress(client, mealPlan.id);
    if (!isDone) return;
    void analytics.logValidateMealPlanDay({ mealPlanDayId });
    toast.showSuccess(i18n._('Day done'));
    if (isLastDay) confetti.launch();
  }

  return {
    ...enrollment,
    onDayToggle: () =>
      mealPlan.myEnrollmentStatus === MealPlanEnrollmentStatus.Confirmed ? mark(toggle()) : onEnrollmentStart(),
    /** When joining is refused, the day stays as it is. */
    async onConfirmEnrollAndMarkDone() {
      if (await onReplaceEnrollmentsConfirm('first_done_day')) await mark(set(true));
    },
  };
}
