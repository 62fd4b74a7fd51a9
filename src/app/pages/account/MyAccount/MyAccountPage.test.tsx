/*
 * Opens the account page against a test back end and checks what the user reads, what the store
 * and the device keep, and what the server's record says afterwards. `openMyAccount` prepares the
 * record and may add a fault; later tests add theirs to `backend.faults` once the page is there.
 * Several cases compare both sides, since a message alone wouldn't show whether the server had
 * acted. Spies and the changed `env` are shared by the whole file, so the hooks put them back
 * after each test.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { getStoredLocale } from '~/core/translations/locale';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { localNotifications } from '~/platform/localNotifications';
import { socialSignIn } from '~/platform/socialSignIn';
import { setIdentityUser } from '~/test/identity';
import { openPage } from '~/test/openPage';
import type { User } from '../../../../../backend/database';
import type { Fault } from '../../../../../backend/faults';
import { MyAccountPage } from './MyAccountPage';

/**
 * The record gets another first name than the user in the store, who stays 'Ada' until the page's
 * query is answered. So a test can tell from the name whether the answer has reached the store.
 * `fault` goes in before the page opens and can hit its first query too.
 */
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
  // This row doesn't depend on the account record, so the wait also ends when the query hangs or
  // fails. A test that needs the record must wait for it itself.
  await screen.findByText('Manage cookies');
  return app;
}

const press = async (text: string) => userEvent.press(await screen.findByText(text));

/**
 * A copy from before the first test: `beforeEach` writes to the shared `env` object, and
 * `afterEach` needs the old values to write back.
 */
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
  await waitFor(() => expect(store.getState().user.user).toMatchObject({ firstName: 'New name', locale: 'en' }));
});

it('offers what needs no account record while the server hangs, and when it refuses', async () => {
  // The 300 ms leave time to look at the page while the query is pending. The first two checks run
  // in that gap, the others after the error has appeared.
  const { store } = await openMyAccount({
    fault: { operation: 'myAppAccount', code: 'REFUSED', delayInMilliseconds: 300 },
  });
  expect(screen.queryByText(/An unknown error happened/)).toBeNull();
  expect(screen.getByText('Logout')).toBeVisible();

  await screen.findByText(/An unknown error happened/);
  expect(screen.queryByText('Change password')).toBeNull();
  expect(screen.getByText('Logout')).toBeVisible();
  expect(store.getState().user.user?.firstName).toBe('Ada');
});

it('changes the language on the screen, the device and the server', async () => {
  const { account } = await openMyAccount();
  await press('Language');
  await press('Français');

  // The suffix appears only when the active language isn't English, so it proves that the page has
  // rendered again in French.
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
  // The dialog closes only after a mail went out. With one expected call `Confirm` must be gone
  // (true); with none it must still be there (false).
  expect(screen.queryByText('Confirm') === null).toBe(mails.length > 0);
});

it('says once that the password mail can’t be asked for offline', async () => {
  const showError = jest.spyOn(toast, 'showError');
  const { backend } = await openMyAccount();
  backend.faults.add({ operation: 'triggerPasswordChange', isNetworkCut: true, isLasting: true });
  await press('Change password');
  await press('Confirm');

  await screen.findByText(/A network error occurred/);
  expect(showError).toHaveBeenCalledTimes(1);
});

