import type { ApolloCache, ApolloClient, Reference } from '@apollo/client';
import { fetchAnew } from '~/core/client/askAgain';
import { MyId } from '~/core/client/myId';
import { MealPlanEnrollmentStatus } from '~/core/schemaEnums';
import { type MealPlanProgress, MealPlanProgressFragment } from '../documents';
import { MEAL_PLAN_ENROLLMENT_STATUS_FRAGMENT, MealPlanDoneDaysFragment, MY_MEAL_PLAN_PROGRESS } from './documents';

const __typename = 'MealPlan';

/** One for all, since the user follows one at a time: joining and leaving reach the server in the order of the presses. */
export const MEAL_PLAN_ENROLLMENT_PLACE = 'meal plan enrolment';

const toEntity = (id: string) => ({ id: `${__typename}:${id}`, fragment: MEAL_PLAN_ENROLLMENT_STATUS_FRAGMENT });

export const readMealPlanStatusInCache = (cache: ApolloCache, id: string) =>
  cache.readFragment(toEntity(id))?.myEnrollmentStatus;

export function writeMealPlanStatusInCache(
  cache: ApolloCache,
  id: string,
  myEnrollmentStatus: MealPlanEnrollmentStatus | null,
) {
  cache.writeFragment({ ...toEntity(id), data: { __typename, id, myEnrollmentStatus } });
}

export function writeMealPlanProgressInCache(cache: ApolloCache, id: string, myProgress: MealPlanProgress) {
  cache.writeFragment({
    id: `${__typename}:${id}`,
    fragment: MealPlanProgressFragment,
    data: { __typename, id, myProgress },
  });
}

/** As the server will count: the last day ends a meal plan, also when others were skipped. */
export function countCachedMealPlanProgress(cache: ApolloCache, id: string) {
  const days = cache.readFragment({ id: `${__typename}:${id}`, fragment: MealPlanDoneDaysFragment })?.days;
  if (!days) return;
  const remainingDays = days.filter(({ isDone }) => !isDone);
  const nextDay = days.at(-1)?.isDone ? undefined : remainingDays.at(0);
  writeMealPlanProgressInCache(cache, id, {
    __typename: 'MealPlanProgress',
    totalDaysCount: days.length,
    remainingDaysCount: remainingDays.length,
    nextDay: nextDay ? { __typename: 'MealPlanDay', id: nextDay.id } : null,
    nextDayIndex: nextDay ? days.indexOf(nextDay) : null,
  });
}

/** Does nothing for a meal plan whose days the app doesn't know. */
export function markCachedMealPlanDaysUndone(cache: ApolloCache, id: string) {
  cache.updateFragment(
    { id: `${__typename}:${id}`, fragment: MealPlanDoneDaysFragment },
    mealPlan => mealPlan && { ...mealPlan, days: mealPlan.days.map(day => ({ ...day, isDone: false })) },
  );
}

/** The user follows one meal plan at a time: one that comes into the cached list of those in progress is alone there. */
export function updateMealPlansInProgressInCache(cache: ApolloCache, action: 'add' | 'remove', mealPlanId: string) {
  cache.modify<{ enrolledMealPlans: readonly Reference[] }>({
    id: cache.identify({ __typename: 'User', id: MyId.get() }),
    fields: {
      enrolledMealPlans: (mealPlans, { readField, toReference }) => {
        if (action === 'remove') return mealPlans.filter(mealPlan => readField('id', mealPlan) !== mealPlanId);
        const added = toReference({ __typename, id: mealPlanId });
        // Where nothing changes, nothing is written that would outlast a later change.
        const isThere = mealPlans.length === 1 && readField('id', mealPlans[0]) === mealPlanId;
        return added && !isThere ? [added] : mealPlans;
      },
    },
  });
}

/** Without a next day the meal plan is over, and no longer in progress. */
export async function refetchMyMealPlanProgress(client: ApolloClient, id: string) {
  const data = await fetchAnew(client, MY_MEAL_PLAN_PROGRESS, { id });
  // The user may have left it since.
  if (!data?.mealPlan || readMealPlanStatusInCache(client.cache, id) !== MealPlanEnrollmentStatus.Confirmed) return;
  updateMealPlansInProgressInCache(client.cache, data.mealPlan.myProgress?.nextDay ? 'add' : 'remove', id);
}
