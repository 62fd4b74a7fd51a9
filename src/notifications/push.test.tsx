import { act, renderHook, waitFor } from '@testing-library/react-native';
import { resetUser } from '~/core/userActions';
import { createListeners } from '~/platform/createListeners';
import type { PushMessage, PushStatus } from '~/platform/pushMessages/types';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import { usePushNotificationsContext } from './PushNotificationsContext';
import { useDisplayForegroundNotifications } from './useDisplayForegroundNotifications';

/** A phone's push service, and what its user answers when the system asks. */
const mockPhone = {
  os: 'ios',
  status: 'notDetermined' as PushStatus,
  canAskAgain: true,
  answer: 'authorized' as PushStatus,
};
const mockTokens = createListeners<string>();
const mockMessages = createListeners<PushMessage>();
const mockAlert = jest.fn();
const mockOpen = jest.fn(async (_link: string) => {});
const mockOpenSettings = jest.fn(async () => {});

jest.mock('~/platform/os', () => ({
  get os() {
    return mockPhone?.os ?? 'ios';
  },
}));
jest.mock('~/platform/localNotifications', () => ({ localNotifications: {} }));
jest.mock('~/platform/alert', () => ({ showAlert: (request: object) => mockAlert(request) }));
jest.mock('~/platform/systemLinks', () => ({
  systemLinks: {
    open: (link: string) => mockOpen(link),
    openSettings: () => mockOpenSettings(),
  },
}));
jest.mock('~/platform/pushMessages', () => ({
  pushMessages: {
    available: true,
    getPermission: async () => ({ status: mockPhone.status, canAskAgain: mockPhone.canAskAgain }),
    async requestPermission(options?: { provisional: boolean }) {
      mockPhone.status = options?.provisional ? 'provisional' : mockPhone.answer;
      return mockPhone.status;
    },
    getToken: async () => 'first token',
    onTokenRefresh: (listener: (token: string) => void) => mockTokens.add(listener),
    onMessage: (listener: (message: PushMessage) => void) => mockMessages.add(listener),
  },
}));

async function start(phone: Partial<typeof mockPhone>) {
  Object.assign(mockPhone, { os: 'ios', status: 'notDetermined', canAskAgain: true, answer: 'authorized' }, phone);
  const setAppState = driveAppState();
  const { account, store, wrapper } = await createTestApp();
  const { result } = renderHook(usePushNotificationsContext, { wrapper });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  const getTokens = () => account.pushTokens.map(({ token }) => token);
  return { result, store, getTokens, setAppState };
}

beforeEach(() => jest.clearAllMocks());

it.each<[string, Partial<typeof mockPhone>, PushStatus, { alerts: boolean; popup: boolean }]>([
  ['an iPhone never asked, silently allowed', {}, 'provisional', { alerts: false, popup: true }],
  ['an iPhone that allows', { status: 'authorized' }, 'authorized', { alerts: true, popup: false }],
  ['an iPhone for a while', { status: 'ephemeral' }, 'ephemeral', { alerts: true, popup: false }],
  ['an iPhone that refuses', { status: 'denied' }, 'denied', { alerts: false, popup: false }],
  [
    'an Android phone never asked',
    { os: 'android', status: 'denied' },
    'notDetermined',
    { alerts: false, popup: true },
  ],
  [
    'an Android phone switched off in the settings',
    { os: 'android', status: 'denied', canAskAgain: false },
    'denied',
    { alerts: false, popup: false },
  ],
])('knows %s', async (_, phone, status, { alerts, popup }) => {
  const { result } = await start(phone);
  expect(result.current).toMatchObject({
    authStatus: status,
    areNotificationAlertsAllowed: alerts,
    canShowNativeNotificationPopup: popup,
  });
});

it('asks once on Android, then leads to the settings and sees what changed there', async () => {
  const { result, setAppState } = await start({ os: 'android', status: 'denied', answer: 'denied' });

  await act(() => result.current.requestUserPermission(true));
  expect(result.current.authStatus).toBe('denied');
  expect(mockOpenSettings).not.toHaveBeenCalled();

  expect(await act(() => result.current.requestUserPermission(false))).toBe('denied');
  mockOpenSettings.mockRejectedValueOnce(new Error('No settings'));
  expect(await act(() => result.current.requestUserPermission(true))).toBeUndefined();
  expect(mockAlert).toHaveBeenCalledWith({ title: 'Please open your phone settings to allow notifications' });

  mockPhone.status = 'authorized';
  setAppState('active');
  await waitFor(() => expect(result.current.areNotificationAlertsAllowed).toBe(true));
});

it('tells the server the tokens of a signed-in user who allows notifications', async () => {
  const { store, getTokens, setAppState } = await start({ status: 'denied' });
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(getTokens()).toEqual([]);

  mockPhone.status = 'authorized';
  setAppState('active');
  await waitFor(() => expect(getTokens()).toEqual(['first token']));
  mockTokens.emit('second token');
  await waitFor(() => expect(getTokens()).toEqual(['first token', 'second token']));

  act(() => void store.dispatch(resetUser()));
  mockTokens.emit('third token');
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(getTokens()).toHaveLength(2);
});

it.each<[string, PushMessage['data'], string[], string | undefined]>([
  ['nothing to follow', {}, ['OK'], undefined],
  [
    'a link',
    { deeplink: 'halvora://planner', externalUrlRedirection: 'https://a.example' },
    ['Skip', 'Go'],
    'halvora://planner',
  ],
  ['a link for a newer app', { deeplink: 'halvora://planner', deeplinkMinimumAppVersion: '99.0.0' }, ['OK'], undefined],
  ['a link for no known version', { deeplink: 'halvora://planner', deeplinkMinimumAppVersion: '' }, ['OK'], undefined],
  [
    'a link for a newer app and an address',
    { deeplink: 'halvora://planner', deeplinkMinimumAppVersion: '99.0.0', externalUrlRedirection: 'https://a.example' },
    ['Skip', 'Go'],
    'https://a.example',
  ],
  [
    'an address and a page of the web app',
    { externalUrlRedirection: 'https://a.example', webAppPathRedirection: 'account' },
    ['Skip', 'Go'],
    'https://a.example',
  ],
  ['a page of the web app', { webAppPathRedirection: 'account' }, ['Skip', 'Go'], expect.stringMatching(/\/account$/)],
])('shows a message in the foreground with %s', async (_, data, buttons, opened) => {
  jest.spyOn(console, 'warn').mockImplementation();
  renderHook(useDisplayForegroundNotifications, { wrapper: (await createTestApp()).wrapper });

  mockMessages.emit({ notification: { body: 'A new program is here' }, data });
  const [alert] = mockAlert.mock.calls[0];
  expect(alert).toMatchObject({ title: 'Message', message: 'A new program is here', cancelable: true });
  expect(alert.buttons.map(({ text }: { text: string }) => text)).toEqual(buttons);

  await alert.buttons.at(-1).onPress?.();
  expect(mockOpen.mock.calls).toEqual(opened ? [[opened]] : []);
});
