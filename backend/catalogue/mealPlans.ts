/*
 * Turns the authored meal plans into the objects that GraphQL reads, with their days, meals and
 * recipes. This happens once, at loading, and recipe keys are resolved on the way, so an unknown
 * one throws at once. Only the download address and the way back from a day to its plan are worked
 * out per request.
 */
import { mealPlans as authoredMealPlans } from '../content/kitchen/mealPlans';
import type { MealPlan as AuthoredMealPlan } from '../content/types';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { byKey } from './byKey';
import { cardOf } from './cards';
import { extraImagesOf, titledImageOf } from './pictures';
import { recipes } from './recipes';

function buildMealPlan(mealPlan: AuthoredMealPlan) {
  const id = mealPlan.key;
  // The field is part of the translation's id, which keeps the texts of one plan apart.
  const text = (field: 'title' | 'description' | 'objective' | 'duration' | 'season') =>
    translation(`meal-plan-${id}-${field}`, mealPlan[field]);

  return {
    id,
    title: text('title'),
    description: text('description'),
    objective: text('objective'),
    duration: text('duration'),
    season: text('season'),
    mainImage: titledImageOf('MEAL_PLAN', id),
    extraImages: extraImagesOf('MEAL_PLAN', id, mealPlan.extraPictures),
    enrolledUserCount: mealPlan.enrolledUserCount,
    file: mealPlan.file,
    additionalCategory: mealPlan.additionalCategory,
    downloadableFileAssetComplementaryContent: mealPlan.file && cardOf('DOWNLOADABLE_FILE_ASSET', mealPlan.file),
    days: mealPlan.days.map(({ meals }, dayIndex) => {
      // Ids come from the position, counted from 1: the second meal of the third day ends in
      // `-day-3-meal-2`. Moving a day or a meal in the content therefore changes ids.
      const dayId = `${id}-day-${dayIndex + 1}`;
      return {
        id: dayId,
        mealPlanId: id,
        meals: meals.map(({ title, tips, recipes: keys }, mealIndex) => {
          const mealId = `${dayId}-meal-${mealIndex + 1}`;
          return {
            id: mealId,
            title: translation(mealId, title),
            tips: translation(`${mealId}-tips`, tips),
            mealRecipes: keys.map((key, index) => ({ id: `${mealId}-recipe-${index + 1}`, recipe: recipes.get(key) })),
          };
        }),
      };
    }),
  };
}

export const mealPlans = byKey('meal plan', authoredMealPlans.map(buildMealPlan));
/**
 * The same day objects as within the plans, indexed so that a day can be found by its id alone.
 */
export const mealPlanDays = byKey(
  'meal plan day',
  mealPlans.all.flatMap(({ days }) => days),
);

export type MealPlan = ReturnType<typeof buildMealPlan>;
export type MealPlanDay = MealPlan['days'][number];

export const mealPlanResolvers: Resolvers = {
  MealPlan: {
    // Depends on the caller's language and is signed for the request, so it can't be built
    // beforehand. A plan without a file has no address.
    downloadUrl: ({ file }: MealPlan, _, { locale, signedAddress }) =>
      file && signedAddress(`/media/file/${file}-${locale}.pdf`),
  },
  MealPlanDay: {
    // The day holds just the id of its plan, since the plan isn't finished while its days are
    // being built.
    mealPlan: ({ mealPlanId }: MealPlanDay) => mealPlans.get(mealPlanId),
  },
};
