/*
 * Joins a public and a private query for the same meal plan into one object, which stays undefined
 * until both have data.
 */
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { followBothHalves } from './bothHalves';
import { GET_PRIVATE_MEAL_PLAN_BY_ID, GET_PUBLIC_MEAL_PLAN_BY_ID, type MealPlan } from './documents';

/** A meal plan, with how far the user is in it. */
export function useMealPlan(id: string) {
  const publicHalf = useQuery(GET_PUBLIC_MEAL_PLAN_BY_ID, { variables: { id, includeAppFields: true } });
  const privateHalf = useQuery(GET_PRIVATE_MEAL_PLAN_BY_ID, { variables: { id } });
  const known = publicHalf.data?.mealPlan;
  const mine = privateHalf.data?.mealPlan;
  // Where both halves have a field, the private one wins. The object stays the same while neither
  // half changes.
  const mealPlan = useMemo(
    (): MealPlan | undefined => (known && mine ? { ...known, ...mine } : undefined),
    [known, mine],
  );
  return { mealPlan, ...followBothHalves(mealPlan, publicHalf, privateHalf) };
}
