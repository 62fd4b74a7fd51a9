import { refreshAsync, signInAsync } from 'expo-apple-authentication';
import { openAuthSessionAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import { crashReporter } from '~/platform/crashReporter';
import { trackingPermission } from '~/platform/trackingPermission';
import { socialSignIn } from '.';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names begin with "mock".
 */
let mockOs: 'ios' | 'android' | undefined;

jest.mock('~/platform/os', () => ({
  // A getter, so that a test can change the system after the modules have loaded. Until
  // `beforeEach` has set a value, the answer is iOS.
  get os() {
    return mockOs ?? 'ios';
  },
}));
jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: jest.fn() }));
jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  refreshAsync: jest.fn(),
  signInAsync: jest.fn(),
}));
// Node's own crypto does the work, so hashes have their true form and length.
jest.mock('expo-crypto', () => {
  const { createHash, randomBytes, randomUUID } = jest.requireActual('node:crypto');
  return {
    CryptoDigestAlgorithm: { SHA256: 'sha256' },
    CryptoEncoding: { BASE64: 'base64' },
    getRandomBytes: randomBytes,
    getRandomValues: (bytes: Uint8Array) => randomBytes(bytes.length),
    randomUUID,
    // Hex is the default because `createNonce` names no encoding.
    digestStringAsync: async (algorithm: string, text: string, { encoding = 'hex' } = {}) =>
      createHash(algorithm).update(text).digest(encoding),
  };
});

beforeEach(() => {
  mockOs = 'ios';
  jest.spyOn(trackingPermission, 'getStatus').mockResolvedValue('denied');
});

afterEach(() => jest.restoreAllMocks());

/**
 * `readClaims` looks at the middle part alone, so the other two can be any text.
 */
const toToken = (claims: object) => `header.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;

/**
 * The "é" takes two bytes in UTF-8. Were the bytes taken for characters, the name would come out
 * as "ChloÃ©" and the tests would fail.
 */
const chloe = toToken({ given_name: 'Chloé', email: 'chloe@mail.example' });

/** The page that the provider was asked for last. */
const getAsked = () => new URL(jest.mocked(openAuthSessionAsync).mock.lastCall?.[0] ?? '').searchParams;

/** The provider's page answers at once, to the question that it got unless told otherwise. */
function answerInBrowser(answer: Record<string, string>) {
  jest.mocked(openAuthSessionAsync).mockImplementation(async (question, address) => {
    const state = new URL(question).searchParams.get('state') ?? '';
    // `answer` is spread last, so a `state` of its own replaces the echoed one. That is how
    // `state: 'other'` becomes an answer to another question.
    return { type: 'success', url: `${address}#${new URLSearchParams({ state, ...answer })}` };
  });
}

it.each([
  ['a token', { id_token: chloe }, { userInfo: { firstName: 'Chloé' } }],
  ['a token without a name', { id_token: toToken({}) }, { userInfo: { firstName: undefined } }],
  ['a refusal', { error: 'access_denied' }, 'CANCELED'],
  ['an answer to another question', { id_token: chloe, state: 'other' }, 'UNAUTHORIZED'],
  ['no token', {}, 'NO_TOKEN'],
])('Google’s page gives %s', async (_, answer, outcome) => {
  answerInBrowser(answer);
  const signingIn = socialSignIn.signIn('google.com');
  // In these tables a text is the message of the expected error, and an object is part of the
  // expected answer.
  if (typeof outcome === 'string') await expect(signingIn).rejects.toThrow(outcome);
  else expect(await signingIn).toMatchObject(outcome);
});

it.each([
  ['17.3.1', ['apple.com']],
  ['17.4', ['google.com', 'apple.com', 'facebook.com']],
  ['26.0', ['google.com', 'apple.com', 'facebook.com']],
])('offers on iOS %s only what can answer: %s', (version, offered) => {
  // "17.3.1" is parsed as 17.3, just below the limit of 17.4; "17.4" lies exactly on it and must
  // pass.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  expect((['google.com', 'apple.com', 'facebook.com'] as const).filter(socialSignIn.canSignInWith)).toEqual(offered);
});

it('counts a closed page as cancelled', async () => {
  // `JSON.parse` gives `any`, which spares the test the library's enum for the type.
  jest.mocked(openAuthSessionAsync).mockResolvedValue(JSON.parse('{ "type": "cancel" }'));
  await expect(socialSignIn.signIn('google.com')).rejects.toThrow('CANCELED');
});

