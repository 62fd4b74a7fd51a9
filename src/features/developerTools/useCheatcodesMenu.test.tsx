import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { ActionSheetProvider } from '~/app/atoms/ActionSheet/ActionSheetProvider';
import { showAlert } from '~/platform/alert';
import { env } from '~/platform/env';
import { store } from '~/store';
import { useCheatcodesMenu } from './useCheatcodesMenu';

jest.mock('~/platform/alert', () => ({ showAlert: jest.fn() }));

const mockIdentity = { currentUser: null as { email: string } | null };
jest.mock('~/platform/identity', () => ({
  get identity() {
    return mockIdentity;
  },
}));

const flags = { ...env };

/** Gives what brings the app to the front at a moment, in ms from the start. */
function startApp(system: 'ios' | 'android') {
  jest.replaceProperty(Platform, 'OS', system);
  let listener: ((state: AppStateStatus) => void) | undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, added) => {
    listener = added;
    return { remove: () => {} };
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ActionSheetProvider>{children}</ActionSheetProvider>
    </Provider>
  );
  renderHook(useCheatcodesMenu, { wrapper });
  const start = Date.now();
  const waitUntil = (moment: number) => act(() => jest.advanceTimersByTime(start + moment - Date.now()));
  return {
    waitUntil,
    returnAt(...moments: number[]) {
      for (const moment of moments) {
        waitUntil(moment);
        if (system === 'ios') listener?.('inactive');
        listener?.('active');
      }
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(showAlert).mockClear();
  Object.assign(env, { FEATURE_FLAG_CHEAT_CODES: true, TEST_LAB_EMAIL_DOMAIN: 'lab.example' });
  mockIdentity.currentUser = null;
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  Object.assign(env, flags);
});

it('opens five seconds after the first of three returns', () => {
  const { returnAt, waitUntil } = startApp('ios');
  returnAt(0, 1000);
  waitUntil(6000);
  expect(showAlert).not.toHaveBeenCalled();

  returnAt(7000, 8000, 11_900);
  expect(showAlert).not.toHaveBeenCalled();
  waitUntil(12_000);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

it('does not count the focus that Android gives back when the menu closes', () => {
  const { returnAt, waitUntil } = startApp('android');
  returnAt(0, 1000, 2000);
  waitUntil(5000);
  expect(showAlert).toHaveBeenCalledTimes(1);

  returnAt(6000, 7000, 8000);
  waitUntil(13_000);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

it.each([
  ['the robots of the app stores', 'robot@lab.example', true],
  ['the users of ordinary builds', 'ada@halvora.example', false],
])('stays away from %s', (_, email, hasDeveloperTools) => {
  mockIdentity.currentUser = { email };
  env.FEATURE_FLAG_CHEAT_CODES = hasDeveloperTools;
  const { returnAt, waitUntil } = startApp('ios');
  returnAt(0, 1000, 2000);
  waitUntil(6000);
  expect(showAlert).not.toHaveBeenCalled();
});
