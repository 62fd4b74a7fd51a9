import { screen, userEvent } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { getStoredLocale } from '~/core/translations/locale';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { openPage } from '~/test/openPage';
import type { User } from '../../../../../backend/database';
import type { Fault } from '../../../../../backend/faults';
import { MyAccountPage } from './MyAccountPage';

async function openMyAccount({ user, fault }: { user?: Partial<User>; fault?: Fault } = {}) {
  const app = await openPage({
    name: 'MyAccount',
    page: MyAccountPage,
    user: { locale: 'en', ...user },
    prepare({ backend, account }) {
      account.firstName = 'New name';
      if (fault) backend.faults.add(fault);
    },
  });
  await screen.findByText('Manage cookies');
  return app;
}

const press = async (text: string) => userEvent.press(await screen.findByText(text));

const flags = { ...env };

beforeEach(async () => {
  env.FEATURE_FLAG_I18N = true;
  await importAndActivateLocale('en', i18n);
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
});

afterEach(() => {
  Object.assign(env, flags);
  jest.restoreAllMocks();
});

it('brings the known user up to date', async () => {
  const { store } = await openMyAccount();
  expect(store.getState().user.user).toMatchObject({ firstName: 'New name', locale: 'en' });
});

it('offers what needs no account record when the server refuses it', async () => {
  const { store } = await openMyAccount({ fault: { operation: 'myAppAccount', code: 'REFUSED' } });

  expect(screen.getByText(/An unknown error happened/)).toBeOnTheScreen();
  expect(screen.queryByText('Change password')).toBeNull();
  expect(screen.getByText('Logout')).toBeVisible();
  expect(store.getState().user.user?.firstName).toBe('Ada');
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
  const { backend } = await openMyAccount();
  backend.faults.add({ operation: 'UpdateUserLocale', code: 'REFUSED' });
  await press('Language');
  await press('Français');

  await screen.findByText(/An unknown error happened/);
  expect(i18n.locale).toBe('en');
  expect(await getStoredLocale()).toBeUndefined();
});

// The back end has no mail service here, so it answers "EMAIL_NOT_SENT" to whoever signs in with a password.
it.each<[title: string, user: Partial<User>, mails: string[][], message: RegExp]>([
  ['goes out from the identity service', {}, [['ada@halvora.example']], /A reset password email has been sent/],
  ['has no address to go to', { email: '' }, [], /An unknown error occurred/],
  ['is not for users of a social network', { authProvider: 'google.com' }, [], /Please use your regular login method/],
])('a password mail %s', async (_, user, mails, message) => {
  const sendMail = jest.spyOn(identity, 'sendPasswordResetEmail');
  await openMyAccount({ user });
  await press('Change password');
  await press('Confirm');

  await screen.findByText(message);
  expect(sendMail.mock.calls).toEqual(mails);
  expect(screen.queryByText('Confirm') === null).toBe(mails.length > 0);
});

it('says once that the password mail can’t be asked for offline', async () => {
  const showError = jest.spyOn(toast, 'showError');
  const { backend } = await openMyAccount();
  backend.faults.add({ operation: 'triggerPasswordChange', isNetworkCut: true });
  await press('Change password');
  await press('Confirm');

  await screen.findByText(/A network error occurred/);
  expect(showError).toHaveBeenCalledTimes(1);
});
