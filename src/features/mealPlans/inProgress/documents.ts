import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';

/** As many as are ever shown or named. One number for all who ask, so that they share one list of the cache. */
export const MEAL_PLAN_IN_PROGRESS_LIMIT = 4;

export const firstMealPlansInProgress = { limit: MEAL_PLAN_IN_PROGRESS_LIMIT, offset: 0 };

/**
 * What My space shows of a meal plan. The pages of a meal plan and the answer to joining it bring it too, so that it is
 * there when the meal plan comes into the list.
 */
export const EnrolledMealPlansFragment = graphql(
  `fragment EnrolledMealPlans on MealPlan {
    id
    title { id ...BaseTranslation }
    mainImage {
      id
      ...BaseImage
      webDetailUrl @skip(if: $includeAppFields)
      appDetailUrl @include(if: $includeAppFields)
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

export type EnrolledMealPlan = FragmentOf<typeof EnrolledMealPlansFragment>;

export const GET_ENROLLED_MEAL_PLANS = graphql(
  `query myEnrolledMealPlans($limit: Int!, $offset: Int!, $includeAppFields: Boolean!) {
    me { id enrolledMealPlans(limit: $limit, offset: $offset) { id ...EnrolledMealPlans } }
  }`,
  [EnrolledMealPlansFragment],
);

export const MEAL_PLAN_NEXT_DAY = graphql(`
  query mealPlanNextDay($mealPlanId: ID!) {
    mealPlan(id: $mealPlanId) { id myProgress { nextDay { id } nextDayIndex remainingDaysCount } }
  }
`);
