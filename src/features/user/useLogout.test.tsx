/*
 * Runs the real `useLogout` against a real store and Apollo client, with the identity service, the
 * alert and the network replaced. `start` fills each place where a user leaves traces and returns
 * `steps`, a log that the fakes write to as they are called. Since each entry also tells whether
 * requests were blocked at that moment, comparing the log checks both the order of the steps and
 * the moment of the block. Tests change the fakes after `start`, because `start` sets up the
 * sign-out itself.
 */
import { ApolloProvider } from '@apollo/client/react';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { DisableNetworkFetches } from '~/core/client/disableNetworkFetches';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { setUser } from '~/core/userActions';
import {
  addVideoDownload,
  updateVideoDownloadProgress,
  videoDownloadReducer,
} from '~/features/video/downloads/videoDownloadSlice';
import { setPendingLink } from '~/navigation/links/pendingLink';
import { SessionQueryParameters } from '~/navigation/links/SessionQueryParameters';
import type { AlertRequest } from '~/platform/alert/types';
import { localNotifications } from '~/platform/localNotifications';
import { storage } from '~/platform/storage';
import { createTestClient } from '~/test/createTestClient';
import { createVideo } from '~/test/createVideo';
import { downloadedFiles } from '~/test/downloads';
import { GET_MY_INFO_FOR_APP_NAVIGATION_REDIRECTION } from './documents';
import { useLogout } from './useLogout';
import { userReducer } from './userSlice';

const ada = { uid: 'ada', email: null, providerIds: [] };
const me = { id: 'ada', firstName: 'Ada', gender: null, createdAt: '2026-01-01T00:00:00Z', locale: 'en' } as const;

/**
 * Jest lifts `jest.mock` above the imports, and its factories may only use outer variables whose
 * names begin with `mock`.
 */
const mockIdentity = { currentUser: ada as typeof ada | null, signOut: jest.fn() };
const mockAlert = jest.fn<void, [AlertRequest]>();

jest.mock('~/platform/identity', () => ({
  // A getter, so that `mockIdentity` is read at use. When the factory runs during the imports, the
  // constant isn't initialised yet.
  get identity() {
    return mockIdentity;
  },
}));
// Wrapped in a function for the same reason: `mockAlert` is looked up at the call.
jest.mock('~/platform/alert', () => ({ showAlert: (request: AlertRequest) => mockAlert(request) }));

beforeEach(() => {
  jest.spyOn(toast, 'showError').mockImplementation();
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // A sign-out in the test before has set it to null.
  mockIdentity.currentUser = ada;
});

afterEach(() => {
  jest.useRealTimers();
  // The flag belongs to the module and outlives a test, and the timer that would lower it may not
  // have run.
  DisableNetworkFetches.whenLoggingOut = false;
});

/** A signed-in user's app on a server that is out of reach. Each step of a logout is noted, with the transport's state. */
async function start({ isSilent = false } = {}) {
  const steps: string[] = [];
  // Reads the flag at the moment of the step, so "sign out (blocked)" means that the block was
  // already up.
  const note = (step: string) => steps.push(DisableNetworkFetches.whenLoggingOut ? `${step} (blocked)` : step);

  const client = createTestClient({
    async fetch() {
      note('tell the server');
      // Never settles, so only the time limit of the logout itself can end the wait.
      if (isSilent) await new Promise(() => {});
      // What `fetch` throws when there is no connection.
      throw new TypeError('Network request failed');
    },
  });
  const known = { __typename: 'User', ...me, profilePicture: null, hasAnsweredRecommendationForm: true };
  // Gives the cache something to lose, or finding it empty at the end would prove nothing.
  client.writeQuery({ query: GET_MY_INFO_FOR_APP_NAVIGATION_REDIRECTION, data: { me: known } });
  client.onClearStore(async () => void note('clear the cache'));
  mockIdentity.signOut.mockImplementation(async () => {
    note('sign out');
    mockIdentity.currentUser = null;
  });

  const store = configureStore({
    reducer: combineReducers({ user: userReducer, videoDownload: videoDownloadReducer }),
  });
  store.dispatch(setUser(me));
  // One finished download: its entry in the store at 100 percent, and its file among the
  // downloaded ones.
  store.dispatch(addVideoDownload(createVideo('squat'), undefined, ''));
  store.dispatch(updateVideoDownloadProgress('squat', 100));
  downloadedFiles.add('squat.mp4');
  // Notes each change of the store that leaves no user. Subscribed after `setUser`, and changes to
  // downloads while the user is still there add nothing.
  store.subscribe(() => store.getState().user.user || note('forget the user'));
  // Two keys with different fates: the first is cleared by a logout, the second stays.
  await storage.setItem('myProfileLastRefreshDate', 'today');
  await storage.setItem('lastLoginDate', 'today');
  setPendingLink('halvora://planner?focusOn=today');
  // A reminder that is still to come, so that an attempt to cancel it would show in the spy.
  const reminder = { id: 'planner_2030-01-01', date: new Date(2030, 0, 1), data: {} };
  jest.spyOn(localNotifications, 'getScheduled').mockResolvedValue([reminder]);
  const cancelNotifications = jest.spyOn(localNotifications, 'cancel').mockResolvedValue();

  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ApolloProvider client={client}>{children}</ApolloProvider>
    </Provider>
  );
  const { result } = renderHook(useLogout, { wrapper });
  // `act` lets React apply the hook's state changes before the result is looked at.
  const logout = (confirm?: boolean) => act(() => result.current.logout(confirm));
  return { steps, store, client, logout, result, cancelNotifications };
}

