/*
 * Derives from a meal plan's enrolment and progress its state, the label of its button and the
 * percentage done.
 */
import { MealPlanEnrollmentStatus } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import type { MealPlan, MealPlanProgress } from './documents';

export type MealPlanProgressState = 'unenrolled' | 'finished' | 'nextDayAvailable';

/** Who only looked around in a meal plan hasn't joined it. */
export function getMealPlanProgressState({
  myEnrollmentStatus,
  myProgress,
}: Pick<MealPlan, 'myEnrollmentStatus' | 'myProgress'>): MealPlanProgressState {
  if (myEnrollmentStatus !== MealPlanEnrollmentStatus.Confirmed) return 'unenrolled';
  // Missing progress counts as finished too, just like a missing next day.
  return myProgress?.nextDay ? 'nextDayAvailable' : 'finished';
}

/** A whole number. */
export function getMealPlanProgressionPercentage(
  myProgress: Pick<NonNullable<MealPlanProgress>, 'totalDaysCount' | 'remainingDaysCount'> | null,
) {
  if (!myProgress?.totalDaysCount) return 0;
  const { totalDaysCount, remainingDaysCount } = myProgress;
  // A finished meal plan can stay below 100: with 2 of 7 days skipped it is at 71.
  return Math.round((1 - remainingDaysCount / totalDaysCount) * 100);
}

/**
 * Functions, so that each label is translated when it is asked for and not when the module loads.
 */
const buttonLabels: Record<MealPlanProgressState, () => string> = {
  unenrolled: () => i18n._('Join'),
  nextDayAvailable: () => i18n._('Resume'),
  finished: () => i18n._('Restart'),
};

export const getMealPlanButtonLabel = (state: MealPlanProgressState) => buttonLabels[state]();
