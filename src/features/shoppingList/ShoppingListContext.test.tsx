/*
 * Checks how the shopping list context loads the listed recipes and what it keeps when some can't
 * be loaded. Each test builds a test app through openList, which lists the same three recipes,
 * sets up faults and only then renders the hook. The tests then compare the ids that recipesById
 * holds with those that have a recipe, since a failed one keeps its key and a vanished one loses
 * it.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { makeSure } from '~/core/client/askAgain';
import { errorReporting } from '~/core/errors/errorReporting';
import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { wait } from '~/core/utils/promises';
import { createTestApp, type TestAppOptions } from '~/test/createTestApp';
import { useShoppingListContext } from './ShoppingListContext';
import { addRecipeToShoppingList, toggleIsIngredientBought } from './shoppingListSlice';
import { INGREDIENT_STORE_SECTIONS_QUERY } from './storeSections';

type ListOptions = TestAppOptions & { faults?: string[]; isOffline?: boolean; isFirstRecipeNull?: boolean };

/**
 * Faults are handed out by position: the first code meets shakshuka, the second hummus, and the
 * third recipe loads normally if only two are given.
 */
async function openList({ faults = [], isOffline, isFirstRecipeNull, ...options }: ListOptions = {}) {
  const app = await createTestApp(options);
  for (const recipeId of ['shakshuka', 'hummus', 'red-lentil-dal']) {
    app.store.dispatch(addRecipeToShoppingList({ recipeId, optionalIngredientsIds: [], servings: 2 }, [], {}));
  }
  // The recipes are asked for in the order of the list.
  for (const code of faults) app.backend.faults.add({ operation: 'RecipeForShoppingList', code });
  if (isOffline) app.backend.faults.add({ isNetworkCut: true, isLasting: true });
  // Spied on before the hook is rendered, so that its first queries are seen as well.
  const query = jest.spyOn(app.client, 'query');
  // Replaces one answer only. The later calls go through to the real client.
  if (isFirstRecipeNull) query.mockResolvedValueOnce({ data: { recipeById: null } });
  const { result } = renderHook(useShoppingListContext, { wrapper: app.wrapper });
  await act(() => wait(0));
  // Leaves out keys without a recipe: with hummus failed and red-lentil-dal loaded, the result is
  // ['red-lentil-dal'] although both keys are there.
  const getLoadedIds = () => Object.entries(result.current.recipesById).flatMap(([id, recipe]) => (recipe ? [id] : []));
  return { ...app, query, result, getLoadedIds };
}

// Some tests cause errors on purpose, so the reporting is replaced by a function that does
// nothing.
beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('drops a recipe that is no more, and keeps the ticks while another one could not be loaded', async () => {
  const { store, result, getLoadedIds } = await openList({ faults: ['ENTITY_NOT_FOUND', 'REFUSED'] });
  store.dispatch(toggleIsIngredientBought('perhaps in the hummus'));
  await waitFor(() => expect(Object.keys(result.current.recipesById)).toEqual(['hummus', 'red-lentil-dal']));
  // The key of hummus is still there, as the expectation above shows, but without a recipe: being
  // refused is not the same as being gone.
  expect(getLoadedIds()).toEqual(['red-lentil-dal']);
  expect(result.current.error).toBeDefined();
  // The tick may belong to the recipe that failed, so it can't be discarded until that recipe is
  // known.
  expect(store.getState().shoppingList.boughtIngredientsIds).toEqual(['perhaps in the hummus']);

  act(() => result.current.retry());
  // What says so stays where it is meanwhile, and with it the rows below.
  expect(result.current).toMatchObject({ error: expect.anything(), isLoading: true });
  // The two faults are used up by now, so the retry gets its answer.
  await waitFor(() => expect(getLoadedIds()).toEqual(['hummus', 'red-lentil-dal']));
  expect(result.current).toMatchObject({ error: undefined, isLoading: false });
});

it('drops a recipe that is answered with nothing', async () => {
  const { result, getLoadedIds } = await openList({ isFirstRecipeNull: true });
  await waitFor(() => expect(getLoadedIds()).toEqual(['hummus', 'red-lentil-dal']));
  // Equal lists show that the key itself is gone, not merely its recipe.
  expect(Object.keys(result.current.recipesById)).toEqual(getLoadedIds());
});

it('follows the language', async () => {
  const { account, client, result } = await openList();
  const getName = () => result.current.recipesById.hummus?.displayName.localized;
  await waitFor(() => expect(getName()).toMatch(/hummus/i));
  // The account and the app's translations both change before the client is made to ask again, and
  // the French spelling then proves that the name was fetched anew.
  account.locale = 'fr';
  await act(() => importAndActivateLocale('fr', i18n));
  await act(() => makeSure(client));
  await waitFor(() => expect(getName()).toMatch(/houmous/i));
  // The i18n instance is shared by the tests of this module, so English is put back for the next
  // ones.
  await act(() => importAndActivateLocale('en', i18n));
});

it('asks for nothing while nobody is signed in', async () => {
  // The three recipes are listed here too, so the absence of queries comes from being signed out
  // and not from an empty list.
  const { query, result } = await openList({ isSignedOut: true });
  expect(result.current.isLoading).toBe(false);
  expect(query).not.toHaveBeenCalled();
});

it('loads what is missing as soon as the server can be reached again', async () => {
  const { backend, client, result, getLoadedIds } = await openList({ isOffline: true });
  // Waits until the first attempt has failed, so that clearing the faults can't let it succeed.
  await waitFor(() => expect(result.current).toMatchObject({ isLoading: false, error: expect.anything() }));
  expect(getLoadedIds()).toEqual([]);
  backend.faults.clear();
  // Nobody calls retry here: the success of an unrelated query is what makes the hook load the
  // missing recipes.
  await act(() => client.query({ query: INGREDIENT_STORE_SECTIONS_QUERY, fetchPolicy: 'network-only' }));
  await waitFor(() => expect(getLoadedIds()).toEqual(['shakshuka', 'hummus', 'red-lentil-dal']));
});
