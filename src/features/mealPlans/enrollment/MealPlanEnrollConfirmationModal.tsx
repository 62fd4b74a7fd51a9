/*
 * Turns the confirmation state of the enrolment hook into a dialog with one of two texts. With a
 * meal plan in progress it warns that this one will be left, otherwise it gives general advice. It
 * doesn't close itself after a confirmation: the owner of the state does that.
 */
import { useLingui } from '@lingui/react';
import { ValidationBaseModal } from '~/app/atoms/ValidationBaseModal/ValidationBaseModal';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { ConfirmationModalState } from './useSingleEnrollToMealPlanOnApp';

type MealPlanEnrollConfirmationModalProps = {
  state: ConfirmationModalState;
  onClose: () => void;
  /**
   * A promise, so that the dialog can show that it is busy until joining has settled.
   */
  onConfirm: () => Promise<unknown>;
};

/** Asks before the user joins a meal plan, and names the one that they leave with it. */
export function MealPlanEnrollConfirmationModal({ state, onClose, onConfirm }: MealPlanEnrollConfirmationModalProps) {
  const { i18n } = useLingui();
  const [confirm, isConfirming] = useLoadingCallback(onConfirm);
  // Undefined both when the dialog is closed and when it is open with an empty list, and the
  // latter leads to the general advice. Of several meal plans only the first is named.
  const mealPlanInProgress = state.type === 'open' ? state.currentlyEnrolledMealPlans[0] : undefined;
  return (
    <ValidationBaseModal
      testId="ENROLL"
      title={i18n._('Advice')}
      isVisible={state.type === 'open'}
      onCancel={onClose}
      onConfirm={() => void confirm()}
      isConfirming={isConfirming}
      {...(mealPlanInProgress
        ? {
            description: i18n._(
              'You already have a meal plan in progress, we advise to follow only one at a time for optimal results. By continuing you wil be automatically unenrolled from {mealPlanInProgressLabel}',
              { mealPlanInProgressLabel: mealPlanInProgress.title.localized },
            ),
            confirmLabel: i18n._('Continue'),
            onSkip: onClose,
            skipLabel: i18n._('Cancel'),
          }
        : {
            description: i18n._(
              'To reach your goals, we advise to follow our plan day by day and in the order specified by our dietitian.',
            ),
            confirmLabel: i18n._('Got it'),
          })}
    />
  );
}
