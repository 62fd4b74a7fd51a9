/*
 * Runs the reducer and the selectors of the shopping list as plain functions, without a screen or
 * a running store. Small builders make three recipes whose ingredients differ in unit, in whether
 * they grow with the servings and in whether they are optional, since these differences decide
 * what stays bought and what is added up. The first group follows the bought ingredients through a
 * single action, the second sends chains of actions through the reducer to test limits and
 * ownership, and the third reads one fixed state through the selectors.
 */
import type { IngredientUnit } from '~/core/schemaEnums';
import { setUser } from '~/core/userActions';
import type { RecipesById, ShoppingListRecipe, ShoppingListRecipeIngredient } from './documents';
import {
  getAreOnlyCustomIngredientsToBuySelector,
  getCustomIngredientsShoppingListSelector,
  getHasAtLeastOneIngredientToBuySelector,
  getIngredientsShoppingListSelector,
  getShoppingListRecipeDetailsSelector,
} from './shoppingListSelectors';
import {
  addCustomIngredientToShoppingList,
  addRecipeToShoppingList,
  type CustomIngredient,
  editShoppingListRecipe,
  emptyShoppingList,
  initialShoppingListState,
  removeCustomIngredientFromShoppingList,
  removeRecipeFromShoppingList,
  type ShoppingListState,
  shoppingListReducer,
  toggleIsCustomIngredientBought,
  toggleIsIngredientBought,
} from './shoppingListSlice';

/**
 * The id doubles as the shown text, so expected orders can be read off the ids.
 */
const text = (localized: string) => ({ id: localized, localized });

/**
 * Unless told otherwise an ingredient is required, scales and lies in the dry section. The outer
 * id includes the quantity, so flour is `flour-200` in one recipe and `flour-150` in another,
 * while the inner id `flour` is the same: ticks and totals go by the inner one.
 */
const needs = (
  id: string,
  unit: IngredientUnit,
  quantity: number,
  { isOptional = false, scales = true, section = 'DRY' } = {},
): ShoppingListRecipeIngredient => ({
  id: `${id}-${quantity}`,
  isOptional,
  doesQuantityDependOnServings: scales,
  quantityForDefaultServings: quantity,
  displayName: null,
  ingredient: {
    id,
    unit,
    displayName: text(id),
    storeSection: { id: section, ref: section, displayName: text(section) },
  },
});

/**
 * Written for 2 servings, which is also what `planned` assumes: without other options a recipe
 * needs exactly the quantities given here.
 */
const recipe = (id: string, ...recipeIngredients: ShoppingListRecipeIngredient[]): ShoppingListRecipe => ({
  id,
  displayName: text(id),
  thumbnail: { id, url: '' },
  defaultServings: 2,
  servingType: 'PERSON',
  ingredientsGroups: [{ id, recipeIngredients }],
  content: null,
});

/**
 * Each ingredient is a case of its own: flour scales and runs out, salt is measured by the spoon
 * and so counts as enough, the tin is counted but doesn't scale, and the eggs are optional.
 */
const bread = recipe(
  'bread',
  needs('flour', 'GRAM', 200),
  needs('salt', 'TEASPOON', 1),
  needs('tin', 'COUNT', 1, { scales: false }),
  needs('Œufs', 'COUNT', 1, { isOptional: true, scales: false, section: 'FRESH' }),
);
/**
 * Shares its flour with the bread, which makes it the other recipe that keeps flour bought.
 */
const pasta = recipe('pasta', needs('flour', 'GRAM', 150), needs('Oignon', 'COUNT', 1, { section: 'FRESH' }));
/**
 * Requires the eggs that are merely optional in the bread.
 */
const omelette = recipe('omelette', needs('Œufs', 'COUNT', 3, { section: 'FRESH' }));
const recipesById: RecipesById = { bread, pasta, omelette };

const planned = (recipeId: string, servings = 2, ...optionalIngredientsIds: string[]) => ({
  recipeId,
  servings,
  optionalIngredientsIds,
});
/**
 * Hands over all ingredients of the recipe, unwanted optional ones included. The first case below
 * expects eggs nobody asked for to stay bought all the same.
 */
const add = ({ id, ingredientsGroups }: ShoppingListRecipe, ...options: [number?, ...string[]]) =>
  addRecipeToShoppingList(planned(id, ...options), ingredientsGroups[0].recipeIngredients, recipesById);
const list = (state: Partial<ShoppingListState>) => ({ ...initialShoppingListState, ...state });

const everything = ['flour', 'salt', 'tin', 'Œufs'];

