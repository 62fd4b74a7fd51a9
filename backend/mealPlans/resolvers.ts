/*
 * Lets a user join, follow and leave the meal plans of the catalogue. The user holds all the
 * state: a status by meal plan id, and one list of done day ids across all meal plans. Progress is
 * not stored but worked out from these two at each read. The mutations look up the user and the
 * given id first, so an unknown id is refused before anything changes.
 */
import { type MealPlan, type MealPlanDay, mealPlanDays, mealPlans } from '../catalogue/mealPlans';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { page } from '../paging';

export const userMealPlanResolvers: Resolvers = {
  MealPlan: {
    myEnrollmentStatus: ({ id }: MealPlan, _, { user }) => user?.mealPlanEnrollments[id] ?? null,
    myProgress: (mealPlan: MealPlan, _, { user }) => progressOf(mealPlan, user),
  },
  MealPlanDay: {
    isDone: (day: MealPlanDay, _, { user }) => isDone(day, user),
  },

  User: {
    enrolledMealPlans: (user: User, paging) => page(listMealPlansInProgress(user), paging),
  },

  Mutation: {
    enrollToMealPlan(_, { input: { mealPlanId, isEnrolled, status } }, context) {
      const user = requireUser(context);
      const mealPlan = findMealPlan(mealPlanId);
      // A confirmed enrollment stays as it is: asking again with PENDING doesn't set it back.
      if (!isEnrolled) leave(user, mealPlan);
      else if (user.mealPlanEnrollments[mealPlanId] !== 'CONFIRMED') {
        user.mealPlanEnrollments = { ...user.mealPlanEnrollments, [mealPlanId]: status ?? 'CONFIRMED' };
      }
      return { success: true };
    },
    replaceAllMealPlanEnrollments(_, { input: { mealPlanId } }, context) {
      const user = requireUser(context);
      const joined = findMealPlan(mealPlanId);
      // Compares objects, not ids, so `find` and `findAll` have to hand out the same object for a
      // meal plan. One that is joined again is not left, and so keeps its done days.
      const left = mealPlans.findAll(Object.keys(user.mealPlanEnrollments)).filter(mealPlan => mealPlan !== joined);
      for (const mealPlan of left) leave(user, mealPlan);
      user.mealPlanEnrollments = { [mealPlanId]: 'CONFIRMED' };
      return { me: user, unenrolledMealPlans: left };
    },
    markMealPlanDayAsDone(_, { input }, context) {
      const user = requireUser(context);
      if (!mealPlanDays.find(input.mealPlanDayId)) throw badInput(`Unknown meal plan day: ${input.mealPlanDayId}`);
      // Taking the id out first keeps it in the list at most once, however often the day is
      // marked.
      const others = user.doneMealPlanDayIds.filter(id => id !== input.mealPlanDayId);
      user.doneMealPlanDayIds = input.isDone ? [...others, input.mealPlanDayId] : others;
      return { success: true };
    },
    resetMealPlanDoneDays(_, { input: { mealPlanId } }, context) {
      forgetDoneDays(requireUser(context), findMealPlan(mealPlanId));
      return { success: true };
    },
  },
};

function findMealPlan(id: string) {
  const mealPlan = mealPlans.find(id);
  if (!mealPlan) throw badInput(`Unknown meal plan: ${id}`);
  return mealPlan;
}

function isDone({ id }: MealPlanDay, user: User | undefined) {
  return user?.doneMealPlanDayIds.includes(id) ?? false;
}

/**
 * With day 0 of seven done, six remain and `nextDayIndex` is 1. Once the last day is done,
 * `nextDay` and its index are undefined, whatever else remains. A pending enrollment has progress
 * too; without any enrollment it is null.
 */
function progressOf({ id, days }: MealPlan, user: User | undefined) {
  if (!user?.mealPlanEnrollments[id]) return null;
  const remaining = days.filter(day => !isDone(day, user));
  // The last day ends it, also when others were skipped.
  const nextDay = remaining.includes(days[days.length - 1]) ? remaining[0] : undefined;
  return {
    totalDaysCount: days.length,
    remainingDaysCount: remaining.length,
    nextDay,
    nextDayIndex: nextDay && days.indexOf(nextDay),
  };
}

/** A finished meal plan comes back when it is started again. */
function listMealPlansInProgress(user: User) {
  // A finished meal plan has no next day and drops out here, though its enrollment stays
  // CONFIRMED.
  return mealPlans
    .findAll(Object.keys(user.mealPlanEnrollments))
    .filter(mealPlan => user.mealPlanEnrollments[mealPlan.id] === 'CONFIRMED' && progressOf(mealPlan, user)?.nextDay);
}

function leave(user: User, mealPlan: MealPlan) {
  const { [mealPlan.id]: _, ...others } = user.mealPlanEnrollments;
  user.mealPlanEnrollments = others;
  forgetDoneDays(user, mealPlan);
}

function forgetDoneDays(user: User, { days }: MealPlan) {
  // Days of other meal plans share this list and must stay in it.
  user.doneMealPlanDayIds = user.doneMealPlanDayIds.filter(doneId => !days.some(({ id }) => id === doneId));
}
