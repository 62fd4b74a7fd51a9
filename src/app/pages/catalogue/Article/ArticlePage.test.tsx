import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { ArticlePage } from './ArticlePage';
import { articleQueries } from './documents';

const variables = { id: 'start-small', categoryId: 'articles' };

const openOffline = (wasRead: boolean) =>
  openPage({
    name: 'Article',
    page: ArticlePage,
    params: { ...variables, pageContext: 'TRAINING' },
    below: ['BottomTabNavigator'],
    async prepare({ client, backend }) {
      if (wasRead) await client.query({ query: articleQueries.queryWithCategory, variables });
      jest.spyOn(backend, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
    },
  });

it('shows what was read before without a connection', async () => {
  await openOffline(true);
  await screen.findByText(/network error/);
  expect(screen.getByText('Start small, stay for long')).toBeVisible();
});

it('leads back from an article that can not be fetched', async () => {
  const { getScreens } = await openOffline(false);
  await screen.findByRole('button', { name: 'Retry' });
  await userEvent.press(screen.getByRole('button', { name: 'Back' }));
  await waitFor(() => expect(getScreens().map(({ name }) => name)).toEqual(['BottomTabNavigator']));
});
