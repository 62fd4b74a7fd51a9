/*
 * Tests the password sign-in page against a test backend, with the identity service's sign-in
 * replaced by a mock that makes up a user from the address. Two tests sign in through the form and
 * read the result from the store: one for overlapping sign-ins, one for what a sign-up left
 * behind. The table at the end covers the replies to a forgotten password when the server refuses
 * the request.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { signupFormValues } from '~/features/auth/signupFormValues';
import { userSelector } from '~/features/user/userSlice';
import { RedirectAfterAuthenticationProvider } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import { navigate } from '~/navigation/navigate';
import { identity, setIdentityUser } from '~/test/identity';
import { openPage } from '~/test/openPage';
import { signUp } from '../../../../../backend/testing/sendTo';
import { PasswordSignInPage } from './PasswordSignInPage';

const Page = () => (
  <RedirectAfterAuthenticationProvider redirect={() => {}}>
    <PasswordSignInPage />
  </RedirectAfterAuthenticationProvider>
);

const openSignIn = () => openPage({ name: 'PasswordSignIn', page: Page, isSignedOut: true, below: ['Auth'] });

/**
 * Submits with the keyboard's key, not the button. The mock below cuts the address at the @, so
 * signIn('ada') ends with the uid 'ada'.
 */
function signIn(name: string) {
  fireEvent.changeText(screen.getByTestId('password_login.email_input'), `${name}@halvora.example`);
  fireEvent.changeText(screen.getByTestId('password_login.password_input'), 'a good password');
  fireEvent(screen.getByTestId('password_login.password_input'), 'submitEditing');
}

beforeEach(() => {
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  jest.spyOn(identity, 'signInWithPassword').mockImplementation(async email => {
    const user = { uid: email.split('@')[0], email, providerIds: ['password'] };
    // Set before the answer is returned, so a test can wait for identity.currentUser while the app
    // still waits for the server.
    setIdentityUser(user);
    return { user, isNewUser: false };
  });
});
// Undoes the spies made inside the tests too, so sendMail counts from zero in each row of the
// table.
afterEach(() => jest.restoreAllMocks());

it('never mixes up two people, when one goes back while the answer is slow and the other signs in', async () => {
  const { backend, store } = await openSignIn();
  await signUp(backend, 'ben');
  // Holds the answer back, to leave time for going back and for the second sign-in.
  backend.faults.add({ operation: 'mySignInInfo', delayInMilliseconds: 300 });
  signIn('ada');
  await waitFor(() => expect(identity.currentUser?.uid).toBe('ada'));
  act(() => navigate('Auth'));
  act(() => navigate('PasswordSignIn'));
  signIn('ben');

  await waitFor(() => expect(userSelector(store.getState())).toBeDefined());
  // Names neither person: whoever has reached the store must be the one the identity service
  // holds.
  expect(userSelector(store.getState())?.id).toBe(identity.currentUser?.uid);
});

it('leaves nothing of an unfinished sign-up to the next person', async () => {
  const { store } = await openSignIn();
  // The values live in a module and outlast a page, so writing into them stands for a sign-up left
  // halfway.
  Object.assign(signupFormValues, { firstName: 'Zelda', password: 'a secret' });
  signIn('ada');
  await waitFor(() => expect(userSelector(store.getState())).toBeDefined());
  expect(signupFormValues).toEqual({});
});

const SENT = 'A reset password email has been sent to your email address.';

// A row holds the refusal, the text expected on the page and the number of reset mails asked for.
// INCOMPLETE_SIGNUP comes three times because the provider decides: 'password' leads to a mail,
// 'google.com' is named in the text, and none gives the general text.
it.each([
  [{ code: 'WRONG_AUTH_PROVIDER' }, 'Please use your regular login method', 0],
  [{ code: 'USER_NOT_FOUND' }, 'Email not found', 0],
  [{ code: 'EMAIL_NOT_SENT' }, SENT, 1],
  // The password of a sign-up that was cut short keeps the address.
  [{ code: 'INCOMPLETE_SIGNUP', providerId: 'password' }, SENT, 1],
  [
    { code: 'INCOMPLETE_SIGNUP', providerId: 'google.com' },
    "You don't have any account yet, sign up now! (Signup method: Google)",
    0,
  ],
  [{ code: 'INCOMPLETE_SIGNUP' }, "You don't have any account yet, sign up now!", 0],
])('answers a forgotten password, which the server refuses with %j', async (extensions, text, mailCount) => {
  const sendMail = jest.spyOn(identity, 'sendPasswordResetEmail');
  const { backend } = await openSignIn();
  const errors = [{ message: extensions.code, extensions }];
  // Replaced only after the page has opened, so that opening it still reaches the test backend.
  // The body is an array with a single result, as in a batched GraphQL answer.
  jest.spyOn(backend, 'fetch').mockImplementation(async () => Response.json([{ errors, data: null }]));
  fireEvent.changeText(screen.getByTestId('password_login.email_input'), 'ada@halvora.example');
  await userEvent.press(screen.getByTestId('password_login.forgot_password_link'));

  await screen.findByText(text);
  expect(sendMail).toHaveBeenCalledTimes(mailCount);
});
