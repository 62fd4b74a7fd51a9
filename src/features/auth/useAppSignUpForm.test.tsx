/*
 * Runs the sign-up form in a test app, from the typed fields to the signed-in user in the store.
 * The start helper builds a signed-out app, renders the hook in it and hands back functions to
 * fill and submit the form; the tests then look at errors, calls, store, cache and storage. What
 * is typed lives in a module-level object, so it has to be emptied after each test or it would
 * fill the next form.
 */
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { getAndStoreAdjustAttribution } from '~/analytics/attribution/campaignAttributionStore';
import { errorReporting } from '~/core/errors/errorReporting';
import { isFollowingPostSignUpOnboardingSelector, userSelector } from '~/features/user/userSlice';
import { RedirectAfterAuthenticationProvider } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import { storage } from '~/platform/storage';
import { createTestApp } from '~/test/createTestApp';
import { identity } from '~/test/identity';
import { CREATEDAT_QUERY } from './documents';
import { resetSignupFormValues, signupFormValues } from './signupFormValues';
import { useAppSignUpForm } from './useAppSignUpForm';

// Gives no attribution until a test sets one, so the other sign-ups carry no campaign.
jest.mock('~/analytics/attribution/campaignAttributionStore', () => ({ getAndStoreAdjustAttribution: jest.fn() }));

beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => {
  resetSignupFormValues();
  jest.restoreAllMocks();
});

/** The form of "ada", who has no account unless told otherwise. */
async function start({ hasAccount = false } = {}) {
  const { wrapper: App, ...app } = await createTestApp({ isSignedOut: true });
  // Without this the back end already has Ada's account, and a sign-up would end as a sign-in.
  if (!hasAccount) app.backend.database.users.clear();
  const signUp = jest.spyOn(identity, 'signUpWithPassword');
  // Returns the onboarding flag as the store has it at the moment of the redirect. A look at the
  // store after the submission couldn't tell which came first.
  const redirect = jest.fn(() => isFollowingPostSignUpOnboardingSelector(app.store.getState()));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <App>
      <RedirectAfterAuthenticationProvider redirect={redirect}>{children}</RedirectAfterAuthenticationProvider>
    </App>
  );
  const { result: form } = renderHook(
    () => useAppSignUpForm({ steps: ['gender', 'firstName', 'email', 'password', 'newsletter'] }),
    { wrapper },
  );
  // The four setters run before the next render. None undoes another, because the form merges each
  // change into its latest state.
  const fill = () =>
    act(() => {
      form.current.setGender('FEMALE');
      form.current.setFirstName('Alex');
      form.current.setEmail('ada@mail.example');
      form.current.setPassword('correct horse');
    });
  // Looks up form.current when it is called: the submit function of an earlier render would still
  // hold the empty fields.
  const submit = () => act(() => form.current.submitEmailPasswordForm());
  return { ...app, signUp, redirect, form, fill, submit, getUser: () => userSelector(app.store.getState()) };
}

it('names everything that is missing at once, and sends nothing', async () => {
  const { form, signUp, submit } = await start();
  await submit();

  expect(form.current.errors).toEqual({
    GENDER: 'No gender',
    FIRST_NAME: 'Empty first name',
    EMAIL: 'Empty email',
    PASSWORD: 'Empty password',
  });
  expect(signUp).not.toHaveBeenCalled();
});

it('says so when the server is down and the address cannot be checked', async () => {
  const { backend, signUp, fill, submit } = await start();
  // The address check then yields no data, and the form stops before the identity service is asked
  // for anything.
  backend.faults.add({ operation: 'validateEmail', httpStatus: 500, isLasting: true });
  fill();
  await submit();

  expect(screen.getByText(/^A network error/)).toBeOnTheScreen();
  expect(signUp).not.toHaveBeenCalled();
});

it('makes one account for a double press, signs its user in and forgets what was typed', async () => {
  const { signUp, redirect, form, fill, getUser } = await start();
  fill();
  expect(signupFormValues).toMatchObject({ password: 'correct horse' });
  // Both calls come from the same render, so a disabled button couldn't stop the second. What
  // drops it is the flag that useAuthAttempt sets before it first waits.
  await act(() => Promise.all([form.current.submitEmailPasswordForm(), form.current.submitEmailPasswordForm()]));

  expect(signUp).toHaveBeenCalledTimes(1);
  expect(getUser()).toMatchObject({ id: 'ada', firstName: 'Alex', gender: 'FEMALE' });
  // The first screen depends on the onboarding, so that had to be known by then.
  expect(redirect).toHaveReturnedWith(true);
  expect(signupFormValues).toEqual({});
  expect(await storage.getItem('shouldLogFirstSeenMySpace')).toBe('true');
  // The login date is written without anybody waiting for it, so it may arrive after the
  // submission has ended.
  await waitFor(async () => expect(await storage.getItem('lastLoginDate')).not.toBeNull());
});

it('forgets the user whom the last run has left', async () => {
  const { client, fill, submit } = await start();
  // Plays the user whom an earlier run left in the cache.
  const zelda = { __typename: 'User', id: 'zelda', createdAt: '2026-01-01T00:00:00Z' } as const;
  client.writeQuery({ query: CREATEDAT_QUERY, data: { me: zelda } });
  fill();
  await submit();

  expect(client.readQuery({ query: CREATEDAT_QUERY })).toMatchObject({ me: { id: 'ada' } });
  // Pointing "me" at Ada isn't enough: Zelda's own entry has to leave the cache too.
  expect(client.cache.extract()).not.toHaveProperty(['User:zelda']);
});

it('signs in who had an account already', async () => {
  const { signUp, fill, submit, getUser } = await start({ hasAccount: true });
  // Sends the form on to signInWithPassword. The back end knows the user, so the name is the
  // account's "Ada" and not the "Alex" that was typed.
  signUp.mockRejectedValueOnce({ code: 'auth/email-already-in-use' });
  fill();
  await submit();

  expect(getUser()).toMatchObject({ id: 'ada', firstName: 'Ada' });
});

it.each([
  ['discards the identity made for it', true],
  ['keeps an identity that was there before, which may have an account', false],
])('refuses an invalid invitation once, and %s', async (_, isNewUser) => {
  const invitation = { source: 'referral', campaign: null, content: 'UNKNOWN', term: null };
  jest.mocked(getAndStoreAdjustAttribution).mockResolvedValue(invitation);
  const discard = jest.spyOn(identity, 'deleteCurrentUser');
  const { signUp, form, fill, submit, getUser } = await start();
  // Lasts for both submissions, so each signs in to an identity that it didn't make, and that one
  // must not be deleted.
  if (!isNewUser) signUp.mockRejectedValue({ code: 'auth/email-already-in-use' });
  fill();
  await submit();
  expect(form.current.errors).toEqual({ GLOBAL: expect.stringContaining('referral link') });
  expect(discard).toHaveBeenCalledTimes(isNewUser ? 1 : 0);

  // The message asks the user to send the form again, and the same fields have to get through this
  // time.
  await submit();
  expect(getUser()).toMatchObject({ id: 'ada' });
});
