import { renderHook, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { device } from '~/platform/device';
import { useLogRecentInstall } from './useLogRecentInstall';
import { useLogUserId } from './useLogUserId';

type User = { uid: string; email: string | null } | null;

let mockReport: (user: User) => void = () => {};
jest.mock('~/platform/identity', () => ({
  identity: {
    onStateChange: (listener: typeof mockReport) => {
      mockReport = listener;
      return () => {};
    },
  },
}));

afterEach(() => jest.restoreAllMocks());

it('tells of each newly signed-in user once, and when nobody is left', () => {
  const setUserId = jest.spyOn(analytics, 'setUserId').mockResolvedValue();
  const setEmail = jest.spyOn(analytics, 'setEmail').mockResolvedValue();
  renderHook(useLogUserId);
  const reports: User[] = [
    { uid: 'a', email: 'a@example.com' },
    { uid: 'a', email: 'a@example.com' },
    { uid: 'b', email: null },
    null,
    null,
  ];
  for (const user of reports) mockReport(user);
  expect(setUserId.mock.calls).toEqual([['a'], ['b'], [null]]);
  expect(setEmail.mock.calls).toEqual([['a@example.com']]);
});

it.each([
  [9_900, 1],
  [10_000, 0],
  [undefined, 0],
])('a start %s ms after the installation logs %i recent installs', async (age, times) => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const logRecentInstall = jest.spyOn(analytics, 'logRecentInstall').mockResolvedValue();
  const installed = Promise.resolve(age === undefined ? undefined : now - age);
  const read = jest.spyOn(device, 'getFirstInstallTime').mockReturnValue(installed);
  renderHook(useLogRecentInstall);
  await waitFor(() => expect(read).toHaveBeenCalled());
  await installed;
  expect(logRecentInstall).toHaveBeenCalledTimes(times);
});
