/*
 * Gathers the authored content of training and kitchen into the lists that the catalogue is built
 * from. Nothing is checked here beyond the types: keys that occur twice come to light when `byKey`
 * indexes the lists.
 */
import { categories as kitchenCategories, nutritionPageCategories } from '../content/kitchen/categories';
import { mealPlans } from '../content/kitchen/mealPlans';
import { recipeLists } from '../content/kitchen/recipeLists';
import { recipes } from '../content/kitchen/recipes/recipes';
import { videos as kitchenVideos } from '../content/kitchen/videos';
import { articleLists } from '../content/training/articles';
import { categories as trainingCategories, trainingPageCategories } from '../content/training/categories';
import { files } from '../content/training/files';
import { programs } from '../content/training/programs';
import { videos as trainingVideos } from '../content/training/videos';
import type { ContentKind, Picture } from '../content/types';

/** What training and kitchen have in common, put together. */
export const videos = [...trainingVideos, ...kitchenVideos];
/**
 * Both halves share one set of keys, so a training category and a kitchen category can't have the
 * same one.
 */
export const categories = [...trainingCategories, ...kitchenCategories];
/**
 * Keys of categories, in the order the page shows them. They are looked up when a page is
 * requested, so a wrong key fails only then.
 */
export const pageCategories = { TRAINING: trainingPageCategories, NUTRITION: nutritionPageCategories };

/** What the catalogue lists, by kind. */
export const itemsByKind = {
  ARTICLE_LIST: articleLists,
  DOWNLOADABLE_FILE_ASSET: files,
  MEAL_PLAN: mealPlans,
  PROGRAM: programs,
  RECIPE: recipes,
  RECIPE_LIST: recipeLists,
  VIDEO: videos,
} satisfies Record<ContentKind, { key: string; picture: Picture }[]>;