describe('what is bought', () => {
  // Each row gives a name, the recipes listed before, the action and what is still bought after
  // it. Adding a recipe also drops the tin, as a further recipe needs its own, whereas going from
  // 2 to 4 servings drops the flour alone, as the tin serves for any number.
  it.each([
    ['is too little for another recipe, but for salt', [planned('pasta')], add(bread), ['salt', 'Œufs']],
    ['is too little with a new optional ingredient', [], add(bread, 2, 'Œufs'), ['salt']],
    [
      'is too little for more servings',
      [planned('bread', 2, 'Œufs')],
      editShoppingListRecipe(planned('bread', 4, 'Œufs'), recipesById),
      ['salt', 'tin', 'Œufs'],
    ],
    [
      'is enough for fewer',
      [planned('bread', 2, 'Œufs')],
      editShoppingListRecipe(planned('bread', 1, 'Œufs'), recipesById),
      everything,
    ],
    [
      'is too little when an optional ingredient is wanted after all',
      [planned('bread')],
      editShoppingListRecipe(planned('bread', 2, 'Œufs'), recipesById),
      ['flour', 'salt', 'tin'],
    ],
    [
      'is forgotten with the only wish for it',
      [planned('bread', 2, 'Œufs')],
      editShoppingListRecipe(planned('bread'), recipesById),
      ['flour', 'salt', 'tin'],
    ],
    [
      'stays while another recipe uses it',
      [planned('bread', 2, 'Œufs'), planned('omelette')],
      editShoppingListRecipe(planned('bread'), recipesById),
      everything,
    ],
    [
      'stays while another recipe may use it',
      [planned('bread', 2, 'Œufs'), planned('not loaded')],
      editShoppingListRecipe(planned('bread'), recipesById),
      everything,
    ],
    [
      'goes with the last recipe that uses it',
      [planned('bread'), planned('pasta')],
      removeRecipeFromShoppingList('bread', recipesById),
      ['flour'],
    ],
    [
      'stays when a remaining recipe is not loaded',
      [planned('bread'), planned('not loaded')],
      removeRecipeFromShoppingList('bread', recipesById),
      everything,
    ],
  ])('%s', (_, plannedRecipes, action, bought) => {
    // All four ingredients of the bread are bought at the start, whether or not a listed recipe
    // uses them. The comparison includes their order.
    const state = list({ plannedRecipes, boughtIngredientsIds: everything });
    expect(shoppingListReducer(state, action).boughtIngredientsIds).toEqual(bought);
  });
});

describe('the list', () => {
  // These ids belong to no loaded recipe: the limit counts what is listed, not what is loaded.
  const full = Array.from({ length: 20 }, (_, index) => planned(`${index}`));

  it('takes a recipe once, and no more than 20', () => {
    // Adding the bread again replaces its entry and moves it behind the pasta, with the new
    // servings.
    const twice = [add(bread), add(pasta), add(bread, 6)].reduce(shoppingListReducer, initialShoppingListState);
    expect(twice.plannedRecipes).toEqual([planned('pasta'), planned('bread', 6)]);
    expect(shoppingListReducer(list({ plannedRecipes: full }), add(bread)).plannedRecipes).toEqual(full);
  });

  it('takes 50 own ingredients, and forgets one with its tick', () => {
    const own = (id: string) => ({ id, ingredientName: id, quantity: '', storeSectionRef: 'DRY' });
    // One more than fits: the ids run from 0 to 50, and the last one must be refused.
    const ids = Array.from({ length: 51 }, (_, index) => `${index}`);
    const filled = ids.map(own).map(addCustomIngredientToShoppingList);
    // The removal comes after all additions, so it makes room too late for number 50, and 49
    // ingredients remain.
    const state = [...filled, toggleIsCustomIngredientBought('7'), removeCustomIngredientFromShoppingList('7')].reduce(
      shoppingListReducer,
      initialShoppingListState,
    );
    expect(state.customIngredients.map(({ id }) => id)).toEqual(ids.filter(id => id !== '7' && id !== '50'));
    expect(state.boughtCustomIngredientsIds).toEqual([]);
  });

  it('belongs to one user, also when it has been emptied', () => {
    const signIn = (id: string) =>
      setUser({ id, firstName: 'Ada', gender: null, createdAt: '2026-01-01T00:00:00Z', locale: 'en' });
    // The list is emptied between two sign-ins of the same user; the pasta added after that has to
    // outlast the second one.
    const ofAda = [add(bread), signIn('ada'), emptyShoppingList(), add(pasta), signIn('ada')].reduce(
      shoppingListReducer,
      initialShoppingListState,
    );
    expect(ofAda.plannedRecipes).toEqual([planned('pasta')]);
    // Another user starts from the initial state, with nothing but the new owner noted.
    expect(shoppingListReducer(ofAda, signIn('bob'))).toEqual(list({ userIdWhoShopped: 'bob' }));
  });
});

