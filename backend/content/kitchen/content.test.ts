/*
 * Checks the links between the kitchen files, which are plain strings that the compiler cannot
 * follow. It gathers the keys that one collection uses and compares them with the keys another
 * defines, then looks at icons, translations and quantities. Nearly every check filters out the
 * offenders and expects an empty list, so a failure prints the very keys or texts to correct.
 */
import { icons } from '@iconify-json/fluent-emoji';
import { coaches } from '../training/coaches';
import { categories, nutritionPageCategories } from './categories';
import { ingredients, storeSections } from './ingredients';
import { mealPlans } from './mealPlans';
import { recipeLists } from './recipeLists';
import { recipes } from './recipes/recipes';
import { tags } from './tags';
import { utensils } from './utensils';
import { videos } from './videos';

/**
 * A collection added here gets the checks for unique keys and for both languages; the property
 * name becomes the title of its test.
 */
const kitchen = { categories, ingredients, mealPlans, recipeLists, recipes, storeSections, tags, utensils, videos };

/**
 * The `in` test is needed because categories with `children` have no `contents`. A key stays in
 * the result once for each category that names it.
 */
const contentsOf = (kind: string) =>
  categories.flatMap(category => (category.kind === kind && 'contents' in category ? category.contents : []));

/**
 * Flattens the ingredient groups into one row per item and keeps the recipe's key, so that a
 * failure tells where to look. An item such as ['salt'] gives an undefined quantity.
 */
const recipeIngredients = recipes.flatMap(recipe =>
  recipe.ingredients.flatMap(group => group.items.map(([key, quantity]) => ({ recipe: recipe.key, key, quantity }))),
);

it.each(Object.entries(kitchen))('%s have keys of their own', (_, entries) => {
  const keys = entries.map(({ key }) => key);
  // `indexOf` finds the first occurrence, so only later ones remain: 'a', 'b', 'a' gives ['a'].
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});

// Each row holds a title, the keys in use and the entries that must define them. `?? []` makes an
// absent optional field vanish in `flatMap`. Option tags are held to a narrower list: the tag must
// exist and also have an `optionDisplayName`.
it.each([
  ['sections of ingredients', ingredients.map(({ section }) => section), storeSections],
  ['ingredients of recipes', recipeIngredients.map(({ key }) => key), ingredients],
  ['utensils of recipes', recipes.flatMap(recipe => recipe.utensils), utensils],
  ['tags of recipes', recipes.flatMap(recipe => recipe.tags), tags],
  ['videos of recipes', recipes.flatMap(({ preparationVideo }) => preparationVideo ?? []), videos],
  ['option tags of recipes', recipes.flatMap(r => r.optionTags ?? []), tags.filter(tag => tag.optionDisplayName)],
  ['recipes of lists', recipeLists.flatMap(list => list.recipes), recipes],
  ['recipes of meal plans', mealPlans.flatMap(p => p.days.flatMap(d => d.meals.flatMap(m => m.recipes))), recipes],
  ['categories of meal plans', mealPlans.flatMap(({ additionalCategory }) => additionalCategory ?? []), categories],
  ['coaches of videos', videos.flatMap(video => video.coaches), coaches],
  ['categories of the page', nutritionPageCategories, categories],
  ['child categories', categories.flatMap(category => ('children' in category ? category.children : [])), categories],
  ['recipes of categories', contentsOf('RECIPE'), recipes],
  ['recipe lists of categories', contentsOf('RECIPE_LIST'), recipeLists],
  ['meal plans of categories', contentsOf('MEAL_PLAN'), mealPlans],
  ['videos of categories', contentsOf('VIDEO'), videos],
])('%s exist', (_, named, defined) => {
  const keys = new Set(defined.map(({ key }) => key));
  // Without this, a lookup that collects nothing, for instance after a `kind` is renamed, would
  // pass the next check with an empty list.
  expect(named.length).toBeGreaterThan(0);
  expect(named.filter(key => !keys.has(key))).toEqual([]);
});

it('draws pictures from icons of the set', () => {
  const used = [categories, mealPlans, recipeLists, recipes, videos].flat().flatMap(({ picture }) => picture.icons);
  // Looks names up in the set's own `icons` table, so a name that the set defines only as an alias
  // fails.
  expect(used.filter(icon => !(icon in icons.icons))).toEqual([]);
});

it('says everything in both languages', () => {
  // Returns the value and every object or array nested in it, at any depth; strings, numbers and
  // undefined end the walk. `null` needs its own test because its `typeof` is 'object'. The data
  // must not contain cycles, or the recursion would not end.
  const within = (value: unknown): object[] =>
    typeof value === 'object' && value !== null ? [value, ...Object.values(value).flatMap(within)] : [];
  const texts = within(kitchen).filter(value => 'en' in value);
  // Shows that the walk got down to the recipes: a `displayName` and a `description` already give
  // two texts for one recipe. Finding none would make the next check pass for nothing.
  expect(texts.length).toBeGreaterThan(recipes.length);
  // An empty string fails like a missing translation. The `in` tests are also what lets TypeScript
  // read `en` and `fr` from a plain object.
  expect(texts.filter(text => !('en' in text && text.en && 'fr' in text && text.fr))).toEqual([]);
});

it('measures every ingredient that has a unit, and no other', () => {
  // A key that is not an ingredient gives an undefined unit and is treated as measured; the test
  // of existing ingredients is the one that reports it.
  const unitByKey = new Map(ingredients.map(({ key, unit }) => [key, unit]));
  // Keeps a row when both sides agree, which is the wrong case: 'NO_QUANTITY' with a number (true
  // === true), or a real unit without one (false === false). A measured ingredient with 200 gives
  // false === true and is dropped. A quantity of 0 counts as given, because the comparison is with
  // undefined.
  expect(
    recipeIngredients.filter(
      ({ key, quantity }) => (unitByKey.get(key) === 'NO_QUANTITY') === (quantity !== undefined),
    ),
  ).toEqual([]);
});
