import type { FieldPolicy, InMemoryCacheConfig, TypePolicies } from '@apollo/client/cache';
import { MyId } from './myId';
import type { PagedFields } from './pagedFields';
import { offsetLimitNestedFieldPagination, offsetLimitPagination } from './pagination';
import { possibleTypes } from './possibleTypes';
import { valueAt } from './valueAt';

/**
 * Reads the field as the entity that its arguments name, so that a page opened from a list shows at once what the list
 * has loaded. Until that entity is known, the field is what the server answered.
 */
function idRedirectCache(__typename: string, getId: (args: unknown) => unknown): FieldPolicy {
  return {
    read(stored, { args, canRead, toReference }) {
      const id = getId(args);
      if (id == null) return stored;
      const entity = toReference({ __typename, id });
      return canRead(entity) ? entity : stored;
    },
  };
}

const argument =
  (...path: string[]) =>
  (args: unknown) =>
    valueAt(args, path);

const replace: FieldPolicy = { merge: false };
const mergeObjects: FieldPolicy = { merge: true };
/** The server may answer null for a list. One that was never asked for stays missing, so that queries still ask. */
const emptyIfNull: FieldPolicy = { read: stored => (stored === null ? [] : stored) };

/** Each takes a policy of `pagination.ts`. Without one, pages stay apart and the list never grows. */
type PagedPolicies = {
  [Type in keyof PagedFields]: { fields: Record<PagedFields[Type], FieldPolicy> & Record<string, FieldPolicy> };
};

const typePolicies: TypePolicies & PagedPolicies = {
  Category: {
    fields: {
      contents: offsetLimitPagination(),
      searchedContents: offsetLimitNestedFieldPagination('content.__ref'),
    },
  },
  User: {
    fields: {
      transformationPhotos: offsetLimitPagination(),
      bodyMeasurements: offsetLimitPagination(),
      sevenDaysBodyMeasurements: replace,
      weeklyBodyMeasurements: replace,
      monthlyBodyMeasurements: replace,
      enrolledPrograms: offsetLimitPagination(),
      enrolledMealPlans: offsetLimitPagination(),
      favoriteContentsWithCountAndRank: offsetLimitNestedFieldPagination('content.__ref'),
      favoriteContentsGenericFilterSections: replace,
      recommendations: replace,
      referrals: replace,
      recommendedSubsequentPrograms: offsetLimitPagination(),
      referral: idRedirectCache('ReferringUserReferral', argument('id')),
    },
  },
  PlannedDay: { fields: { eventsList: replace } },
  Program: { fields: { myProgress: mergeObjects } },
  MealPlan: { fields: { myProgress: mergeObjects } },
  Recipe: {
    fields: {
      ingredientsGroups: emptyIfNull,
      recipeUtensils: emptyIfNull,
      instructionSteps: emptyIfNull,
      recipeTags: emptyIfNull,
    },
  },
  ReferringUserReferral: { fields: { eligibleRewards: replace } },
  // The same section offers other choices for each list of contents.
  CoachFilterSection: { keyFields: false },
  MultipleChoicesFilterSection: { keyFields: false },
  FilterChoice: { keyFields: false },
  AllTimeActivity: { fields: { finishedPrograms: offsetLimitPagination('program.__ref') } },
  SeenVideoActivityHistoryOutput: { fields: { seenVideoActivities: offsetLimitPagination() } },
  Query: {
    fields: {
      contentsByModuleWithCount: offsetLimitNestedFieldPagination(),
      myFavoriteContents: offsetLimitPagination(),
      contentsWithCountAndRank: offsetLimitNestedFieldPagination('content.__ref'),
      genericFilterSections: replace,
      content: idRedirectCache('Content', argument('id')),
      program: idRedirectCache('Program', argument('id')),
      mealPlan: idRedirectCache('MealPlan', argument('id')),
      mealPlanDay: idRedirectCache('MealPlanDay', argument('id')),
      video: idRedirectCache('Video', argument('id')),
      category: idRedirectCache('Category', argument('input', 'id')),
      session: idRedirectCache('Session', argument('id')),
      recipeById: idRedirectCache('Recipe', argument('recipeId')),
      recipeListById: idRedirectCache('RecipeList', argument('recipeListId')),
      article: idRedirectCache('Article', argument('id')),
      articleList: idRedirectCache('ArticleList', argument('id')),
      downloadableFileAsset: idRedirectCache('DownloadableFileAsset', argument('id')),
      me: idRedirectCache('User', MyId.get),
    },
  },
};

export const getBaseCacheConfig = (): InMemoryCacheConfig => ({ typePolicies, possibleTypes });
