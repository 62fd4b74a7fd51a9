import { findFocusedRoute } from '@react-navigation/native';
import { renderHook, waitFor } from '@testing-library/react-native';
import { analyticsService } from '~/analytics/service';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { createLinkingConfig } from '~/navigation/links/createLinkingConfig';
import { dynamicLinks } from '~/platform/dynamicLinks';
import { share } from '~/platform/share';
import { getShareLink, toSocialDescription } from './shareLinks';
import { useShareLink } from './useShareLink';

/** As if every screen had joined the stack. */
jest.mock('~/navigation/screens', () => ({ screens: { ...jest.requireActual('~/navigation/routes').routes } }));

const name = 'Squats & co';

it.each([
  [getShareLink('program', { programId: 'p/1', programName: name }), 'Program', { id: 'p/1', pageContext: 'TRAINING' }],
  [
    getShareLink('session', { programId: 'p', programName: name, sessionId: 's', sessionName: name }),
    'Session',
    { id: 's', programId: 'p', pageContext: 'TRAINING' },
  ],
  [
    getShareLink('category', { categoryId: 'c', categoryName: name, pageName: 'nutrition' }),
    'Category',
    { categoryId: 'c', pageContext: 'NUTRITION' },
  ],
  [
    getShareLink('video', { contentId: 'v', videoId: 'file', videoName: name }),
    'Player',
    { contentId: 'v', pageContext: 'TRAINING' },
  ],
  [
    getShareLink('video', { contentId: 'v', videoId: 'file', videoName: name, categoryId: 'c' }),
    'Player',
    { contentId: 'v', categoryId: 'c', pageContext: 'TRAINING' },
  ],
  [getShareLink('recipe', { recipeId: 'r', recipeName: name }), 'Recipe', { id: 'r', pageContext: 'NUTRITION' }],
  [
    getShareLink('mealPlan', { mealPlanId: 'm', mealPlanName: name }),
    'MealPlan',
    { id: 'm', pageContext: 'NUTRITION' },
  ],
  [
    getShareLink('mealPlanDay', { mealPlanId: 'm', mealPlanDayId: 'd', mealPlanDayName: name }),
    'MealPlanDay',
    { id: 'd', mealPlanId: 'm', pageContext: 'NUTRITION' },
  ],
  [
    getShareLink('downloadableFileAsset', { downloadableFileAssetId: 'f', downloadableFileAssetName: name }),
    'DownloadableFileAsset',
    { id: 'f', pageContext: 'NUTRITION' },
  ],
])('leads back into the app: %#', (link, screen, params) => {
  const { getStateFromPath, config } = createLinkingConfig(true);
  const state = link && getStateFromPath(link.deeplinkPath, config);
  expect(state && findFocusedRoute(state)).toMatchObject({ name: screen, params });
});

it('shortens the text of a preview', () => {
  expect(toSocialDescription('')).toBeUndefined();
  expect(toSocialDescription('a'.repeat(140))).toHaveLength(140);
  expect(toSocialDescription(`${'a'.repeat(139)} b`)).toBe(`${'a'.repeat(139)}…`);
  expect(
    toSocialDescription('<p>Four <strong>short</strong> weeks&nbsp;&amp; one</p>\n<ul><li>long rest</li></ul>'),
  ).toBe('Four short weeks & one long rest');
});

describe('the share button', () => {
  const params = { programId: 'p', programName: 'Core & more', messagePrefix: 'Join me:' };
  const log = jest.spyOn(analyticsService, 'logEvent').mockResolvedValue();
  const open = jest.spyOn(share, 'open');
  const createShortLink = jest.spyOn(dynamicLinks, 'createShortLink');
  const getEvents = () => log.mock.calls.map(([event]) => event);

  beforeEach(() => log.mockClear());

  it.each([
    [true, ['click_on_share_content', 'share_content']],
    [false, ['click_on_share_content']],
  ])('tells what was really shared: %s', async (isShared, events) => {
    createShortLink.mockResolvedValue('https://link/l/1');
    open.mockResolvedValue({ isShared });
    const { result } = renderHook(() => useShareLink('program', params));
    await result.current.shareLink?.();
    expect(open).toHaveBeenCalledWith({ title: 'Share program', message: 'Join me: https://link/l/1' });
    expect(getEvents()).toEqual(events);
  });

  it('says so when there is no link, and can be pressed again', async () => {
    const showError = jest.spyOn(toast, 'showError').mockImplementation();
    createShortLink.mockRejectedValueOnce(new Error('No network'));
    const { result } = renderHook(() => useShareLink('program', params));
    await result.current.shareLink?.();
    expect(showError.mock.calls.map(([text]) => text)).toEqual([getStringError('NETWORK')]);
    await waitFor(() => expect(result.current.isLoadingShortLink).toBe(false));
  });

  it('is absent while there is nothing to share', () => {
    const { result } = renderHook(() => useShareLink('video', { videoName: 'Squats', contentId: 'c' }));
    expect(result.current.shareLink).toBeNull();
  });
});
