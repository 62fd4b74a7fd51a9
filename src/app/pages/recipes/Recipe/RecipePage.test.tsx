import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import type { RootStackParams } from '~/navigation/routes';
import { openPage } from '~/test/openPage';
import type { Fault } from '../../../../../backend/faults';
import { RecipePage } from './RecipePage';

type Options = { params?: Partial<RootStackParams['Recipe']>; fault?: Fault };

const openRecipe = (id: string, { params, fault }: Options = {}) =>
  openPage({
    name: 'Recipe',
    page: RecipePage,
    params: { id, pageContext: 'NUTRITION', ...params },
    below: ['BottomTabNavigator'],
    prepare: ({ backend }) => fault && backend.faults.add(fault),
  });

const press = async (role: string, name: string) => userEvent.press(await screen.findByRole(role, { name }));

it('scales everything to the servings', async () => {
  await openRecipe('turkey-stuffed-peppers');
  await press('tab', 'Ingredients');
  expect(screen.getByText(/^Turkey mince : 350 /)).toBeVisible();

  await press('button', 'More servings');
  expect(screen.getByText('5 Pieces')).toBeVisible();
  expect(screen.getByText(/^Turkey mince : 437.5 /)).toBeVisible();
  expect(screen.getByText('Baking dish, just big enough for the peppers')).toBeVisible();
  expect(screen.getByText(/^NB: choose peppers/)).toBeVisible();
});

it('has steps to tick, and takes the servings along into the cooking mode', async () => {
  const logTab = jest.spyOn(analytics, 'logVisitRecipeTab');
  const { getScreens } = await openRecipe('turkey-stuffed-peppers');
  await press('tab', 'Ingredients');
  await press('button', 'Fewer servings');
  await press('tab', 'Preparation');
  await press('tab', 'Preparation');
  expect(logTab.mock.calls.map(([tab]) => tab)).toEqual(['ingredients', 'instructions']);

  const [first, second] = screen.getAllByRole('checkbox');
  await userEvent.press(first);
  expect(first).toBeChecked();
  expect(second).not.toBeChecked();
  await userEvent.press(first);
  expect(first).not.toBeChecked();

  expect(screen.getByText('Ready in 1h05')).toBeVisible();
  await press('button', 'Launch step by step');
  expect(getScreens().at(-1)).toEqual({
    name: 'RecipeStepByStep',
    params: { recipeId: 'turkey-stuffed-peppers', currentServings: 3 },
  });
});

it('tells when an announced recipe comes, and offers nothing to buy or to cook yet', async () => {
  await openRecipe('baked-apples-with-walnuts');
  for (const tab of ['About', 'Ingredients', 'Preparation']) {
    await press('tab', tab);
    expect(screen.getByText(/^Recipe to be published on \w+day/)).toBeVisible();
  }
  expect(screen.getByRole('button', { name: 'Plan' })).toBeVisible();
  expect(screen.queryByRole('button', { name: /Shopping|More servings|Launch/ })).toBeNull();
});

it('offers once to share a dish that has just been finished', async () => {
  const { getScreens } = await openRecipe('hummus', { params: { shouldDisplayShareBottomSheet: 'true' } });
  expect(await screen.findByText("You'll be redirected to Instagram")).toBeVisible();
  expect(getScreens().at(-1)?.params).toMatchObject({ shouldDisplayShareBottomSheet: false });
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save a capture' })).toBeEnabled());
});

it('needs the recipe, but not the category in which it was found', async () => {
  await openRecipe('hummus', {
    params: { categoryId: 'sweet-treats' },
    fault: { operation: 'appRecipeCategory', code: 'REFUSED' },
  });
  expect(await screen.findByRole('header', { name: /hummus/ })).toBeVisible();
});

it('has a way back and a second try when the recipe does not come', async () => {
  const { backend } = await openRecipe('hummus', {
    fault: { operation: 'appRecipeWithNewIngredientsById', isNetworkCut: true },
  });
  expect(await screen.findByText('Oops...')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Back' })).toBeVisible();

  backend.faults.clear();
  await press('button', 'Retry');
  expect(await screen.findByRole('header', { name: /hummus/ })).toBeVisible();
});
