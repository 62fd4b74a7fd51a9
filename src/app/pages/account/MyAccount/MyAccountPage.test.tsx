import { ApolloProvider } from '@apollo/client/react';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { env } from '~/core/env';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { getStoredLocale } from '~/core/translations/locale';
import { setUser } from '~/core/userActions';
import { userReducer } from '~/features/user/userSlice';
import type { IdentityUser } from '~/platform/identity/types';
import { createTestClient } from '~/test/createTestClient';
import { OneScreen } from '~/test/OneScreen';
import { renderInKit } from '~/test/renderInKit';
import { createBackend } from '../../../../../backend/createBackend';
import { signUp } from '../../../../../backend/testing/sendTo';
import { MyAccountPage } from './MyAccountPage';

const mockIdentity = {
  currentUser: null as IdentityUser | null,
  sendPasswordResetEmail: jest.fn(async () => {}),
};

jest.mock('~/platform/identity', () => ({
  get identity() {
    return mockIdentity;
  },
}));

async function openMyAccount({ email = 'ada@halvora.example' as string | null, isRefused = false } = {}) {
  mockIdentity.currentUser = { uid: 'ada', email, providerIds: ['password'] };
  const backend = createBackend();
  await signUp(backend, 'ada', 'en');
  const account = backend.database.users.get('ada');
  if (!account) throw new Error('No account');
  account.authProvider = 'password';
  if (isRefused) backend.faults.add({ operation: 'myAppAccount', code: 'REFUSED' });

  const store = configureStore({ reducer: combineReducers({ user: userReducer }) });
  store.dispatch(setUser({ id: 'ada', firstName: 'Old name', gender: null, createdAt: '2026-01-01', locale: 'en' }));
  renderInKit(
    <Provider store={store}>
      <ApolloProvider client={createTestClient(backend)}>
        <OneScreen name="MyAccount" page={MyAccountPage} />
      </ApolloProvider>
    </Provider>,
  );
  await screen.findByText('Manage cookies');
  return { backend, account, store };
}

const press = async (text: string) => userEvent.press(await screen.findByText(text));

const flags = { ...env };

beforeEach(async () => {
  env.FEATURE_FLAG_I18N = true;
  await importAndActivateLocale('en', i18n);
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  mockIdentity.sendPasswordResetEmail.mockClear();
});

afterEach(() => {
  Object.assign(env, flags);
  jest.restoreAllMocks();
});

it('brings the known user up to date', async () => {
  const { store } = await openMyAccount();
  expect(store.getState().user.user).toMatchObject({ firstName: 'Alex', createdAt: '2026-01-01', locale: 'en' });
});

it('offers what needs no account record when the server refuses it', async () => {
  const showError = jest.spyOn(toast, 'showError');
  const { store } = await openMyAccount({ isRefused: true });

  expect(showError).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Change my password')).toBeNull();
  expect(screen.getByText('Logout')).toBeVisible();
  expect(store.getState().user.user?.firstName).toBe('Old name');
});

it('changes the language on the screen, the device and the server', async () => {
  const { account } = await openMyAccount();
  await press('Language');
  await press('Français');

  await screen.findByText(/ \/ Language$/);
  expect(i18n.locale).toBe('fr');
  expect(await getStoredLocale()).toBe('fr');
  expect(account.locale).toBe('fr');
  expect(screen.queryByText('Français')).toBeNull();
});

it('keeps the language when the server refuses the new one', async () => {
  const showError = jest.spyOn(toast, 'showError');
  const { backend } = await openMyAccount();
  backend.faults.add({ operation: 'UpdateUserLocale', code: 'REFUSED' });
  await press('Language');
  await press('Français');

  await waitFor(() => expect(showError).toHaveBeenCalledTimes(1));
  expect(i18n.locale).toBe('en');
  expect(await getStoredLocale()).toBeUndefined();
});

const mailSent = 'A reset password email has been sent to your email address.';
const tryLater = 'An unknown error occurred, please try again later.';
const otherMethod = 'Please use your regular login method';

// The back end has no mail service here, so it answers "EMAIL_NOT_SENT" to whoever signs in with a password.
it.each([
  ['goes out from the identity service', 'ada@halvora.example', 'password', mailSent],
  ['has no address to go to', null, 'password', tryLater],
  ['is not for users of a social network', 'ada@halvora.example', 'google.com', otherMethod],
] as const)('a password mail %s', async (_, email, authProvider, message) => {
  const showSuccess = jest.spyOn(toast, 'showSuccess');
  const showError = jest.spyOn(toast, 'showError');
  const { account } = await openMyAccount({ email });
  account.authProvider = authProvider;
  await press('Change my password');
  await press('Confirm');

  const isSent = message === mailSent;
  await waitFor(() =>
    expect((isSent ? showSuccess : showError).mock.calls).toEqual([expect.arrayContaining([message])]),
  );
  expect(mockIdentity.sendPasswordResetEmail.mock.calls).toEqual(isSent ? [[email]] : []);
  expect(screen.queryByText('Confirm') === null).toBe(isSent);
});
