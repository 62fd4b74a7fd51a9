/*
 * Tests `useMarketingFeed` inside the real consent provider, with the engagement platform spied on
 * and the opening of links mocked. One test follows the list from no consent through the first
 * read to a failed refresh; the other follows presses on cards with different links.
 */
import { I18nProvider } from '@lingui/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createUserChoices } from '~/analytics/consent/consentChoices';
import { DidomiConsentsProvider } from '~/analytics/consent/DidomiConsentsProvider';
import { i18n } from '~/core/translations/i18n';
import { consentPlatform } from '~/platform/consentPlatform';
import { type ContentCard, engagement } from '~/platform/engagement';
import { useMarketingFeed } from './useMarketingFeed';

const mockOpen = jest.fn();
// The arrow function looks up `mockOpen` when a link is opened. The factory itself runs during the
// imports, before that constant has its value.
jest.mock('~/navigation/checkAndOpenUrl', () => ({ checkAndOpenUrl: (url: string) => mockOpen(url) }));

const card = (id: string, changes: Partial<ContentCard> = {}): ContentCard => ({
  id,
  type: 'Classic',
  created: 1,
  pinned: false,
  viewed: false,
  clicked: false,
  dismissible: true,
  extras: {},
  ...changes,
});

/**
 * Given out of order on purpose, with one type that the feed cannot draw.
 */
const cards = [
  card('old'),
  card('unknown', { type: 'Control' }),
  card('link', { created: 3, url: 'https://example.com', extras: { trigger_click_event_campaign: 'spring' } }),
  card('pinned', { pinned: true, type: 'Captioned' }),
  card('pinned and new', { pinned: true, created: 2, url: 'brazeActions://x' }),
];

const wrapper = ({ children }: { children: ReactNode }) => (
  <I18nProvider i18n={i18n}>
    <DidomiConsentsProvider>{children}</DidomiConsentsProvider>
  </I18nProvider>
);

beforeEach(async () => {
  i18n.loadAndActivate({ locale: 'en', messages: {} });
  // Withdraws what an earlier test consented to, so that each starts from the same state.
  await consentPlatform.setUserStatus(createUserChoices([]));
  jest.spyOn(engagement, 'requestContentCardsRefresh').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('reads nothing without consent, then the cards in their order as soon as it is given', async () => {
  const getContentCards = jest.spyOn(engagement, 'getContentCards').mockResolvedValue(cards);
  const { result } = renderHook(useMarketingFeed, { wrapper });
  await act(() => result.current.fetch());
  expect(getContentCards).not.toHaveBeenCalled();

  // Nobody calls `fetch` after this: the change of consent alone sets off the first read.
  await act(() => consentPlatform.setUserStatus(createUserChoices(['c:qrn_braze', 'c:qrn_firebase_analytics'])));
  await waitFor(() => expect(result.current.cards).toHaveLength(4));
  // Pinning counts before age: 'pinned and new', created at 2, comes before 'link', created at 3.
  // The 'Control' card is gone.
  expect(result.current.cards.map(({ id }) => id)).toEqual(['pinned and new', 'pinned', 'link', 'old']);
  // The 'Captioned' card came without a ratio and gets the default.
  expect(result.current.cards[1].imageAspectRatio).toBeCloseTo(16 / 9);

  getContentCards.mockRejectedValue(new Error('down'));
  await act(() => result.current.refresh());
  // A failed read sets the error but leaves the cards already shown.
  expect(result.current).toMatchObject({ error: new Error('down'), isRefreshing: false });
  expect(result.current.cards).toHaveLength(4);
});

it('reports a press only when the link has opened', async () => {
  await consentPlatform.setUserStatus(createUserChoices(['c:qrn_braze', 'c:qrn_firebase_analytics']));
  jest.spyOn(engagement, 'getContentCards').mockResolvedValue(cards);
  const logCardClick = jest.spyOn(engagement, 'logCardClick').mockImplementation();
  const logCustomEvent = jest.spyOn(engagement, 'logCustomEvent').mockImplementation();
  const { result } = renderHook(useMarketingFeed, { wrapper });
  await waitFor(() => expect(result.current.cards).toHaveLength(4));

  // Without a link, a campaign or the forcing extra there is no handler at all.
  expect(result.current.createOnPressCard('old')).toBeUndefined();

  mockOpen.mockResolvedValueOnce({ opened: false });
  await act(async () => result.current.createOnPressCard('link')?.());
  expect(logCustomEvent).not.toHaveBeenCalled();
  expect(logCardClick).not.toHaveBeenCalled();

  mockOpen.mockResolvedValueOnce({ opened: true });
  await act(async () => result.current.createOnPressCard('link')?.());
  await act(async () => result.current.createOnPressCard('pinned and new')?.());
  expect(mockOpen).toHaveBeenCalledTimes(2);
  // Only 'link' carries a campaign, and its first press, whose link stayed closed, left no trace.
  expect(logCustomEvent.mock.calls).toEqual([['content_card_clicked', { campaign: 'spring' }]]);
  expect(logCardClick.mock.calls).toEqual([['link'], ['pinned and new']]);
});
