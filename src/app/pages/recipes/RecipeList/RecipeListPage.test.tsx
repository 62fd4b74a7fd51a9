import { screen } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { getStringError } from '~/core/errors/errorCatalogue';
import { openPage } from '~/test/openPage';
import { categories } from '../../../../../backend/catalogue/categories';
import { recipeLists } from '../../../../../backend/catalogue/recipes';
import { GET_RECIPE_LIST_BY_ID } from './documents';
import { RecipeListPage } from './RecipeListPage';

const [{ id, displayName, description, recipes }] = recipeLists.all;
const categoryId = 'recipe-lists';

it('shows its recipes, and tells from which category it was opened', async () => {
  const logVisit = jest.spyOn(analytics, 'logRecipeListVisit');
  await openPage({ name: 'RecipeList', page: RecipeListPage, params: { id, categoryId } });
  await screen.findByText(displayName.en);
  expect(screen.getByText(description.en)).toBeVisible();
  for (const recipe of recipes) expect(screen.getByText(recipe.displayName.en)).toBeVisible();
  const categoryName = categories.get(categoryId).displayName.en;
  expect(logVisit.mock.calls).toEqual([[{ categoryName, recipeListName: displayName.en }]]);
});

it('keeps a list that the phone knows when the server fails', async () => {
  await openPage({
    name: 'RecipeList',
    page: RecipeListPage,
    params: { id },
    prepare: async ({ client, backend }) => {
      await client.query({ query: GET_RECIPE_LIST_BY_ID, variables: { recipeListId: id } });
      backend.faults.add({ operation: 'appRecipeListById', code: 'REFUSED' });
    },
  });
  await screen.findByText(getStringError('UNKNOWN'));
  expect(screen.getByText(displayName.en)).toBeVisible();
});
