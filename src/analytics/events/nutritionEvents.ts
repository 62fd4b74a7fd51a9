/*
 * Turns calls about meal plans, recipes and the shopping list into analytics events. Most loggers
 * are built by `event`, which runs each property through its converter in the order written here
 * and leaves out those that come to null or undefined. An optional text that is empty is therefore
 * still sent.
 */
import { analyticsService } from '~/analytics/service';
import { event, oneOf, optionalText, pageName, text } from './event';

/**
 * Used in shorthand below, so the name of this constant is also the name of the property sent.
 * Renaming it would change the event.
 */
const location = oneOf<'sticky'>();
export type MealPlanEnrollmentType = 'join_click' | 'first_done_day';

/**
 * The converter passes the value on unchanged; the allowed values are checked by the compiler
 * alone.
 */
const enrollmentType = oneOf<MealPlanEnrollmentType>();

/** Where recipes are put on the shopping list and taken off it. */
export type ShoppingListOrigin = 'recipePage' | 'recipeCard' | 'planner' | 'shoppingList';

/**
 * Shared by the events for adding and removing, so that their origins can be compared.
 */
const shoppingListOrigin = oneOf<ShoppingListOrigin>();

/**
 * These values become the end of an event name, so a new or renamed tab makes a new event.
 */
type RecipeTab = 'description' | 'ingredients' | 'instructions';

/** Meal plans, recipes and the shopping list. */
export const nutritionEvents = {
  logMealPlanMainCTAPress: event('press_meal_plan_main_cta', { mealPlanId: text, mealPlanName: text, location }),
  logMealPlanEnrollment: event('enroll_to_meal_plan', {
    pageName,
    mealPlanId: text,
    mealPlanName: text,
    enrollmentType,
  }),
  logMealPlanUnenrollment: event('unenroll_from_meal_plan', {
    pageName,
    mealPlanId: text,
    mealPlanName: text,
    unenrollmentReason: optionalText,
  }),
  logResumeMealPlan: event('resume_meal_plan', { mealPlanId: text, mealPlanName: text }),
  logValidateMealPlanDay: event('validate_meal_plan_day', { mealPlanDayId: text }),
  logResetMealPlan: event('reset_meal_plan', { mealPlanId: text }),
  logPressOnDownloadMealPlan: event('press_on_download_meal_plan'),
  logPressInfoMealPlanCard: event('press_info_meal_plan_card', { mealPlanId: text }),
  logVideoMealPlanCardStarted: event('video_meal_plan_card_started', { mealPlanName: text, mealPlanId: text }),

  // Calls the service directly because `event` takes a fixed name, and here the name depends on
  // the tab: "ingredients" gives "visit_recipe_ingredients". The properties go out as they are,
  // without converters.
  logVisitRecipeTab: (tab: RecipeTab, properties: { recipeId: string; recipeName: string }) =>
    analyticsService.logEvent(`visit_recipe_${tab}`, properties),
  logStartRecipeStepByStep: event('press_launch_recipe_step_by_step'),
  logCreateRecipeTimer: event('create_recipe_timer'),

  logAddRecipeToShoppingListButtonPress: event('press_add_to_shopping_list_button', { origin: shoppingListOrigin }),
  logRecipeAddedToShoppingList: event('recipe_added_to_shopping_list', {
    origin: shoppingListOrigin,
    recipeName: text,
  }),
  logRecipeDeletedFromShoppingList: event('recipe_deleted_from_shopping_list', {
    origin: shoppingListOrigin,
    recipeName: optionalText,
  }),
  logRecipesDeletedFromShoppingList: event('recipes_deleted_from_shopping_list', { origin: oneOf<'shoppingList'>() }),
  logCustomIngredientsDeletedFromShoppingList: event('custom_ingredients_deleted_from_shopping_list'),
  logCustomIngredientAddedToShoppingList: event('custom_ingredient_added_to_shopping_list'),
  logShoppingListIngredientValidated: event('shopping_list_ingredient_validated', { ingredientName: text }),
  logEmptyShoppingList: event('press_finish_shopping'),
};
