/*
 * Tests what the page shows and copies, which test group marks a link may set, and how byte counts
 * are put into words. The clipboard is mocked for all of these tests, so the copied text can be
 * read from the mock's calls.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import type { RootStackParams } from '~/navigation/routes';
import { copyText } from '~/platform/clipboard';
import { env } from '~/platform/env';
import { openPage } from '~/test/openPage';
import { DebugPage } from './DebugPage';
import { formatUsage } from './formatUsage';

jest.mock('~/platform/clipboard', () => ({ copyText: jest.fn() }));

/**
 * Waits for the user agent row, so that a test begins with the support info on the page.
 */
async function openDebug(params?: RootStackParams['Debug']) {
  await openPage({ name: 'Debug', page: DebugPage, params });
  await screen.findByText(/^User agent: /);
}

afterEach(() => jest.restoreAllMocks());

it('copies what support asks for, and keeps the developer panel to its own builds', async () => {
  // Has to be set before the page renders, because the switch is disabled without a test video.
  env.remoteConfig.DEBUG_VIDEO = 'https://example.com/test.mp4';
  await openDebug();
  expect(screen.queryByText('Crash the app')).toBeNull();
  await userEvent.press(screen.getByRole('switch', { name: 'Enable test video' }));
  expect(env.USE_DEBUG_VIDEO).toBe(true);

  await userEvent.press(screen.getByText('Copy support info'));
  const copied = JSON.parse(jest.mocked(copyText).mock.calls[0][0]);
  expect(copied).toMatchObject({ useDebugVideo: true, Email: 'ada@halvora.example', Log: 'None' });
});

// Pairs a link's params with the expected marks. An opt-in name gets the prefix `test_`, an
// opt-out name is used as it stands, and an empty list means that the link changes nothing.
it.each([
  [{ optInTestGroup: 'abc' }, [['test_abc', 'true']]],
  [{ optInBetaTest: 'true' }, [['beta_test', 'true']]],
  [{ optOutTestGroup: 'abc' }, [['abc', 'false']]],
  // Anyone can send such a link.
  [{ optOutTestGroup: 'email' }, []],
  [{ optOutTestGroup: 'DEBUG_VIDEO' }, []],
  [{ optInTestGroup: 'a b' }, []],
  [{ optInTestGroup: 'a'.repeat(100) }, []],
])('a link with %j marks the user with %j', async (params, marks) => {
  const setAttribute = jest.spyOn(errorReporting, 'setAttribute').mockImplementation();
  const setUserProperty = jest.spyOn(analytics, 'setUserProperty').mockResolvedValue();
  await openDebug(params);
  // Error reporting and analytics must get the same marks.
  expect(setAttribute.mock.calls).toEqual(marks);
  expect(setUserProperty.mock.calls).toEqual(marks);
});

// 256 of 2048 is an eighth, hence 12.50%. Units are powers of 1024, so 64 * 2 ** 30 bytes are 64
// Go. Without the used amount only the total is given, and without either there is no text.
it.each([
  [256 * 2 ** 20, 2048 * 2 ** 20, 'Mo', '12.50% (256/2048 Mo)'],
  [undefined, 64 * 2 ** 30, 'Go', '64 Go'],
  [undefined, undefined, 'Go', undefined],
] as const)('%s of %s bytes read as %s are %s', (used, total, unit, text) => {
  expect(formatUsage(used, total, unit)).toBe(text);
});
