import { IngredientUnit, RecipeServingType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';

/** Spoons measure what lies in the kitchen already, so they say nothing to somebody who shops. */
export type QuantityContext = 'forCooking' | 'toBuy';

type RecipeIngredient = {
  quantityForDefaultServings: number | null;
  doesQuantityDependOnServings: boolean;
  ingredient: { unit: IngredientUnit };
};

export const roundHalf = (value: number) => Math.round(value * 2) / 2;

const isSpoon = (unit: IngredientUnit) => unit === IngredientUnit.Teaspoon || unit === IngredientUnit.Tablespoon;

/** What is needed never reads 0. */
export function getRoundedQuantityLabel(quantity: number, unit: IngredientUnit) {
  if (isSpoon(unit) && quantity < 0.375) return i18n._('1/4');
  if (isSpoon(unit) && quantity < 0.75) return i18n._('1/2');
  const rounded = roundHalf(quantity) || 0.5;
  return unit === IngredientUnit.Count && rounded === 0.5 ? i18n._('1/2') : rounded;
}

export function unitToLabel(unit: IngredientUnit) {
  switch (unit) {
    case IngredientUnit.Gram:
      return i18n._('key.abbreviation.gram');
    case IngredientUnit.Milliliter:
      return i18n._('key.abbreviation.milliliter');
    case IngredientUnit.Count:
      return i18n._('key.abbreviation.pieces');
    case IngredientUnit.Teaspoon:
      return i18n._('key.abbreviation.teaspoon');
    case IngredientUnit.Tablespoon:
      return i18n._('key.abbreviation.tablespoon');
    case IngredientUnit.NoQuantity:
      return undefined;
    default:
      return unit;
  }
}

/** Of grams or millilitres. */
export function getConvertedQuantityAndNewUnitLabel(quantity: number, unit: IngredientUnit) {
  // Divided in two steps: 1005 / 1000 is a little less than 1.005, and would round down.
  const converted = Math.round(quantity / 10) / 100;
  return `${converted}\u00a0${unit === IngredientUnit.Milliliter ? i18n._('L') : i18n._('kg')}`;
}

/** "1.5 pieces", "1.25 kg"; nothing for what has no quantity. Numbers have a decimal point in every language. */
export function getQuantityAndUnitLabel(quantity: number, unit: IngredientUnit, context: QuantityContext) {
  if (context === 'toBuy' && isSpoon(unit)) return undefined;

  const isConvertible = unit === IngredientUnit.Gram || unit === IngredientUnit.Milliliter;
  if (isConvertible && roundHalf(quantity) >= 1000) return getConvertedQuantityAndNewUnitLabel(quantity, unit);

  const unitLabel = unitToLabel(unit);
  return unitLabel && `${getRoundedQuantityLabel(quantity, unit)}\u00a0${unitLabel}`;
}

export function getCurrentQuantity(
  { quantityForDefaultServings, doesQuantityDependOnServings }: Omit<RecipeIngredient, 'ingredient'>,
  defaultServings: number,
  currentServings: number,
) {
  const quantity = quantityForDefaultServings ?? 0;
  if (!doesQuantityDependOnServings) return quantity;
  // A recipe that was taken back has no servings any more, but may still be listed or open.
  return (currentServings * quantity) / (defaultServings || 1);
}

export function getCurrentQuantityAndUnitLabel(
  recipeIngredient: RecipeIngredient,
  defaultServings: number,
  currentServings: number,
  context: QuantityContext,
) {
  const quantity = getCurrentQuantity(recipeIngredient, defaultServings, currentServings);
  return getQuantityAndUnitLabel(quantity, recipeIngredient.ingredient.unit, context);
}

/** "persons". The word "many" in place of a number gives the plural. */
export function getServingTypeLabel(servingsNumber: number | 'many', servingType: RecipeServingType) {
  switch (servingType) {
    case RecipeServingType.Piece:
      return i18n._('{servingsNumber, plural, one {piece} other {pieces}}', { servingsNumber });
    case RecipeServingType.Person:
      return i18n._('{servingsNumber, plural, one {person} other {persons}}', { servingsNumber });
    case RecipeServingType.Portion:
      return i18n._('{servingsNumber, plural, one {portion} other {portions}}', { servingsNumber });
    case RecipeServingType.Slice:
      return i18n._('{servingsNumber, plural, one {slice} other {slices}}', { servingsNumber });
    case RecipeServingType.Glass:
      return i18n._('{servingsNumber, plural, one {glass} other {glasses}}', { servingsNumber });
    default:
      return undefined;
  }
}
