/*
 * Holds the state and the actions of the form shown when a user leaves a meal plan. Confirming
 * turns the answer into a reason, asks the server through `unenrollFromMealPlan`, and after a
 * success removes the page and hides the form.
 */
import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import { getReason, type Reason, type ReasonsAnswer } from '~/app/atoms/FormReasonsModal/reasons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { i18n } from '~/core/translations/i18n';
import type { MealPlan } from '~/features/mealPlans/documents';
import { useUnenrollFromMealPlanOnApp } from '~/features/mealPlans/enrollment/useUnenrollFromMealPlanOnApp';
import { removePage } from '~/navigation/callingPage';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';

/**
 * A function rather than a constant, so that the texts are translated at each call and not once
 * when the module loads. `analyticsReason` stays the same in all languages.
 */
const getReasons = (): Reason[] => [
  {
    id: 'START ANOTHER MEAL PLAN',
    analyticsReason: 'Start another meal plan',
    translation: i18n._('I would like to start another meal plan'),
  },
  { id: 'DONT LIKE RECIPES', analyticsReason: "Don't like recipes", translation: i18n._("I don't like recipes") },
  { id: 'NO TIME', analyticsReason: 'No time', translation: i18n._("I don't have time anymore") },
  {
    id: 'OTHER',
    analyticsReason: 'Other',
    translation: i18n._('Other'),
    type: 'custom',
    placeholderInput: i18n._('Can you tell us more?'),
  },
];

/** Asks why the user leaves a meal plan, and leaves its page with it. */
export function useUnenrollModal(mealPlan: MealPlan) {
  // Follows the language.
  useLingui();
  const navigation = useNavigation();
  const { isModalVisible, showModal, hideModal } = useModal();
  const isStillOpen = useIsStillOpen(isModalVisible);
  const { unenrollFromMealPlan } = useUnenrollFromMealPlanOnApp(mealPlan);
  const unenrollmentReasons = getReasons();

  /** Without an answer the user gives no reason. */
  async function onConfirmUnenrollMealPlan(answer: ReasonsAnswer | null) {
    // A null answer stays null and is sent on as no reason. Otherwise the reason is looked up in
    // the list that the form was given.
    const reason = answer && getReason({ ...answer, reasons: unenrollmentReasons });
    // Without success the form stays open, so the user can try again.
    if (!(await unenrollFromMealPlan(reason))) return;
    // The user may have closed the form or gone elsewhere during the request, and then no page may
    // be removed. This is asked before hiding the form, since hiding changes the `isModalVisible`
    // that the check was given.
    if (isStillOpen()) removePage(navigation);
    hideModal();
  }

  return {
    isUnenrollModalVisible: isModalVisible,
    showUnenrollModal: showModal,
    hideUnenrollModal: hideModal,
    onConfirmUnenrollMealPlan,
    unenrollmentReasons,
  };
}
