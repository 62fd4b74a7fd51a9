/*
 * Opens the page of a day, passing on names and position so that the caller's data is enough.
 */
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';

type OpenedDay = {
  id: string;
  /** Among the days of its meal plan, from 0. */
  index: number;
  isLastDay: boolean;
  mealPlan: { id: string; title: { localized: string } };
};

/**
 * The index counts from 0 and the label from 1, so index 0 is shown as "1".
 */
export const openMealPlanDay = ({ id, index, isLastDay, mealPlan }: OpenedDay) =>
  navigate('MealPlanDay', {
    id,
    mealPlanId: mealPlan.id,
    mealPlanName: mealPlan.title.localized,
    dayNumberLabel: String(index + 1),
    isLastDay,
    pageContext: NavigationTabRef.Nutrition,
  });
