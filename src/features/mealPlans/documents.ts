import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { AppCategoryFragment, AppContentInCategoryFragment } from '~/features/catalogue/documents';
import { ComplementaryContentFragment } from '~/features/catalogue/presentation/documents';
import { EnrolledMealPlansFragment } from './inProgress/documents';

/** How far the user is, and which day comes next. */
export const MealPlanProgressFragment = graphql(`
  fragment MealPlanProgress on MealPlan {
    __typename
    id
    myProgress {
      __typename
      totalDaysCount
      remainingDaysCount
      nextDay { __typename id }
      nextDayIndex
    }
  }
`);

export type MealPlanProgress = FragmentOf<typeof MealPlanProgressFragment>['myProgress'];

const AdditionalContentsCategoryFragment = graphql(
  `fragment AdditionalContentsCategory on Category {
    id
    ...AppCategory
    contents { id ...AppContentInCategory }
  }`,
  [AppCategoryFragment, AppContentInCategoryFragment],
);

const PublicMealPlanDetailFragment = graphql(
  `fragment PublicMealPlanDetail on MealPlan {
    id
    ...EnrolledMealPlans
    description { id ...BaseTranslation }
    mainImage { id hasIntegratedText }
    extraImages { id image { id ...BaseImage } }
    objective { id ...BaseTranslation }
    duration { id ...BaseTranslation }
    season { id ...BaseTranslation }
    downloadableFileAssetComplementaryContent { id ...ComplementaryContent }
    additionalContentsCategory { id ...AdditionalContentsCategory }
    days { id }
    downloadUrl
    enrolledUserCount
  }`,
  [
    EnrolledMealPlansFragment,
    BaseTranslationFragment,
    BaseImageFragment,
    ComplementaryContentFragment,
    AdditionalContentsCategoryFragment,
  ],
);

const PrivateMealPlanDetailFragment = graphql(
  `fragment PrivateMealPlanDetail on MealPlan {
    id
    myEnrollmentStatus
    days { id isDone }
    ...MealPlanProgress
  }`,
  [MealPlanProgressFragment],
);

/** What is the same for every user. */
export const GET_PUBLIC_MEAL_PLAN_BY_ID = graphql(
  `query getPublicMealPlan($id: ID!, $includeAppFields: Boolean!) {
    mealPlan(id: $id) { id ...PublicMealPlanDetail }
  }`,
  [PublicMealPlanDetailFragment],
);

/** What the user has made of it. */
export const GET_PRIVATE_MEAL_PLAN_BY_ID = graphql(
  `query getPrivateMealPlan($id: ID!) { mealPlan(id: $id) { id ...PrivateMealPlanDetail } }`,
  [PrivateMealPlanDetailFragment],
);

export type MealPlan = Omit<FragmentOf<typeof PublicMealPlanDetailFragment>, 'days'> &
  FragmentOf<typeof PrivateMealPlanDetailFragment>;
