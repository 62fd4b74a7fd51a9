/*
 * Gives a Pending enrolment to a user who has no status in a meal plan yet. The status is written
 * to the cache at once through an optimistic answer. The list of meal plans in progress is left
 * alone, since Pending doesn't count as joined.
 */
import type { ApolloCache } from '@apollo/client';
import { useChange } from '~/core/client/useChange';
import { MealPlanEnrollmentStatus } from '~/core/schemaEnums';
import { readMealPlanStatusInCache, writeMealPlanStatusInCache } from './cachedEnrollment';
import { CHANGE_MEAL_PLAN_ENROLLMENT } from './documents';
import type { EnrollableMealPlan } from './useSingleEnrollToMealPlanOnApp';

const { Pending } = MealPlanEnrollmentStatus;

/** Enrols who only looks around in a meal plan, without a word. */
export function usePendingEnrollmentToMealPlanOnApp() {
  const [changeEnrollment] = useChange(CHANGE_MEAL_PLAN_ENROLLMENT, {
    context: { ignoreNetworkError: true, silentErrorHandling: true },
  });

  async function pendingEnrollToMealPlan({
    id: mealPlanId,
    myEnrollmentStatus,
  }: Pick<EnrollableMealPlan, 'id' | 'myEnrollmentStatus'>) {
    // Any status stops here, so a Confirmed enrolment is never sent back to Pending.
    if (myEnrollmentStatus) return;
    await changeEnrollment(
      { input: { isEnrolled: true, status: Pending, mealPlanId } },
      {
        optimisticResponse: { enrollToMealPlan: { __typename: 'EnrollToMealPlanOutput', success: true } },
        // The user may join before the answer is here.
        update(cache: ApolloCache) {
          // Asks the cache and not the argument, which dates from before the request and would let
          // Pending overwrite a newer Confirmed.
          if (!readMealPlanStatusInCache(cache, mealPlanId)) writeMealPlanStatusInCache(cache, mealPlanId, Pending);
        },
      },
    );
  }

  return { pendingEnrollToMealPlan };
}