it.each([
  ['a name', { identityToken: chloe, fullName: { givenName: 'Chloé' } }, { userInfo: { firstName: 'Chloé' } }],
  ['no name', { identityToken: chloe, fullName: null }, { userInfo: undefined }],
  ['no token', { identityToken: null }, 'NO_TOKEN'],
  ['an answer to another question', { identityToken: chloe, state: 'other' }, 'UNAUTHORIZED'],
  ['a cancellation', { code: 'ERR_REQUEST_CANCELED' }, 'CANCELED'],
])('Apple’s sign-in of the phone gives %s', async (_, answer, outcome) => {
  jest.mocked(signInAsync).mockImplementation(async options => {
    // A row with a `code` stands for the native module's failure, which is told by that code and
    // not by the message.
    if ('code' in answer) throw Object.assign(new Error('The user cancelled'), answer);
    return JSON.parse(JSON.stringify({ state: options?.state, ...answer }));
  });
  const signingIn = socialSignIn.signIn('apple.com');
  if (typeof outcome === 'string') await expect(signingIn).rejects.toThrow(outcome);
  else expect(await signingIn).toMatchObject({ authCredential: { rawNonce: expect.any(String) }, ...outcome });
});

it.each([
  ['ios', { authorizationCode: 'end it' }, 'end it'],
  ['ios', { authorizationCode: null }, 'no authorizationCode returned'],
  ['android', { code: 'end it' }, 'end it'],
  ['android', { error: 'user_cancelled_authorize' }, 'CANCELED'],
] as const)('Apple on %s answers %j to a new authorisation', async (os, answer, outcome) => {
  mockOs = os;
  jest
    .mocked(refreshAsync)
    .mockImplementation(async ({ user, state }) => JSON.parse(JSON.stringify({ user, state, ...answer })));
  // Only the Android rows get an answer from the browser page.
  if (os === 'android') answerInBrowser({ ...answer });
  const asking = socialSignIn.getAppleAuthorizationCode('chloe');
  if (outcome === 'end it') expect(await asking).toBe(outcome);
  else await expect(asking).rejects.toThrow(outcome);
});

// The plain nonce is 12 random bytes at two hex digits each, hence 24. Its SHA-256 hash has 32
// bytes, hence the 64 digits looked for in the question.
it.each([
  ['ios', 'denied', { idToken: chloe, rawNonce: expect.stringMatching(/^[0-9a-f]{24}$/) }],
  ['ios', 'granted', { accessToken: 'opens Facebook' }],
  ['android', 'denied', { accessToken: 'opens Facebook' }],
] as const)('Facebook on %s with tracking %s vouches with the right token', async (os, status, credential) => {
  mockOs = os;
  jest.spyOn(trackingPermission, 'getStatus').mockResolvedValue(status);
  // The exchange hands out both tokens in every row, so the credential shows which one the code
  // chose, not which one came.
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async address =>
      Response.json(
        String(address).includes('/me')
          ? { first_name: 'Chloé' }
          : { access_token: 'opens Facebook', token_type: 'bearer', id_token: chloe },
      ),
    );
  answerInBrowser({ code: 'code' });

  expect(await socialSignIn.signIn('facebook.com')).toEqual({
    authCredential: { providerId: 'facebook.com', ...credential },
    userInfo: { firstName: 'Chloé' },
  });
  expect(getAsked().get('nonce')).toEqual('rawNonce' in credential ? expect.stringMatching(/^[0-9a-f]{64}$/) : null);
});

it('goes on without the name that Facebook fails to tell', async () => {
  // On iOS with tracking denied the name would come from the identity token, and the failing
  // request would never be made.
  mockOs = 'android';
  const recordError = jest.spyOn(crashReporter, 'recordError').mockImplementation();
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async address =>
      String(address).includes('/me')
        ? new Response(null, { status: 500 })
        : Response.json({ access_token: 'opens Facebook', token_type: 'bearer' }),
    );
  answerInBrowser({ code: 'code' });

  expect(await socialSignIn.signIn('facebook.com')).toMatchObject({ userInfo: { firstName: undefined } });
  expect(recordError).toHaveBeenCalledWith(expect.any(Error), 'Getting Facebook current profile');
});
