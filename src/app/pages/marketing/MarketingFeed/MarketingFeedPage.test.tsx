import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { createUserChoices } from '~/analytics/consent/consentChoices';
import { consentPlatform } from '~/platform/consentPlatform';
import { type ContentCard, engagement } from '~/platform/engagement';
import { openPage } from '~/test/openPage';
import { MarketingFeedPage } from './MarketingFeedPage';

const openNews = () => openPage({ name: 'MarketingFeed', page: MarketingFeedPage });

const card = (id: string, changes: Partial<ContentCard>): ContentCard => ({
  id,
  type: 'Classic',
  created: Date.UTC(2026, 2, 5, 12) / 1000,
  pinned: false,
  viewed: false,
  clicked: false,
  dismissible: false,
  extras: {},
  ...changes,
});

beforeEach(() => {
  jest.spyOn(engagement, 'requestContentCardsRefresh').mockImplementation();
  jest
    .spyOn(engagement, 'getContentCards')
    .mockResolvedValue([
      card('squat', { title: 'The perfect squat', dismissible: true }),
      card('summer', { type: 'Captioned', title: 'Summer', extras: { force_clickable: 'true' } }),
      card('gift', { type: 'ImageOnly' }),
    ]);
});
afterEach(() => jest.restoreAllMocks());

it('asks for the cookies first, then shows the news and counts each card as seen', async () => {
  await consentPlatform.setUserStatus(createUserChoices([]));
  const logCardImpression = jest.spyOn(engagement, 'logCardImpression').mockImplementation();
  await openNews();
  await userEvent.press(await screen.findByText('Enable'));

  await screen.findByText('The perfect squat');
  expect(screen.getAllByText('05 March 2026')).toHaveLength(3);
  expect(logCardImpression.mock.calls).toEqual([['squat'], ['summer'], ['gift']]);
});

it('opens what can be pressed, and throws a card away only once that is confirmed', async () => {
  await consentPlatform.setUserStatus(createUserChoices(['c:qrn_braze', 'c:qrn_firebase_analytics']));
  const logCardClick = jest.spyOn(engagement, 'logCardClick').mockImplementation();
  const logCardDismissal = jest.spyOn(engagement, 'logCardDismissal').mockImplementation();
  await openNews();
  await userEvent.press(await screen.findByText('Summer'));
  await userEvent.press(screen.getByText('The perfect squat'));
  expect(logCardClick.mock.calls).toEqual([['summer']]);

  await userEvent.press(screen.getByRole('button', { name: 'Delete' }));
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.getByText('The perfect squat')).toBeVisible();

  await userEvent.press(screen.getByRole('button', { name: 'Delete' }));
  await userEvent.press(screen.getByText('Confirm'));
  await waitFor(() => expect(screen.queryByText('The perfect squat')).not.toBeOnTheScreen());
  expect(logCardDismissal.mock.calls).toEqual([['squat']]);
});

it('offers to try again when the news do not come', async () => {
  await consentPlatform.setUserStatus(createUserChoices(['c:qrn_braze', 'c:qrn_firebase_analytics']));
  jest.mocked(engagement.getContentCards).mockRejectedValueOnce(new Error('down'));
  await openNews();
  await screen.findByText('Your connection is knocked out like after a session! Refresh your page!');
  await userEvent.press(screen.getByText('Retry'));
  await screen.findByText('The perfect squat');
});
