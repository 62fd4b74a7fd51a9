import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ValidationBaseModal } from '~/app/atoms/ValidationBaseModal/ValidationBaseModal';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { MealPlan } from '~/features/mealPlans/documents';
import { MealPlanEnrollConfirmationModal } from '~/features/mealPlans/enrollment/MealPlanEnrollConfirmationModal';
import { useResetMealPlanDoneDays } from '~/features/mealPlans/enrollment/useResetMealPlanDoneDays';
import { useSingleEnrollToMealPlanOnApp } from '~/features/mealPlans/enrollment/useSingleEnrollToMealPlanOnApp';
import { getMealPlanButtonLabel, getMealPlanProgressState } from '~/features/mealPlans/mealPlanProgress';
import { openMealPlanDay } from '~/features/mealPlans/openMealPlanDay';

/** The one button of a meal plan's page: it joins, goes on to the next day or starts again. */
export function MealPlanCTABottomSheet({ mealPlan }: { mealPlan: MealPlan }) {
  // Follows the language.
  useLingui();
  const { id: mealPlanId, title, myProgress } = mealPlan;
  const state = getMealPlanProgressState(mealPlan);
  const enrollment = useSingleEnrollToMealPlanOnApp(mealPlan);
  const restartModal = useModal();
  const names = { mealPlanId, mealPlanName: title.localized };

  function press() {
    void analytics.logMealPlanMainCTAPress({ ...names, location: 'sticky' });
    if (state === 'unenrolled') void enrollment.onEnrollmentStart();
    else if (state === 'finished') restartModal.showModal();
    else if (myProgress?.nextDay) {
      void analytics.logResumeMealPlan(names);
      openMealPlanDay({
        id: myProgress.nextDay.id,
        index: myProgress.nextDayIndex ?? 0,
        isLastDay: myProgress.remainingDaysCount === 1,
        mealPlan,
      });
    }
  }

  return (
    <BottomSheet smallPadding>
      <AppButton title={getMealPlanButtonLabel(state)} onPress={press} loading={enrollment.isStartingEnrollment} />
      <MealPlanEnrollConfirmationModal
        state={enrollment.confirmationModalState}
        onClose={enrollment.closeConfirmationModal}
        onConfirm={() => enrollment.onReplaceEnrollmentsConfirm('join_click')}
      />
      <MealPlanEnrollmentResetModal
        isVisible={restartModal.isModalVisible}
        onClose={restartModal.hideModal}
        mealPlanId={mealPlanId}
      />
    </BottomSheet>
  );
}

type MealPlanEnrollmentResetModalProps = { isVisible: boolean; onClose: () => void; mealPlanId: string };

/** Asks before the progress in a meal plan goes. It stays open when the server refuses. */
function MealPlanEnrollmentResetModal({ isVisible, onClose, mealPlanId }: MealPlanEnrollmentResetModalProps) {
  const { i18n } = useLingui();
  const resetMealPlanDoneDays = useResetMealPlanDoneDays(mealPlanId);
  const [restart, isRestarting] = useLoadingCallback(async () => {
    void analytics.logResetMealPlan({ mealPlanId });
    if (await resetMealPlanDoneDays()) onClose();
  });
  return (
    <ValidationBaseModal
      testId="RESTART"
      title={i18n._('Are you sure you want to restart this meal plan?')}
      description={i18n._('Your progression will be lost and you will be able to start from the day 1')}
      confirmLabel={i18n._('Restart')}
      isVisible={isVisible}
      onCancel={onClose}
      onConfirm={() => void restart()}
      isConfirming={isRestarting}
    />
  );
}
