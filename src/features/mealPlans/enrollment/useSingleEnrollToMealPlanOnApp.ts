/*
 * Lets the user join a meal plan in two steps. The first asks which meal plans are in progress and
 * opens the dialog with their names, the second replaces all enrolments on the server. Only after
 * the server has accepted are the statuses, progress, done days and the list in progress written
 * to the cache. The dialog's state lives here, so whoever uses the hook has to render the dialog
 * with it.
 */
import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { analytics } from '~/analytics/analytics';
import type { MealPlanEnrollmentType } from '~/analytics/events/nutritionEvents';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { MealPlanEnrollmentStatus } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { PageName } from '~/navigation/NavigationTabRef';
import { firstMealPlansInProgress } from '../inProgress/documents';
import {
  MEAL_PLAN_ENROLLMENT_PLACE,
  markCachedMealPlanDaysUndone,
  updateMealPlansInProgressInCache,
  writeMealPlanProgressInCache,
  writeMealPlanStatusInCache,
} from './cachedEnrollment';
import {
  CURRENTLY_ENROLLED_MEAL_PLANS_NAMES,
  REPLACE_ALL_MEAL_PLAN_ENROLLMENTS,
  type ReplacedEnrollments,
} from './documents';

type NamedMealPlan = { id: string; title: { localized: string } };

/** What the enrolment of a meal plan is changed with. */
export type EnrollableMealPlan = NamedMealPlan & { myEnrollmentStatus: MealPlanEnrollmentStatus | null };

/**
 * An open dialog may carry an empty list, which means that nothing is in progress or that the
 * names couldn't be fetched.
 */
export type ConfirmationModalState =
  { type: 'closed' } | { type: 'open'; currentlyEnrolledMealPlans: readonly NamedMealPlan[] };

/**
 * Brings the cache in line with the answer: first statuses and progress of all meal plans
 * concerned, then the done days and the list in progress.
 */
function writeEnrollments(cache: ApolloCache, { me, unenrolledMealPlans }: ReplacedEnrollments) {
  // The joined ones come last, so their values would win if a meal plan stood in both lists.
  for (const { id, myEnrollmentStatus, myProgress } of [...unenrolledMealPlans, ...me.enrolledMealPlans]) {
    writeMealPlanStatusInCache(cache, id, myEnrollmentStatus);
    writeMealPlanProgressInCache(cache, id, myProgress);
  }
  // The answer brings no days, so those of the meal plans left behind are set to undone here.
  for (const { id } of unenrolledMealPlans) {
    markCachedMealPlanDaysUndone(cache, id);
    updateMealPlansInProgressInCache(cache, 'remove', id);
  }
  // Runs after the removals. Adding leaves the meal plan alone in the list, so with several here
  // the last one would remain.
  for (const { id } of me.enrolledMealPlans) updateMealPlansInProgressInCache(cache, 'add', id);
}

/** Lets the user join a meal plan, who is asked first: it takes the place of the one that they follow. */
export function useSingleEnrollToMealPlanOnApp(mealPlan: NamedMealPlan) {
  const client = useApolloClient();
  const navigation = useNavigation();
  // No optimistic answer is given, so nothing looks joined before the server has agreed. The place
  // is shared with leaving, which keeps the two in order.
  const [replaceAllEnrollments] = useChange(REPLACE_ALL_MEAL_PLAN_ENROLLMENTS, {
    place: MEAL_PLAN_ENROLLMENT_PLACE,
  });
  const markMySpaceFilled = useMarkMySpaceFilled();
  const [confirmationModalState, setConfirmationModalState] = useState<ConfirmationModalState>({ type: 'closed' });
  const closeConfirmationModal = () => setConfirmationModalState({ type: 'closed' });

  /** Without the names the dialog gives its general advice. */
  const [onEnrollmentStart, isStartingEnrollment] = useLoadingCallback(async () => {
    // A failed query becomes undefined instead of an error, so the user can still join when the
    // names don't arrive.
    const answer = await client
      .query({
        query: CURRENTLY_ENROLLED_MEAL_PLANS_NAMES,
        variables: firstMealPlansInProgress,
        context: { ignoreNetworkError: true, silentErrorHandling: true },
      })
      .catch(() => undefined);
    // A dialog would lie over the page to which the user has gone on.
    if (!navigation.isFocused()) return;
    const currentlyEnrolledMealPlans = answer?.data?.me?.enrolledMealPlans ?? [];
    setConfirmationModalState({ type: 'open', currentlyEnrolledMealPlans });
  });

  /** Tells whether the user has joined. */
  async function onReplaceEnrollmentsConfirm(enrollmentType: MealPlanEnrollmentType) {
    const { id: mealPlanId, title } = mealPlan;
    // The limit and offset are those of the query for the names, so the answer describes the same
    // part of the list.
    const { data } = await replaceAllEnrollments({ input: { mealPlanId }, ...firstMealPlansInProgress });
    // A refusal ends here with the dialog still open and the cache untouched, and the caller must
    // not mark the day.
    if (!data) return false;
    void analytics.logMealPlanEnrollment({
      pageName: PageName.Nutrition,
      mealPlanId,
      mealPlanName: title.localized,
      enrollmentType,
    });
    markMySpaceFilled();
    toast.showSuccess(i18n._('You joined the meal plan'));
    writeEnrollments(client.cache, data.replaceAllMealPlanEnrollments);
    closeConfirmationModal();
    return true;
  }

  return {
    onEnrollmentStart,
    isStartingEnrollment,
    onReplaceEnrollmentsConfirm,
    confirmationModalState,
    closeConfirmationModal,
  };
}
