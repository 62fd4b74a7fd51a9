import { BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { AppListRecipeFragment } from '~/features/catalogue/documents';
import { EnrolledMealPlansFragment } from './inProgress/documents';

const MealPlanDayDetailFragment = graphql(
  `fragment MealPlanDayDetail on MealPlanDay {
    id
    meals {
      id
      title { id ...BaseTranslation }
      tips { id ...BaseTranslation }
      mealRecipes {
        id
        recipe { id ...AppListRecipe content { id isFavorite publicationDate } }
      }
    }
  }`,
  [BaseTranslationFragment, AppListRecipeFragment],
);

export type Meal = FragmentOf<typeof MealPlanDayDetailFragment>['meals'][number];

/** What is the same for every user. */
export const GET_PUBLIC_MEAL_PLAN_DAY_ON_APP_BY_ID = graphql(
  `query getPublicMealPlanDayOnApp($id: ID!, $includeAppFields: Boolean = true) {
    mealPlanDay(id: $id) { id ...MealPlanDayDetail mealPlan { id ...EnrolledMealPlans } }
  }`,
  [MealPlanDayDetailFragment, EnrolledMealPlansFragment],
);

/** What the user has made of it. */
export const GET_PRIVATE_MEAL_PLAN_DAY_ON_APP_BY_ID = graphql(`
  query getPrivateMealPlanDayOnApp($id: ID!) {
    mealPlanDay(id: $id) { id isDone mealPlan { id myEnrollmentStatus } }
  }
`);