describe('what is shown', () => {
  const custom = (id: string, storeSectionRef: string): CustomIngredient => ({
    id,
    ingredientName: id,
    quantity: '2 packs',
    storeSectionRef,
  });
  // Holds a listed recipe that isn't loaded and a tick for an ingredient that no loaded recipe
  // has. Neither may turn up in the rows or the counts.
  const state = {
    shoppingList: list({
      plannedRecipes: [planned('bread', 3, 'Œufs'), planned('pasta', 4), planned('not loaded')],
      boughtIngredientsIds: ['salt', 'of no loaded recipe'],
      customIngredients: [custom('soap', 'OTHER'), custom('Éponges', 'OTHER'), custom('tea', 'DRY')],
      boughtCustomIngredientsIds: ['Éponges'],
    }),
  };

  it('merges what several recipes need, in the order of the names, what is bought last', () => {
    const { shoppingListIngredientsList, progression } = getIngredientsShoppingListSelector(recipesById)(state);
    const rows = shoppingListIngredientsList.map(({ ingredient, totalQuantity, appearancesInRecipes }) => [
      ingredient.id,
      totalQuantity,
      appearancesInRecipes.length,
    ]);
    // Bread is planned for 3 and pasta for 4, both written for 2: flour comes to 200 × 3/2 + 150 ×
    // 4/2 = 600 and salt to 1.5, while eggs and tin stay at 1. The ligature in the first name
    // sorts by its plain letters, ahead of `Oi`.
    expect(rows).toEqual([
      ['Œufs', 1, 1],
      ['Oignon', 2, 1],
      ['flour', 600, 2],
      ['tin', 1, 1],
      ['salt', 1.5, 1],
    ]);
    expect(progression).toEqual({ boughtIngredientsCount: 1, totalIngredientsCount: 5 });
  });

  it('keeps to one section of the shop', () => {
    const fresh = getIngredientsShoppingListSelector(recipesById, 'FRESH')(state);
    expect(fresh.shoppingListIngredientsList.map(({ ingredient }) => ingredient.id)).toEqual(['Œufs', 'Oignon']);
    expect(fresh.progression).toEqual({ boughtIngredientsCount: 0, totalIngredientsCount: 2 });
    const other = getCustomIngredientsShoppingListSelector('OTHER')(state);
    // By name alone the sponges would come first, but they are bought.
    expect(other.shoppingListCustomIngredientsList.map(({ id }) => id)).toEqual(['soap', 'Éponges']);
    expect(other.progression).toEqual({ boughtIngredientsCount: 1, totalIngredientsCount: 2 });
  });

  it('tells what is left to buy', () => {
    // Ticks the given ids one after the other on top of the fixed state. Salt is ticked there
    // already, so naming it would untick it.
    const getAnswers = (section: string, ...bought: string[]) => {
      const shoppingList = bought.reduce(
        (all, id) => shoppingListReducer(all, toggleIsIngredientBought(id)),
        state.shoppingList,
      );
      return [getAreOnlyCustomIngredientsToBuySelector, getHasAtLeastOneIngredientToBuySelector].map(getSelector =>
        getSelector(recipesById, section)({ shoppingList }),
      );
    };
    expect(getAnswers('DRY')).toEqual([false, true]);
    // With flour, tin and salt bought, the tea is all that's left in this section, and it is an
    // own ingredient.
    expect(getAnswers('DRY', 'flour', 'tin')).toEqual([true, true]);
    // No own ingredient lies in this section, so once its two are bought nothing is left and both
    // answers are no.
    expect(getAnswers('FRESH', 'Œufs', 'Oignon')).toEqual([false, false]);
  });

  it('counts what a recipe still lacks', () => {
    const getDetails = (recipeId: string) => getShoppingListRecipeDetailsSelector(recipesById, recipeId)(state);
    expect(getDetails('bread')).toEqual({
      progression: { boughtIngredientsCount: 1, totalIngredientsCount: 4 },
      servings: 3,
      optionalIngredientsIds: ['Œufs'],
    });
    // Loaded but not listed; the next one is listed but not loaded.
    expect(getDetails('omelette')).toBeUndefined();
    expect(getDetails('not loaded')).toBeUndefined();
  });
});
