import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { systemLinks } from '~/platform/systemLinks';
import { openPage } from '~/test/openPage';
import { ArticlePage } from '../Article/ArticlePage';
import { ArticleListPage } from './ArticleListPage';

const pageContext = 'TRAINING';

afterEach(() => jest.restoreAllMocks());

it('lists articles by number and opens them', async () => {
  const logVisit = jest.spyOn(analytics, 'logArticleListVisit');
  const { getScreens } = await openPage({
    name: 'ArticleList',
    page: ArticleListPage,
    params: { id: 'start-well', categoryId: 'good-to-know', pageContext },
  });
  await userEvent.press(await screen.findByText('Five minutes that change your session'));

  expect(getScreens().at(-1)).toEqual({
    name: 'Article',
    params: { id: 'why-warm-up', categoryId: 'good-to-know', pageContext },
  });
  expect(logVisit.mock.calls).toEqual([[{ categoryName: 'Good to know', articleListName: 'Start on the right foot' }]]);
});

it('shows an article, once the server answers, and opens its links outside the app', async () => {
  const logVisit = jest.spyOn(analytics, 'logArticleVisit');
  const openLink = jest.spyOn(systemLinks, 'open').mockResolvedValue();
  const { client } = await openPage({
    name: 'Article',
    page: ArticlePage,
    params: { id: 'why-warm-up', pageContext },
    prepare: ({ backend }) => backend.faults.add({ operation: 'GetArticleByIdApp', isNetworkCut: true }),
  });
  await userEvent.press(await screen.findByRole('button', { name: 'Retry' }));
  await screen.findByText('What a warm-up does for you');
  expect(logVisit.mock.calls).toEqual([[{ articleName: 'Five minutes that change your session' }]]);

  client.cache.modify({
    id: 'Translation:article-why-warm-up-body',
    fields: { localized: () => 'Read <a href="https://halvora.example/more">more</a>' },
  });
  await userEvent.press(await screen.findByRole('link', { name: 'more' }));
  await waitFor(() => expect(openLink).toHaveBeenCalledWith('https://halvora.example/more'));
});
