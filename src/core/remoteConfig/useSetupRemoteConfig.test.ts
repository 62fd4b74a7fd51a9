/*
 * Drives the setup hook with fake timers, a fake user and a spied configuration service. The tests
 * cover who has to wait for the first fetch, what happens when it fails, and the fetch at each
 * return to the foreground.
 */
import { act, renderHook } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { driveAppState } from '~/test/driveAppState';
import { useSetupRemoteConfig } from './useSetupRemoteConfig';

/**
 * Jest lifts the mock below above the imports and lets its factory use outer variables only if
 * their names begin with "mock". The getter reads the user at each access, so a test can set it
 * later.
 */
let mockUser: object | null;
jest.mock('~/platform/identity', () => ({
  identity: {
    whenReady: async () => {},
    get currentUser() {
      return mockUser;
    },
  },
}));

const fetch = jest.spyOn(remoteConfiguration, 'fetch');
const fetchAndActivate = jest.spyOn(remoteConfiguration, 'fetchAndActivate');
const getLastFetchStatus = jest.spyOn(remoteConfiguration, 'getLastFetchStatus');
const recordError = jest.spyOn(errorReporting, 'recordError').mockImplementation();
const logFetched = jest.spyOn(analytics, 'logRemoteConfigFetched').mockResolvedValue();

let changeAppState: ReturnType<typeof driveAppState>;

beforeEach(() => {
  jest.useFakeTimers();
  // Clearing drops the recorded calls but not the return values that a test has given.
  jest.clearAllMocks();
  changeAppState = driveAppState();
});
afterEach(() => jest.useRealTimers());

/**
 * The async variant also lets promises settle, so pass(0) is enough to run the setup up to its
 * next real wait.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const start = (isConsenting = false) => renderHook(useSetupRemoteConfig, { initialProps: { isConsenting } });

// Columns: title, signed-in user, status of the last fetch, and whether the start is held back
// until values come.
it.each([
  ['makes a newcomer wait for the first values', null, 'no_fetch_yet', true],
  ['lets a signed-in user in at once', {}, 'no_fetch_yet', false],
  ['lets in at once who has values of an earlier start', null, 'success', false],
] as const)('%s', async (_, user, status, isHeld) => {
  mockUser = user;
  getLastFetchStatus.mockReturnValue(status);
  // This fetch never answers, so only the time limit can end the wait.
  fetch.mockReturnValue(new Promise(() => {}));

  const { result } = start();
  // One millisecond short of the limit of 12,000: the newcomer has no config yet, the others got
  // theirs before the fetch.
  await pass(11_999);
  expect(result.current).toEqual({ config: isHeld ? undefined : expect.any(Object), isLoading: true });

  await pass(1);
  // The limit ends the newcomer's loading. The others have no limit, so their loading goes on with
  // the fetch.
  expect(result.current).toEqual({ config: expect.any(Object), isLoading: !isHeld });
  expect(recordError.mock.calls).toEqual(
    isHeld ? [[new Error('FIRST_FETCH_TIMEOUT'), { context: 'Setup remote config' }]] : [],
  );
});

it('starts with the known values when the service is away', async () => {
  mockUser = null;
  getLastFetchStatus.mockReturnValue('no_fetch_yet');
  fetch.mockRejectedValue(new Error('down'));

  const { result } = start();
  await pass(0);

  expect(result.current).toMatchObject({ config: { FEATURE_FLAG_RECO_FORM_INTRO: false }, isLoading: false });
  expect(recordError).toHaveBeenCalledWith(new Error('down'), { context: 'Fetching remote config' });
  // The event is sent even though the fetch failed, and empty texts are reported as __unset__.
  expect(logFetched).toHaveBeenCalledWith({
    rc_0: '__unset__',
    rc_1: '__unset__',
    rc_4: 'false',
    rc_5: 'false',
    rc_6: 'false',
  });
});

it('looks for new values whenever the app comes back, once consent is settled', async () => {
  fetch.mockResolvedValue();
  fetchAndActivate.mockResolvedValue(false);
  const comeBack = async () => {
    changeAppState('background');
    changeAppState('active');
    await pass(0);
  };

  const { rerender } = start(true);
  // Without settled consent the hook has not subscribed to the app state, so nothing is fetched.
  await comeBack();
  expect(fetchAndActivate).not.toHaveBeenCalled();

  rerender({ isConsenting: false });
  await pass(0);
  // Drops the event that the setup itself has logged.
  logFetched.mockClear();
  await comeBack();
  expect(fetchAndActivate).toHaveBeenCalledTimes(1);
  expect(logFetched).not.toHaveBeenCalled();

  fetchAndActivate.mockResolvedValue(true);
  await comeBack();
  expect(logFetched).toHaveBeenCalledTimes(1);
});
