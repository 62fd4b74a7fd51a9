import { mealPlans as authoredMealPlans } from '../content/kitchen/mealPlans';
import type { MealPlan as AuthoredMealPlan } from '../content/types';
import type { User } from '../database';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { byKey } from './byKey';
import { cardOf } from './cards';
import { imageOf } from './pictures';
import { recipes } from './recipes';

function buildMealPlan(mealPlan: AuthoredMealPlan) {
  const id = mealPlan.key;
  const text = (field: 'title' | 'description' | 'objective' | 'duration' | 'season') =>
    translation(`meal-plan-${id}-${field}`, mealPlan[field]);

  return {
    id,
    title: text('title'),
    description: text('description'),
    objective: text('objective'),
    duration: text('duration'),
    season: text('season'),
    mainImage: imageOf('MEAL_PLAN', id),
    extraImages: [],
    enrolledUserCount: mealPlan.enrolledUserCount,
    file: mealPlan.file,
    downloadableFileAssetComplementaryContent: mealPlan.file && cardOf('DOWNLOADABLE_FILE_ASSET', mealPlan.file),
    days: mealPlan.days.map(({ meals }, dayIndex) => {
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
export const mealPlanDays = byKey(
  'meal plan day',
  mealPlans.all.flatMap(({ days }) => days),
);

type MealPlan = ReturnType<typeof buildMealPlan>;
type MealPlanDay = MealPlan['days'][number];

function isDone({ id }: MealPlanDay, user: User | undefined) {
  return user?.doneMealPlanDayIds.includes(id) ?? false;
}

function progressOf({ id, days }: MealPlan, user: User | undefined) {
  if (!user?.mealPlanEnrollments[id]) return null;
  const remaining = days.filter(day => !isDone(day, user));
  const nextDay = remaining.at(0);
  return {
    totalDaysCount: days.length,
    remainingDaysCount: remaining.length,
    nextDay,
    nextDayIndex: nextDay && days.indexOf(nextDay),
  };
}

export const mealPlanResolvers: Resolvers = {
  MealPlan: {
    downloadUrl: ({ file }: MealPlan, _, { locale, signedAddress }) =>
      file && signedAddress(`/media/file/${file}-${locale}.pdf`),
    myEnrollmentStatus: ({ id }: MealPlan, _, { user }) => user?.mealPlanEnrollments[id] ?? null,
    myProgress: (mealPlan: MealPlan, _, { user }) => progressOf(mealPlan, user),
  },
  MealPlanDay: {
    isDone: (day: MealPlanDay, _, { user }) => isDone(day, user),
    mealPlan: ({ mealPlanId }: MealPlanDay) => mealPlans.get(mealPlanId),
  },
};
