/*
 * Tests a file's page by pressing its buttons, against a test backend whose account can be read
 * and changed. `openFile` opens the page with defaults that a test can override, and its `prepare`
 * step sets up data or faults beforehand. Where Download is pressed, the opening of links is
 * mocked, so no browser is needed.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { GET_MY_RECOMMENDATIONS } from '~/features/recommendations/documents';
import { systemLinks } from '~/platform/systemLinks';
import { openPage } from '~/test/openPage';
import { DownloadableFileAssetPage } from './DownloadableFileAssetPage';

type Options = Parameters<typeof openPage<'DownloadableFileAsset'>>[0];

/**
 * The given params are spread last and so win over the defaults. The Program screen underneath is
 * what the analytics test expects as the origin.
 */
const openFile = (params?: Partial<Options['params']>, prepare?: Options['prepare']) =>
  openPage({
    name: 'DownloadableFileAsset',
    page: DownloadableFileAssetPage,
    params: { id: 'shopping-guide', pageContext: 'NUTRITION', ...params },
    below: ['Program'],
    prepare,
  });

/**
 * Waits for the button first, as it is there only once the file has loaded.
 */
const download = async () => userEvent.press(await screen.findByRole('button', { name: 'Download' }));

/** The second of the recommendations points to the file. */
const recommendFile: Options['prepare'] = async ({ client, account }) => {
  // The answers must be in place before the query below asks for recommendations, of which the
  // test needs at least two.
  account.recommendationAnswers = [
    { questionId: 'objective', choicesIds: ['objective-MACRO_OBJECTIVE_TONE_UP'] },
    { questionId: 'place', choicesIds: ['place-gym'] },
  ];
  const { data } = await client.query({ query: GET_MY_RECOMMENDATIONS });
  const recommendation = data?.me?.recommendations[1];
  // Narrows the type as well: only an item with `content` can be pointed to the file.
  if (!recommendation || !('content' in recommendation)) throw new Error('Too few recommendations');
  // Writes a reference, not a copy, so the recommendation leads to the file's own cache record and
  // carries the id that the removal looks for.
  client.cache.modify({
    id: `Content:${recommendation.content.id}`,
    fields: { downloadableFileAsset: () => ({ __ref: 'DownloadableFileAsset:shopping-guide' }) },
  });
};

// Keeps errors that a test provokes out of the real reporting.
beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('opens the file, then tells the server and no longer recommends the file', async () => {
  const openLink = jest.spyOn(systemLinks, 'open').mockResolvedValue();
  const { client, account } = await openFile({}, recommendFile);
  await screen.findByRole('button', { name: 'Download' });
  const getRecommendations = () =>
    client.readQuery({ query: GET_MY_RECOMMENDATIONS })?.me?.recommendations.map(({ id }) => id);
  const before = getRecommendations() ?? [];
  // With fewer than two there would be no index 1, and the last check would hold without any
  // removal.
  expect(before.length).toBeGreaterThan(1);
  await download();

  // The mutation runs only after the link has opened, so its effect has to be waited for.
  await waitFor(() => expect(account.downloadedFiles).toEqual([expect.objectContaining({ fileId: 'shopping-guide' })]));
  expect(openLink).toHaveBeenCalledWith(expect.stringContaining('/media/file/shopping-guide-en.pdf'));
  // Only the second may go: of `[a, b, c]`, `[a, c]` must remain.
  await waitFor(() => expect(getRecommendations()).toEqual(before.filter((_, index) => index !== 1)));
});

it('counts no download when the file can’t be opened', async () => {
  jest.spyOn(systemLinks, 'open').mockRejectedValue(new Error('No browser'));
  const { account } = await openFile();
  await download();
  await screen.findByText('Sorry, the link could not be opened');
  expect(account.downloadedFiles).toEqual([]);
});

it('shows what else is in the category, and tells where the user came from', async () => {
  const logVisit = jest.spyOn(analytics, 'logDownloadableFileAssetVisit');
  await openFile({ id: 'training-diary', categoryId: 'to-print' });
  await screen.findByText('To print and keep');
  await screen.findByRole('button', { name: 'The warm-up on one page' });
  // The opened file lies in this category too, but must not be offered again.
  expect(screen.queryByRole('button', { name: 'My training diary' })).toBeNull();
  // Nothing had loaded the title when the page opened, hence the undefined name. Comparing the
  // whole list of calls also rules out a second visit logged once the title arrives.
  expect(logVisit.mock.calls).toEqual([[{ contentName: undefined, fromPage: 'Program' }]]);
});

it('keeps its frame when the file fails to load, and tries again', async () => {
  await openFile({ analyticsOrigin: 'program-infos' }, ({ backend }) =>
    backend.faults.add({ operation: 'getDownloadableFileAsset', isNetworkCut: true }),
  );
  await screen.findByText('Oops...');
  expect(screen.getByRole('button', { name: 'Back' })).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Download' })).toBeNull();

  await userEvent.press(screen.getByRole('button', { name: 'Retry' }));
  await screen.findByRole('button', { name: 'Download' });
  await screen.findByText('Associated meal plan:');
});
