import { act, renderHook } from '@testing-library/react-native';
import { showAlert } from '~/platform/alert';
import { storage } from '~/platform/storage';
import { restartApp } from '~/platform/updates/restartApp';
import { useDebugLinking } from './useDebugLinking';

jest.mock('~/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('~/platform/identity', () => ({ identity: { currentUser: { email: 'ada@halvora.example' } } }));
jest.mock('~/platform/updates/restartApp', () => ({ restartApp: jest.fn() }));
jest.mock('~/platform/appVersion', () => ({ appVersion: { version: '3.1' } }));
jest.mock('~/platform/updates', () => ({
  getRunningUpdate: async () => ({ label: 'v7', isFirstRun: true }),
  hasUpdateFailed: false,
  isUpdatePending: () => true,
}));

const mockListeners = new Set<(link: string) => void>();
jest.mock('~/platform/systemLinks', () => ({
  systemLinks: {
    onLink: (listener: (link: string) => void) => {
      mockListeners.add(listener);
      return () => mockListeners.delete(listener);
    },
  },
}));

const open = (link: string) =>
  act(async () => {
    for (const listener of mockListeners) listener(link);
  });

it('tells what a stuck start waits for, until the app is ready', async () => {
  const ready = { apolloClient: true, finishedMigrating: true, isRemoteConfigInitialized: true, isConsenting: false };
  const initialProps = { ...ready, apolloClient: false, isConsenting: true };
  const { rerender } = renderHook(useDebugLinking, { initialProps });

  await open('halvora://planner');
  expect(showAlert).not.toHaveBeenCalled();

  await open('halvora://debug');
  const alert = jest.mocked(showAlert).mock.calls[0][0];
  const lines = alert.message?.split('\n') ?? [];
  expect(lines.slice(0, 3)).toEqual(['Version: 3.1-v7', 'First run | Pending', 'Email: ada@halvora.example']);
  expect(lines.slice(-2)).toEqual(['Without AC', 'Pending GDPR']);

  await storage.setItem('broken', 'value');
  await alert.buttons?.find(({ text }) => text === 'Clear storage')?.onPress?.();
  expect(await storage.getAllKeys()).toEqual([]);
  expect(restartApp).toHaveBeenCalledTimes(1);

  rerender(ready);
  await open('halvora://debug');
  expect(showAlert).toHaveBeenCalledTimes(1);
});
