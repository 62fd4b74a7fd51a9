/*
 * Holds the GraphQL operations that change or ask for the user's enrolment and done days, and the
 * fragments through which the cache is read and written by hand. Most mutations here answer with
 * success alone, so their callers have to bring the cache up to date themselves. Only the
 * replacing of enrolments brings back statuses and progress.
 */
import { BaseTranslationFragment } from '~/core/fragments';
import { graphql, type ResultOf } from '~/core/graphql';
import { MealPlanProgressFragment } from '../documents';
import { EnrolledMealPlansFragment } from '../inProgress/documents';

/**
 * Asks for no more than the names, for the dialog that warns which meal plan will be left.
 */
export const CURRENTLY_ENROLLED_MEAL_PLANS_NAMES = graphql(
  `query CurrentlyEnrolledMealPlansNames($limit: Int!, $offset: Int!) {
    me { id enrolledMealPlans(limit: $limit, offset: $offset) { id title { id ...BaseTranslation } } }
  }`,
  [BaseTranslationFragment],
);

/** Leaves all others. */
export const REPLACE_ALL_MEAL_PLAN_ENROLLMENTS = graphql(
  `mutation ReplaceAllMealPlanEnrollments(
    $input: ReplaceAllMealPlanEnrollmentsInput!
    $limit: Int!
    $offset: Int!
    $includeAppFields: Boolean = true
  ) {
    replaceAllMealPlanEnrollments(input: $input) {
      me {
        id
        enrolledMealPlans(limit: $limit, offset: $offset) {
          id
          myEnrollmentStatus
          ...MealPlanProgress
          ...EnrolledMealPlans
        }
      }
      unenrolledMealPlans { id myEnrollmentStatus ...MealPlanProgress }
    }
  }`,
  [MealPlanProgressFragment, EnrolledMealPlansFragment],
);

/**
 * The answer without its outer field, as writeEnrollments takes it.
 */
export type ReplacedEnrollments = ResultOf<typeof REPLACE_ALL_MEAL_PLAN_ENROLLMENTS>['replaceAllMealPlanEnrollments'];

/**
 * Serves both ways: isEnrolled true with a Pending status for who looks around, false for who
 * leaves.
 */
export const CHANGE_MEAL_PLAN_ENROLLMENT = graphql(`
  mutation ChangeMealPlanEnrollment($input: EnrollToMealPlanInput!) { enrollToMealPlan(input: $input) { success } }
`);

/**
 * The answer doesn't carry the day, so the toggle writes isDone and recounts the progress in the
 * cache.
 */
export const MARK_MEAL_PLAN_DAY_DONE = graphql(`
  mutation markMealPlanDayAsDone($isDone: Boolean!, $mealPlanDayId: ID!) {
    markMealPlanDayAsDone(input: { isDone: $isDone, mealPlanDayId: $mealPlanDayId }) { success }
  }
`);

export const RESET_MEAL_PLAN_DONE_DAYS = graphql(`
  mutation ResetMealPlanDoneDays($input: ResetMealPlanDoneDaysInput!) {
    resetMealPlanDoneDays(input: $input) { success }
  }
`);

/**
 * Asked after a day is toggled or the days are reset. Whether the answer has a next day decides if
 * the meal plan stays among those in progress.
 */
export const MY_MEAL_PLAN_PROGRESS = graphql(
  `query myMealPlanProgress($id: ID!) { mealPlan(id: $id) { id ...MealPlanProgress } }`,
  [MealPlanProgressFragment],
);

/** Only read from the cache and written there. */
export const MEAL_PLAN_ENROLLMENT_STATUS_FRAGMENT = graphql(`
  fragment MealPlanEnrollmentStatus on MealPlan { __typename id myEnrollmentStatus }
`);

/** Only written into the cache. */
export const DONE_MEAL_PLAN_DAY_FRAGMENT = graphql(`
  fragment DoneMealPlanDay on MealPlanDay { __typename id isDone }
`);

/** Only read from the cache and written there. */
export const MealPlanDoneDaysFragment = graphql(`
  fragment MealPlanDoneDays on MealPlan { __typename id days { __typename id isDone } }
`);
