import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { NutritionPage } from '~/app/pages/nutrition/Nutrition/NutritionPage';
import { TrainingPage } from '~/app/pages/training/Training/TrainingPage';
import { DisplayedContentType, Page } from '~/core/schemaEnums';
import type { createTestApp } from '~/test/createTestApp';
import { openTabPage } from '~/test/openPage';
import { sendTo } from '../../../../backend/testing/sendTo';
import { APP_GET_PAGE_CATEGORIES, type AppPageCategory } from '../documents';
import { appPageCategoriesContentsPageLength } from '../useAppPageCategories';

type App = Awaited<ReturnType<typeof createTestApp>>;

/** What the page asks too: afterwards the device knows it. */
async function readCategories({ client }: App, page: Page): Promise<AppPageCategory[]> {
  const variables = { page, contentLimit: appPageCategoriesContentsPageLength, contentOffset: 0 };
  const { data } = await client.query({ query: APP_GET_PAGE_CATEGORIES, variables });
  return data?.categoriesByPage ?? [];
}

it('shows what it knows without a connection: cards that turn, and rows that open by their names', async () => {
  let categories: AppPageCategory[] = [];
  const { getScreens } = await openTabPage({
    name: 'Training',
    page: TrainingPage,
    async prepare(app) {
      categories = await readCategories(app, Page.Training);
      jest.spyOn(app.backend, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
    },
  });
  const [pinned, row] = categories;
  await screen.findByText(/network error/);
  expect(screen.getByText(pinned.displayName.localized)).toBeVisible();

  await userEvent.press(screen.getAllByRole('button', { name: 'Info' })[0]);
  expect(screen.getByText(pinned.contents[0].program?.sessionsDuration?.localized ?? '')).toBeVisible();

  await userEvent.press(screen.getByRole('button', { name: row.displayName.localized }));
  const params = { pageContext: 'TRAINING', categoryId: row.id, categoryName: row.displayName.localized };
  await waitFor(() => expect(getScreens().at(-1)).toEqual({ name: 'Category', params }));
});

it('shows the favourite recipes, which lie in a page of their own', async () => {
  const { getScreens } = await openTabPage({
    name: 'Nutrition',
    page: NutritionPage,
    async prepare(app) {
      const categories = await readCategories(app, Page.Nutrition);
      const recipes = categories.find(
        ({ displayedContentType }) => displayedContentType === DisplayedContentType.Recipe,
      );
      const query = 'mutation ($id: String!) { markAsFavorite(isFavorite: true, contentId: $id) }';
      await sendTo(app.backend, 'ada')({ query, variables: { id: recipes?.contents[0].id } });
    },
  });
  await userEvent.press(await screen.findByRole('button', { name: 'My favorite recipes' }));
  const params = { contentType: 'RECIPE', pageContext: 'NUTRITION' };
  await waitFor(() => expect(getScreens().at(-1)).toEqual({ name: 'MyFavorites', params }));
});
