import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleAuthError } from './handleAuthError';

const identityError = (code: string, customData?: object) =>
  Object.assign(new Error(`Firebase: ${code}`), { code: `auth/${code}`, customData });

const forbidden = Object.assign(
  new CombinedGraphQLErrors({ errors: [{ message: 'This email has not been allowed on this environment' }] }),
  { cause: new ServerError('Forbidden', { response: new Response(null, { status: 400 }), bodyText: '' }) },
);

const known = { email: 'ada@mail.example' };
const unknown = { GLOBAL: 'An unknown error occurred, please try again later.' };
const tooMany = expect.stringContaining('Too many login attempts');
const otherMethod = 'Email already used, please login with your existing login method';

it.each([
  ['Login', identityError('user-not-found'), { EMAIL: 'Email not found' }],
  ['Login', identityError('wrong-password'), { PASSWORD: 'Wrong credentials' }],
  ['Sign up', identityError('wrong-password'), { EMAIL: 'Email already used', PASSWORD: 'Wrong credentials' }],
  ['Login', identityError('too-many-requests'), { GLOBAL: tooMany }],
  ['Sign up', identityError('too-many-requests'), unknown],
  ['Login', identityError('popup-closed-by-user'), {}],
  ['Login', new Error('CANCELED'), {}],
  ['Login', identityError('account-exists-with-different-credential'), { GLOBAL: otherMethod }],
  [
    'Login',
    identityError('account-exists-with-different-credential', known),
    { GLOBAL: `${otherMethod}s: Google, Password` },
  ],
  ['Sign up', new Error('MISSING_EMAIL_IN_USER'), { GLOBAL: expect.stringContaining('email address') }],
  ['Sign up', forbidden, { EMAIL: 'Forbidden email' }],
  ['Login', new Error('No user'), unknown],
] as const)('%s: %s', async (context, error, errors) => {
  const recordError = jest.spyOn(errorReporting, 'recordError').mockImplementation();
  const fetchSignInMethodsForEmail = async () => ['google.com', 'password'];

  expect(await handleAuthError(error, { context, fetchSignInMethodsForEmail })).toEqual(errors);
  expect(recordError).toHaveBeenCalledTimes(errors === unknown ? 1 : 0);
  recordError.mockRestore();
});

it('keeps the tokens that an error carries out of the report', async () => {
  const recordError = jest.spyOn(errorReporting, 'recordError').mockImplementation();
  const error = identityError('internal-error', { _tokenResponse: { idToken: 'secret' } });
  await handleAuthError(error, { context: 'Login', fetchSignInMethodsForEmail: async () => [] });

  expect(recordError.mock.lastCall?.[0]).toMatchObject({ message: error.message });
  expect(recordError.mock.lastCall?.[0]).not.toHaveProperty('customData');
});
