import { i18n } from '~/core/translations/i18n';
import type { RecipeIngredient } from '../documents';
import { getCurrentQuantityAndUnitLabel } from '../quantities';

/** "Olive oil : 1 tbsp. (optional)" */
export function getRecipeIngredientLabel(
  recipeIngredient: RecipeIngredient,
  defaultServings: number,
  currentServings: number,
) {
  const { displayName, ingredient, isOptional } = recipeIngredient;
  const name = displayName?.localized || ingredient.displayName.localized;
  const quantity = getCurrentQuantityAndUnitLabel(recipeIngredient, defaultServings, currentServings, 'forCooking');
  return `${name}${quantity ? `\u00a0: ${quantity}` : ''}${isOptional ? ` (${i18n._('optional')})` : ''}`;
}