describe('deleting the account', () => {
  type App = Awaited<ReturnType<typeof openMyAccount>>;
  const isSignedIn = ({ store }: App) => !!store.getState().user.user;

  /** Answers the question that comes first. */
  async function askForDeletion(answer = 'Delete my account') {
    await press('Delete my account');
    await screen.findByText(/^Make sure to cancel your in app subscription/);
    expect(screen.getByTestId('fullscreen-loader')).toBeOnTheScreen();
    // The page's own row carries the same words as the button, and `getAllByText` follows the
    // order of the tree, so the last match is the one in the question.
    await userEvent.press(screen.getAllByText(answer).slice(-1)[0]);
  }

  it.each(['goes well', 'fails'])('ends signed out when it was accepted and the sign-out %s', async way => {
    const app = await openMyAccount();
    const reminder = { id: 'planner_2030-01-01', date: new Date(2030, 0, 1), data: {} };
    jest.spyOn(localNotifications, 'getScheduled').mockResolvedValue([reminder]);
    const cancelNotifications = jest.spyOn(localNotifications, 'cancel').mockResolvedValue();
    // Rejects once; a later `signOut` reaches the real one again. The user must end signed out in
    // both cases.
    if (way === 'fails') jest.spyOn(identity, 'signOut').mockRejectedValueOnce(new Error('No room on the device'));
    await askForDeletion();
    await screen.findByText(/^Your account will be deleted in ~30 days/, undefined, { timeout: 5000 });

    expect(app.account.deletionRequestedAt).not.toBeNull();
    expect([isSignedIn(app), identity.currentUser]).toEqual([false, null]);
    expect(app.client.cache.extract()).toEqual({});
    expect(cancelNotifications.mock.calls.map(([ids]) => ids)).toEqual([[reminder.id]]);
  });

  it('warns who stays signed in that the request may have arrived without an answer', async () => {
    const app = await openMyAccount();
    // The server carries the request out but the app hears nothing back, hence the pair below:
    // still signed in, yet the deletion is recorded.
    app.backend.faults.add({ operation: 'requestMyDeletion', isAnswerLost: true, isLasting: true });
    await askForDeletion();

    await screen.findByText(/To keep it, log out and sign in again/);
    expect([isSignedIn(app), app.account.deletionRequestedAt !== null]).toEqual([true, true]);
  });

  it('says nothing more when a first request has signed the user out meanwhile', async () => {
    const app = await openMyAccount();
    app.backend.faults.add({ operation: 'requestMyDeletion', delayInMilliseconds: 300 });
    await askForDeletion();
    // Falls within the 300 ms in which the request is still open, as if another one had ended the
    // session.
    act(() => setIdentityUser(null));

    await waitFor(() => expect(screen.queryByTestId('fullscreen-loader')).not.toBeOnTheScreen());
    expect(screen.queryByText(/^An error occurred/)).toBeNull();
  });

  // The last column counts error toasts. The three known codes show their text in another way, so
  // 0; an unknown code falls back to the general toast, so 1.
  it.each([
    ['ACTIVE_SUBSCRIPTION_WITH_INVOICING', /^You seem to have an active subscription/, 0],
    ['ACTIVE_SUBSCRIPTION_WITH_IN_APP', /^You seem to have an active in app subscription/, 0],
    ['PAYMENTS_WITHOUT_INVOICE', /^You seem to have payments still processing/, 0],
    ['ANOTHER', /^An error occurred, contact QRN support team with an email to/, 1],
  ])('leaves the user signed in after the refusal %s', async (code, text, toastCount) => {
    const showError = jest.spyOn(toast, 'showError');
    const app = await openMyAccount();
    app.backend.faults.add({ operation: 'requestMyDeletion', code });
    await askForDeletion();

    await screen.findByText(text);
    expect(showError).toHaveBeenCalledTimes(toastCount);
    expect([isSignedIn(app), app.account.deletionRequestedAt]).toEqual([true, null]);
    expect(screen.queryByTestId('fullscreen-loader')).toBeNull();
  });

  it('takes an answer without success for a refusal', async () => {
    const app = await openMyAccount();
    // Taken before the spy replaces it. Calling `app.backend.fetch` inside the mock would call the
    // mock again without end.
    const { fetch } = app.backend;
    jest.spyOn(app.backend, 'fetch').mockImplementation(async (...request: Parameters<typeof fetch>) => {
      const answer = await (await fetch(...request)).text();
      return new Response(answer.replace('"success":true', '"success":false'));
    });
    await askForDeletion();

    await screen.findByText(/^An error occurred, contact QRN support team/);
    expect(isSignedIn(app)).toBe(true);
  });

  it('changes nothing when the user thinks better of it', async () => {
    const app = await openMyAccount();
    await askForDeletion('Cancel');
    await waitFor(() => expect(screen.queryByTestId('fullscreen-loader')).not.toBeOnTheScreen());
    expect([isSignedIn(app), app.account.deletionRequestedAt]).toEqual([true, null]);
  });

  // A string is the code that Apple's dialog gives, an `Error` is how it fails. `revoked` lists
  // the codes expected at `revokeAppleToken`, and an undefined `text` means that there is no
  // message to wait for, just the end of the loader.
  it.each([
    ['ends Apple’s consent first', 'code', ['code'], /^Your account will be deleted in ~30 days/],
    ['stops when the user leaves Apple’s dialog', new Error('CANCELED'), [], undefined],
    ['fails with Apple’s dialog', new Error('No dialog'), [], /^An error occurred, contact QRN support team/],
  ])('%s', async (_, answer, revoked, text) => {
    const ask = jest.spyOn(socialSignIn, 'getAppleAuthorizationCode');
    if (typeof answer === 'string') ask.mockResolvedValue(answer);
    else ask.mockRejectedValue(answer);
    const revoke = jest.spyOn(identity, 'revokeAppleToken');
    const app = await openMyAccount({ user: { authProvider: 'apple.com' } });
    await askForDeletion();

    if (text) await screen.findByText(text, undefined, { timeout: 5000 });
    else await waitFor(() => expect(screen.queryByTestId('fullscreen-loader')).not.toBeOnTheScreen());
    // `flat` turns one call with 'code' into ['code'] and no call into []. The deletion is
    // requested only in the first case, so a failed dialog stops everything after it.
    expect(revoke.mock.calls.flat()).toEqual(revoked);
    expect(app.account.deletionRequestedAt !== null).toBe(revoked.length > 0);
  });
});
