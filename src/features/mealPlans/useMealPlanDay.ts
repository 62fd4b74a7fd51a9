/*
 * Joins the public and the private half of a day once both are there, and drops meals without
 * recipes.
 */
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { followBothHalves } from './bothHalves';
import { GET_PRIVATE_MEAL_PLAN_DAY_ON_APP_BY_ID, GET_PUBLIC_MEAL_PLAN_DAY_ON_APP_BY_ID } from './dayDocuments';

/** A day of a meal plan, with its meals that have recipes. */
export function useMealPlanDay(id: string) {
  const publicHalf = useQuery(GET_PUBLIC_MEAL_PLAN_DAY_ON_APP_BY_ID, { variables: { id } });
  const privateHalf = useQuery(GET_PRIVATE_MEAL_PLAN_DAY_ON_APP_BY_ID, { variables: { id } });
  const known = publicHalf.data?.mealPlanDay;
  const mine = privateHalf.data?.mealPlanDay;
  // The nested meal plan is merged on its own, since spreading the private half would replace the
  // public one's meal plan whole. The meals are set last and come from the public half.
  const mealPlanDay = useMemo(
    () =>
      known && mine
        ? {
            ...known,
            ...mine,
            mealPlan: { ...known.mealPlan, ...mine.mealPlan },
            meals: known.meals.filter(({ mealRecipes }) => mealRecipes.length > 0),
          }
        : undefined,
    [known, mine],
  );
  return { mealPlanDay, ...followBothHalves(mealPlanDay, publicHalf, privateHalf) };
}

export type MealPlanDay = NonNullable<ReturnType<typeof useMealPlanDay>['mealPlanDay']>;
