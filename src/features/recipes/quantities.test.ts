import { Locale } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { getCurrentQuantityAndUnitLabel, getQuantityAndUnitLabel, getServingTypeLabel } from './quantities';

/** A number and its unit stay on one line. */
const onOneLine = (label: string | undefined) => label?.replace(' ', '\u00a0');

describe.each([Locale.En, Locale.Fr])('in %s', locale => {
  beforeAll(() => importAndActivateLocale(locale, i18n));
  const inLocale = (english: string, french: string) => (locale === Locale.En ? english : french);

  it.each([
    [0, '0.5 g', inLocale('½ pieces', '½ p'), inLocale('¼ tsp.', '¼ càc')],
    [0.374, '0.5 g', inLocale('½ pieces', '½ p'), inLocale('¼ tsp.', '¼ càc')],
    [0.375, '0.5 g', inLocale('½ pieces', '½ p'), inLocale('½ tsp.', '½ càc')],
    [0.74, '0.5 g', inLocale('½ pieces', '½ p'), inLocale('½ tsp.', '½ càc')],
    [0.75, '1 g', inLocale('1 pieces', '1 p'), inLocale('1 tsp.', '1 càc')],
    [1.25, '1.5 g', inLocale('1.5 pieces', '1.5 p'), inLocale('1.5 tsp.', '1.5 càc')],
    [999.74, '999.5 g', inLocale('999.5 pieces', '999.5 p'), inLocale('999.5 tsp.', '999.5 càc')],
    [999.75, '1 kg', inLocale('1000 pieces', '1000 p'), inLocale('1000 tsp.', '1000 càc')],
    [1005, '1.01 kg', inLocale('1005 pieces', '1005 p'), inLocale('1005 tsp.', '1005 càc')],
    [1234.5, '1.23 kg', inLocale('1234.5 pieces', '1234.5 p'), inLocale('1234.5 tsp.', '1234.5 càc')],
  ])('reads %d as %s, %s or %s', (quantity, grams, pieces, teaspoons) => {
    expect(getQuantityAndUnitLabel(quantity, 'GRAM', 'forCooking')).toBe(onOneLine(grams));
    expect(getQuantityAndUnitLabel(quantity, 'COUNT', 'forCooking')).toBe(onOneLine(pieces));
    expect(getQuantityAndUnitLabel(quantity, 'TEASPOON', 'forCooking')).toBe(onOneLine(teaspoons));
  });

  it('names the servings in the singular and the plural', () => {
    const labels = ([0, 1, 2, 'many'] as const).map(count => getServingTypeLabel(count, 'PERSON'));
    expect(labels.join(', ')).toBe(
      inLocale('persons, person, persons, persons', 'personne, personne, personnes, personnes'),
    );
  });
});

describe('a quantity', () => {
  beforeAll(() => importAndActivateLocale(Locale.En, i18n));

  it.each([
    ['MILLILITER', 'toBuy', '1.5 L'],
    ['TABLESPOON', 'toBuy', undefined],
    ['TABLESPOON', 'forCooking', '1500 tbsp.'],
    ['NO_QUANTITY', 'forCooking', undefined],
  ] as const)('in %s, %s, reads %s', (unit, context, label) => {
    expect(getQuantityAndUnitLabel(1500, unit, context)).toBe(onOneLine(label));
  });

  it.each([
    ['grows with the servings', 200, true, 4, 6, '300 g'],
    // Divided first, 15 / 12 * 49 is 61.25 less a little.
    ['is multiplied before it is divided', 15, true, 12, 49, '61.5 g'],
    ['stays when it does not depend on them', 200, false, 4, 6, '200 g'],
    ['counts for one where the recipe has no servings', 200, true, 0, 2, '400 g'],
  ])('%s', (_, quantityForDefaultServings, doesQuantityDependOnServings, defaultServings, servings, label) => {
    const ingredient = {
      quantityForDefaultServings,
      doesQuantityDependOnServings,
      ingredient: { unit: 'GRAM' as const },
    };
    expect(getCurrentQuantityAndUnitLabel(ingredient, defaultServings, servings, 'forCooking')).toBe(onOneLine(label));
  });
});
