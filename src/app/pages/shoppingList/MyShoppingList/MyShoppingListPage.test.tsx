import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { SHOPPING_LIST_RECIPE_QUERY } from '~/features/shoppingList/documents';
import {
  addCustomIngredientToShoppingList,
  addRecipeToShoppingList,
  MAX_NUMBER_CUSTOM_INGREDIENTS,
  toggleIsCustomIngredientBought,
} from '~/features/shoppingList/shoppingListSlice';
import { navigate } from '~/navigation/navigate';
import type { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import { openPage } from '~/test/openPage';
import type { Fault } from '../../../../../backend/faults';
import { MyShoppingListPage } from './MyShoppingListPage';

type App = Awaited<ReturnType<typeof createTestApp>>;

type ListOptions = {
  /** Loaded and listed at home. */
  recipeIds?: string[];
  /** Since then. */
  fault?: Fault;
  prepare?: (app: App) => void;
};

const openList = ({ recipeIds = [], fault, prepare }: ListOptions) =>
  openPage({
    name: 'MyShoppingList',
    page: MyShoppingListPage,
    async prepare(app) {
      for (const recipeId of recipeIds) {
        await app.client.query({ query: SHOPPING_LIST_RECIPE_QUERY, variables: { recipeId } });
        app.store.dispatch(
          addRecipeToShoppingList({ recipeId, optionalIngredientsIds: ['rice'], servings: 4 }, [], {}),
        );
      }
      if (fault) app.backend.faults.add(fault);
      prepare?.(app);
    },
  });

const writeDown = ({ store }: App, ingredientName: string) =>
  store.dispatch(
    addCustomIngredientToShoppingList({
      id: ingredientName,
      ingredientName,
      quantity: '',
      storeSectionRef: 'EPICERIE',
    }),
  );

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const getTick = (name: RegExp) => screen.getByRole('checkbox', { name });

beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('tells who shops that ingredients are missing', async () => {
  const { backend } = await openList({
    fault: { operation: 'RecipeForShoppingList', code: 'REFUSED', isLasting: true },
    prepare({ store }) {
      const recipe = { recipeId: 'red-lentil-dal', optionalIngredientsIds: [], servings: 4 };
      store.dispatch(addRecipeToShoppingList(recipe, [], {}));
    },
  });
  await press('Close');
  expect(screen.getByText('An unknown error occurred, please try again.')).toBeVisible();
  await userEvent.press(screen.getByRole('tab', { name: 'Shopping list' }));
  await screen.findByText('An unknown error occurred, please try again.');
  expect(screen.queryByText('Empty recipe list')).toBeNull();
  backend.faults.clear();
  await press('Retry');
  await screen.findByRole('checkbox', { name: /^Garlic cloves/ });
});

it('has all ingredients at a first opening without a network, and the shop’s sections once there is one', async () => {
  const { backend, store } = await openList({
    recipeIds: ['red-lentil-dal', 'lasagne-from-scratch'],
    fault: { isNetworkCut: true, isLasting: true },
  });
  expect(getTick(/^Garlic cloves/)).toHaveTextContent(/Used in several recipes4.5 /);
  expect(getTick(/^Basmati rice/)).toHaveTextContent(/200 /);
  // Twice in the same recipe.
  expect(getTick(/^Butter/)).toHaveTextContent(/^Butter40 /);
  await userEvent.press(getTick(/^Garlic cloves/));
  expect(getTick(/^Garlic cloves/)).toBeChecked();
  expect(screen.getByText('All ingredients 1/24')).toBeVisible();

  await press('Retry');
  expect(await screen.findByText('The store sections could not be loaded')).toBeVisible();
  await press('Add an ingredient');
  await screen.findByRole('header', { name: 'Error' });
  backend.faults.clear();
  await userEvent.press(screen.getAllByRole('button', { name: 'Retry' })[1]);
  await userEvent.press(await screen.findByRole('radio', { name: 'Groceries' }));
  await userEvent.type(screen.getByLabelText('Quantity'), '2 packs');
  await press('Finish');
  expect(screen.getByText('Please enter ingredient name')).toBeVisible();
  await userEvent.type(screen.getByLabelText('Ingredient'), 'Tea');
  await press('Finish');

  await press('Groceries');
  expect(getTick(/^Tea/)).toHaveTextContent('Tea2 packs');
  await userEvent.press(getTick(/^Tea/));
  expect(screen.getByText('Groceries 1/1')).toBeVisible();
  expect(screen.queryByRole('checkbox', { name: /^Garlic cloves/ })).toBeNull();

  await press('Finish shopping');
  await press('Validate');
  expect(store.getState().shoppingList).toMatchObject({ plannedRecipes: [], customIngredients: [] });
  expect(screen.queryByRole('button', { name: 'Finish shopping' })).toBeNull();
});

it('keeps rows and cards in their places until nothing has been ticked for 3 s', async () => {
  await openList({ recipeIds: ['red-lentil-dal'], prepare: app => writeDown(app, 'Tea') });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const getPlaces = () =>
    [/^Basmati rice/, /^Coconut milk/, /^Tea/].map(name => screen.getAllByRole('checkbox').indexOf(getTick(name)));

  fireEvent.press(getTick(/^Basmati rice/));
  await pass(2999);
  fireEvent.press(getTick(/^Coconut milk/));
  expect(screen.getByText('All ingredients 2/12')).toBeVisible();
  await pass(2999);
  expect(getPlaces()).toEqual([0, 1, 12]);
  await pass(1);
  expect(getPlaces()).toEqual([10, 11, 12]);

  const pressRecipeRows = () => {
    for (const row of screen.getAllByRole('checkbox', { checked: false }).slice(0, -1)) fireEvent.press(row);
  };
  // Meant for the rows that stood there before.
  pressRecipeRows();
  expect(screen.getByText('All ingredients 2/12')).toBeVisible();
  await pass(400);
  pressRecipeRows();
  expect(getPlaces()).toEqual([10, 11, 12]);
  await pass(3000);
  expect(getPlaces()).toEqual([1, 2, 0]);
});

it('refuses one ingredient too many, and keeps what was typed until the dialog is closed', async () => {
  const log = jest.spyOn(analytics, 'logCustomIngredientAddedToShoppingList');
  await openList({
    prepare(app) {
      for (let count = 1; count <= MAX_NUMBER_CUSTOM_INGREDIENTS; count += 1) writeDown(app, `Spice ${count}`);
    },
  });
  await press('Add an ingredient');
  await userEvent.type(await screen.findByLabelText('Ingredient'), 'Tea');
  await press('Finish');
  expect(screen.getByText('Your shopping list is already full!')).toBeVisible();
  expect(screen.getByLabelText('Ingredient')).toHaveDisplayValue('Tea');
  expect(log).not.toHaveBeenCalled();

  act(() => navigate('PlannerRecipes'));
  expect(screen.queryByLabelText('Ingredient')).toBeNull();
  act(() => navigate('MyShoppingList'));
  expect(screen.getByLabelText('Ingredient')).toHaveDisplayValue('Tea');
  await press('Close');
  await press('Add an ingredient');
  expect(await screen.findByLabelText('Ingredient')).toHaveDisplayValue('');
});

it('changes the servings and the optional ingredients of a recipe each by itself, and takes it off the list', async () => {
  const { store } = await openList({ recipeIds: ['red-lentil-dal'], prepare: app => writeDown(app, 'Tea') });
  const getPlanned = () => store.getState().shoppingList.plannedRecipes.at(0);
  await userEvent.press(screen.getByRole('tab', { name: 'QRN Recipes' }));
  await press('4 persons');
  await press('More servings');
  await press('Validate');
  expect(getPlanned()).toMatchObject({ servings: 5, optionalIngredientsIds: ['rice'] });

  await press('Edit');
  await userEvent.press(getTick(/^Basmati rice/));
  await userEvent.press(screen.getAllByRole('button', { name: 'Edit' })[1]);
  expect(getPlanned()).toMatchObject({ servings: 5, optionalIngredientsIds: [] });

  await press('Delete');
  await press('Confirm');
  expect(screen.getByText('Empty recipe list')).toBeVisible();
  expect(store.getState().shoppingList.customIngredients).toHaveLength(1);
});

it('shows the recipes that it knows when another one can’t be loaded, and says so once', async () => {
  const setAppState = driveAppState();
  const { client } = await openList({
    recipeIds: ['red-lentil-dal'],
    fault: { operation: 'RecipeForShoppingList', code: 'REFUSED', isLasting: true },
    prepare: ({ store }) =>
      store.dispatch(addRecipeToShoppingList({ recipeId: 'hummus', optionalIngredientsIds: [], servings: 6 }, [], {})),
  });
  expect(screen.queryByText('Oops...')).toBeNull();
  await userEvent.press(screen.getByRole('tab', { name: 'QRN Recipes' }));
  await screen.findByText('Oops...');
  await press('Close');
  expect(screen.getByText('Red lentil dal')).toBeVisible();
  expect(screen.getByText('My QRN Recipes 2/20')).toBeVisible();

  const query = jest.spyOn(client, 'query');
  setAppState('active');
  await waitFor(() => expect(query).toHaveBeenCalled());
  await act(() => Promise.allSettled(query.mock.results.map(({ value }) => value)));
  expect(screen.queryByText('Oops...')).toBeNull();
  fireEvent(screen.getByText('Red lentil dal'), 'refresh');
  await screen.findByText('Oops...');
});

it.each([
  ['an empty list', 'QRN Recipes', () => {}],
  ['an ingredient to buy', 'Shopping list', (app: App) => writeDown(app, 'Tea')],
  [
    'nothing left to buy',
    'QRN Recipes',
    (app: App) => {
      writeDown(app, 'Tea');
      app.store.dispatch(toggleIsCustomIngredientBought('Tea'));
    },
  ],
])('opens with %s on "%s"', async (_, tab, prepare) => {
  await openList({ prepare });
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(tab);
});
