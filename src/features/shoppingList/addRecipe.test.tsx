/*
 * Works the add button of a recipe card the way a user would, by the names and texts on the
 * screen, then checks the store, the navigation and the analytics calls. Each test opens a page
 * that shows just this button, with recipes listed beforehand or a server fault where it needs
 * them. Error reporting is silenced for each test, so that failures can be counted without being
 * reported.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { navigate } from '~/navigation/navigate';
import { openPage } from '~/test/openPage';
import { recipes } from '../../../backend/catalogue/recipes';
import type { Fault } from '../../../backend/faults';
import { AddToShoppingListButtonWithIcon } from './AddToShoppingListButtonWithIcon';
import { addRecipeToShoppingList } from './shoppingListSlice';

const Card = () => (
  <AddToShoppingListButtonWithIcon recipeId="red-lentil-dal" defaultServings={4} origin="recipeCard" />
);

const openCard = ({ listedIds = [], fault }: { listedIds?: string[]; fault?: Fault } = {}) =>
  openPage({
    name: 'RecipeList',
    params: { id: 'list' },
    page: Card,
    prepare({ backend, store }) {
      if (fault) backend.faults.add(fault);
      // No ingredients and no loaded recipes are handed over: the tests look only at which recipes
      // are listed, and nothing is ticked as bought.
      for (const recipeId of listedIds) {
        store.dispatch(addRecipeToShoppingList({ recipeId, optionalIngredientsIds: [], servings: 2 }, [], {}));
      }
    },
  });

/**
 * Waits for the button to appear, so a press can directly follow one that opens a dialog or sends
 * a request.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('asks for servings and optional ingredients, adds the recipe, and takes it back', async () => {
  // These spies let the real functions run. Their order here is the order of the calls expected at
  // the end.
  const logs = [
    jest.spyOn(analytics, 'logAddRecipeToShoppingListButtonPress'),
    jest.spyOn(analytics, 'logRecipeAddedToShoppingList'),
    jest.spyOn(analytics, 'logRecipeDeletedFromShoppingList'),
  ];
  const { store, getScreens } = await openCard();
  await press('Shopping');
  await screen.findByText('How many persons?');
  // One press on top of the default of 4 gives the 5 servings expected in the store.
  await press('More servings');
  await press('Validate');
  expect(screen.getByText(/^250 /)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Continue without' })).toBeVisible();
  await userEvent.press(screen.getByRole('checkbox', { name: /^Basmati rice/ }));
  await press('Add');

  const [planned] = store.getState().shoppingList.plannedRecipes;
  expect(planned).toEqual({ recipeId: 'red-lentil-dal', servings: 5, optionalIngredientsIds: ['rice'] });
  expect(screen.getByRole('button', { name: 'Shopping', selected: true })).toBeVisible();
  await press('See');
  expect(getScreens().at(-1)).toEqual({ name: 'MyShoppingList', params: { origin: 'add-recipe-toast' } });
  // The toast led to another screen; the card has to be shown again before its button, now
  // selected, can take the recipe back.
  act(() => navigate('RecipeList', { id: 'list' }));

  await press('Shopping');
  await screen.findByText(/Recipe removed from shopping list/);
  expect(store.getState().shoppingList.plannedRecipes).toEqual([]);
  const origin = 'recipeCard';
  const named = { origin, recipeName: 'redLentilDal' };
  // The button is pressed twice but its press is logged once: taking a recipe off counts as a
  // removal only.
  expect(logs.map(log => log.mock.calls)).toEqual([[[{ origin }]], [[named]], [[named]]]);
});

it('asks the server again on demand and at the next opening', async () => {
  const { backend } = await openCard({ fault: { operation: 'RecipeForShoppingList', code: 'REFUSED' } });
  await press('Shopping');
  // A fault is spent by the request it meets, so the retry needs one of its own. With none left,
  // the next opening succeeds.
  backend.faults.add({ operation: 'RecipeForShoppingList', code: 'REFUSED' });
  await press('Retry');
  await waitFor(() => expect(errorReporting.recordError).toHaveBeenCalledTimes(2));
  await press('Close');
  await press('Shopping');
  await screen.findByText('How many persons?');
});

it('leads to the list when it is full', async () => {
  // The card's own recipe must not be among these 20, or the press would take it off the list
  // instead of meeting the limit.
  const listedIds = recipes.all.slice(-20).map(({ id }) => id);
  const { store, getScreens } = await openCard({ listedIds });
  await press('Shopping');
  await screen.findByText('Your shopping list is already full!');
  expect(screen.queryByText('Add recipe to shopping list')).toBeNull();
  await press('Edit');
  expect(getScreens().at(-1)?.params).toEqual({ origin: 'update-full-shopping-list-modal' });
  expect(store.getState().shoppingList.plannedRecipes).toHaveLength(20);
});