/**
 * Plays the user: "dismiss" closes the alert, and any other text presses the button that bears it.
 */
const answer = (text: string) =>
  mockAlert.mockImplementation(({ buttons, onDismiss }) =>
    text === 'dismiss' ? onDismiss?.() : buttons?.find(button => button.text === text)?.onPress?.(),
  );

it('leaves nothing of the user but their reminders, in an order that lets no request out for nobody', async () => {
  const { steps, store, client, logout, result, cancelNotifications } = await start();

  expect(await logout()).toEqual({ hasLoggedOut: true });

  // The request goes out twice because the first try fails, and both tries come before the block.
  // Everything after it is marked as blocked.
  expect(steps).toEqual([
    'tell the server',
    'tell the server',
    'sign out (blocked)',
    'clear the cache (blocked)',
    'forget the user (blocked)',
  ]);
  expect(toast.showError).not.toHaveBeenCalled();
  expect(result.current.isLoggingOut).toBe(false);
  expect(client.cache.extract()).toEqual({});
  expect(store.getState().user).toEqual({});
  expect(store.getState().videoDownload.downloadInfoByVideoId).toEqual({});
  expect([...downloadedFiles]).toEqual([]);
  expect(await storage.getAllKeys()).toEqual(['lastLoginDate']);
  expect(SessionQueryParameters.get()).toEqual({});
  expect(cancelNotifications).not.toHaveBeenCalled();
});

it('blocks requests until the signed-in screens have gone', async () => {
  const { logout } = await start();
  // Real microtasks and immediates let promises go on, and `advanceTimers` moves the faked clock
  // along with real time, so that waits within the logout can end.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'], advanceTimers: true });
  await logout();
  expect(DisableNetworkFetches.whenLoggingOut).toBe(true);
  jest.advanceTimersByTime(1000);
  expect(DisableNetworkFetches.whenLoggingOut).toBe(false);
});

it('does not wait long for a silent server', async () => {
  const { steps, logout } = await start({ isSilent: true });
  // Installed after `start`, whose own setup runs on real timers. Here the clock stands still
  // until it is moved by hand.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  // Not awaited yet: it can't end before the clock has moved.
  const end = logout();
  // Just past the 3000 ms that the logout grants the server.
  await act(() => jest.advanceTimersByTimeAsync(3100));

  expect(steps).toContain('sign out (blocked)');
  expect(await end).toEqual({ hasLoggedOut: true });
});

// An empty log means that not even the server was told.
it.each(['Cancel', 'dismiss'])('changes nothing on "%s"', async reply => {
  const { steps, logout } = await start();
  answer(reply);
  expect(await logout(true)).toEqual({ hasLoggedOut: false });
  expect(steps).toEqual([]);
});

// With no identity, both the request and the sign-out are skipped, but the device is still
// cleared.
it('sends nothing for an identity that has gone already', async () => {
  const { steps, logout } = await start();
  mockIdentity.currentUser = null;
  answer('Logout');
  expect(await logout(true)).toEqual({ hasLoggedOut: true });
  expect(steps).toEqual(['clear the cache (blocked)', 'forget the user (blocked)']);
});

it('stops at a failed sign-out, says so and lets requests flow', async () => {
  const { store, logout } = await start();
  // Replaces the sign-out that `start` has set up, so this has to come after it.
  mockIdentity.signOut.mockRejectedValue(new Error('no'));
  expect(await logout()).toEqual({ hasLoggedOut: false });
  expect(store.getState().user.user).toEqual(me);
  // Lowered at once, without the delay that follows a successful logout.
  expect(DisableNetworkFetches.whenLoggingOut).toBe(false);
  expect(toast.showError).toHaveBeenCalledTimes(1);
  expect(errorReporting.recordError).toHaveBeenLastCalledWith(expect.any(Error), { context: 'Logging out' });
});
