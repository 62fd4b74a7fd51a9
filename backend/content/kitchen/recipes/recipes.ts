/*
 * Joins the five recipe lists into one array, filled once at load, without sorting or checking for
 * duplicate keys.
 */
import type { Recipe } from '../../types';
import { announcedRecipes } from './announced';
import { breakfastRecipes } from './breakfast';
import { dinnerRecipes } from './dinner';
import { lunchRecipes } from './lunch';
import { snackRecipes } from './snacks';

/**
 * Spreading copies the references, not the recipes, so changing a recipe object here also changes
 * it in its own list.
 */
export const recipes: Recipe[] = [
  ...breakfastRecipes,
  ...lunchRecipes,
  ...dinnerRecipes,
  ...snackRecipes,
  ...announcedRecipes,
];
