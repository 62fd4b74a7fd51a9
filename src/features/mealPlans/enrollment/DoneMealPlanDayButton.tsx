/*
 * Shows the button that marks a day of a meal plan as done, next to the dialog that asks an
 * outsider to join. A press either toggles the day or opens the dialog, and the hook decides which
 * by the user's enrolment status. Confirming there joins first and then marks the day.
 */
import { useLingui } from '@lingui/react';
import type { ComponentProps } from 'react';
import { GenericDoneButton } from '~/features/programs/done/GenericDoneButton';
import { MealPlanEnrollConfirmationModal } from './MealPlanEnrollConfirmationModal';
import { useToggleMealPlanDayDoneOnApp } from './useToggleMealPlanDayDoneOnApp';

type DoneMealPlanDayButtonProps = Parameters<typeof useToggleMealPlanDayDoneOnApp>[0] &
  Pick<ComponentProps<typeof GenericDoneButton>, 'mode'>;

/** Marks a day of a meal plan as done. Who hasn't joined the meal plan is asked to first. */
export function DoneMealPlanDayButton({ mode, ...day }: DoneMealPlanDayButtonProps) {
  const { i18n } = useLingui();
  // What remains in enrollment is the dialog's state, its closing and the loading flag of the
  // question.
  const { onDayToggle, onConfirmEnrollAndMarkDone, ...enrollment } = useToggleMealPlanDayDoneOnApp(day);
  return (
    <>
      <GenericDoneButton
        mode={mode}
        isDone={day.mealPlanDay.isDone}
        doneText={i18n._('Day done')}
        notDoneText={i18n._('Validate the day')}
        toggleDone={() => void onDayToggle()}
        loading={enrollment.isStartingEnrollment}
      />
      <MealPlanEnrollConfirmationModal
        state={enrollment.confirmationModalState}
        onClose={enrollment.closeConfirmationModal}
        onConfirm={onConfirmEnrollAndMarkDone}
      />
    </>
  );
}
