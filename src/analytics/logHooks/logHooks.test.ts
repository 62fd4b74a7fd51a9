/*
 * Tests two logging hooks against spies on `analytics`. For the user id, a fake identity module
 * hands its listener to the test, which then plays sign-ins and sign-outs while a real store says
 * whether the user is still authenticated. For the recent install, the clock and the installation
 * time are fixed to try both sides of the limit.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { resetUser, setUser } from '~/core/userActions';
import { userReducer } from '~/features/user/userSlice';
import { device } from '~/platform/device';
import { useLogRecentInstall } from './useLogRecentInstall';
import { useLogUserId } from './useLogUserId';

type User = { uid: string; email: string | null } | null;

/**
 * Jest lifts the mock below above the imports and lets its factory use outer variables only if
 * their names begin with `mock`.
 */
let mockReport: (user: User) => void = () => {};
jest.mock('~/platform/identity', () => ({
  identity: {
    onStateChange: (listener: typeof mockReport) => {
      mockReport = listener;
      // The hook returns this as its effect's cleanup, so it must be a function.
      return () => {};
    },
  },
}));

afterEach(() => jest.restoreAllMocks());

it('tells of each newly signed-in user once, and when nobody is left once their screens have gone', () => {
  const store = configureStore({ reducer: { user: userReducer } });
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store, children });
  const setUserId = jest.spyOn(analytics, 'setUserId').mockResolvedValue();
  const setEmail = jest.spyOn(analytics, 'setEmail').mockResolvedValue();
  renderHook(useLogUserId, { wrapper });
  // The store must count as signed in before the reports start, or the first null would be logged
  // at once.
  act(() => void store.dispatch(setUser({ id: 'a', firstName: null, gender: null, createdAt: '', locale: 'en' })));
  const reports: User[] = [
    { uid: 'a', email: 'a@example.com' },
    { uid: 'a', email: 'a@example.com' },
    { uid: 'b', email: null },
    null,
    null,
  ];
  // One `act` for each report lets the effects run in between; in a shared one, only the last user
  // would be seen.
  for (const user of reports) act(() => mockReport(user));
  // The second 'a' equals the last id, and both nulls are held back because the store is still
  // authenticated.
  expect(setUserId.mock.calls).toEqual([['a'], ['b']]);
  act(() => void store.dispatch(resetUser()));
  expect(setUserId.mock.calls.slice(2)).toEqual([[null]]);
  expect(setEmail.mock.calls).toEqual([['a@example.com']]);
});

it.each([
  [9_900, 1],
  [10_000, 0],
  [undefined, 0],
])('a start %s ms after the installation logs %i recent installs', async (age, times) => {
  // Read before the spy is set and then frozen, so that the age is exact when the hook computes
  // it: 9,900 ms truncates to 9 seconds and counts as recent, 10,000 ms gives 10 and does not.
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const logRecentInstall = jest.spyOn(analytics, 'logRecentInstall').mockResolvedValue();
  const installed = Promise.resolve(age === undefined ? undefined : now - age);
  const read = jest.spyOn(device, 'getFirstInstallTime').mockReturnValue(installed);
  renderHook(useLogRecentInstall);
  await waitFor(() => expect(read).toHaveBeenCalled());
  // The hook attached its callback to this same promise earlier, so it has run once this line
  // resumes. Without the wait, the cases that expect 0 could pass too soon.
  await installed;
  expect(logRecentInstall).toHaveBeenCalledTimes(times);
});
