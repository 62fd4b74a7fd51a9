/*
 * Takes the user out of a meal plan. An optimistic answer lets the cache drop the meal plan from
 * those in progress and clear its status and progress before the server replies. The done days,
 * the toast and the analytics wait until the server has accepted.
 */
import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { PageName } from '~/navigation/NavigationTabRef';
import {
  MEAL_PLAN_ENROLLMENT_PLACE,
  markCachedMealPlanDaysUndone,
  updateMealPlansInProgressInCache,
  writeMealPlanProgressInCache,
  writeMealPlanStatusInCache,
} from './cachedEnrollment';
import { CHANGE_MEAL_PLAN_ENROLLMENT } from './documents';
import type { EnrollableMealPlan } from './useSingleEnrollToMealPlanOnApp';

/** Lets the user leave a meal plan. It shows at once on all screens, and is taken back when the server refuses. */
export function useUnenrollFromMealPlanOnApp({ id: mealPlanId, title, myEnrollmentStatus }: EnrollableMealPlan) {
  const client = useApolloClient();
  const [changeEnrollment] = useChange(CHANGE_MEAL_PLAN_ENROLLMENT);

  // Given to the change as its update, so it works on the cache that it is handed and not on the
  // client's own.
  function writeLeft(cache: ApolloCache) {
    updateMealPlansInProgressInCache(cache, 'remove', mealPlanId);
    // With the status gone, a progress answer that arrives late can't put the meal plan back in
    // the list, as refetchMyMealPlanProgress checks for Confirmed.
    writeMealPlanStatusInCache(cache, mealPlanId, null);
    writeMealPlanProgressInCache(cache, mealPlanId, null);
  }

  /** Tells whether the user has left. */
  async function unenrollFromMealPlan(unenrollmentReason: string | null) {
    // Pending is a status too, so who only looked around can also leave.
    if (!myEnrollmentStatus) return false;
    const { data } = await changeEnrollment(
      { input: { isEnrolled: false, mealPlanId } },
      {
        optimisticResponse: { enrollToMealPlan: { __typename: 'EnrollToMealPlanOutput', success: true } },
        update: writeLeft,
        place: MEAL_PLAN_ENROLLMENT_PLACE,
      },
    );
    if (!data) return false;
    // Written straight into the client's cache, outside the update. It therefore has to come after
    // the check above, or a refusal would leave the days undone.
    markCachedMealPlanDaysUndone(client.cache, mealPlanId);
    toast.showSuccess(i18n._('You are unsubscribed'), { shouldForceDisplayOnMainView: true });
    void analytics.logMealPlanUnenrollment({
      pageName: PageName.Nutrition,
      mealPlanId,
      mealPlanName: title.localized,
      unenrollmentReason,
    });
    return true;
  }

  return { unenrollFromMealPlan };
}
