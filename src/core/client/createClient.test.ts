/*
 * Runs the GraphQL client against an in-process back end and checks what goes over the wire, what
 * comes back and which side effects follow. `start` pairs a new client with a new back end and
 * puts a recording `fetch` between them, so a test can read names and headers from `sent`. Tests
 * steer the client through the identity object, the back end's database and faults, or an option
 * passed to `start`. Those that need a known user run `SIGN_UP` first. Flags, `MyId` and spies
 * live outside that pair, so `afterEach` resets them.
 */
import * as localization from 'expo-localization';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { graphql } from '~/core/graphql';
import { i18n } from '~/core/translations/i18n';
import { wait } from '~/core/utils/promises';
import { deviceEvents } from '~/platform/deviceEvents';
import { env } from '~/platform/env';
import { createBackend } from '../../../backend/createBackend';
import { makeUnsignedToken } from '../../../backend/graphql/identity';
import { type ClientOptions, createClient } from './createClient';
import { DisableNetworkFetches } from './disableNetworkFetches';
import { MyId } from './myId';

/** The phone's file system: it has a picture under every address. */
jest.mock('expo-file-system', () => ({
  File: class extends File {
    constructor(uri: string) {
      super(['picture'], uri.split('/').at(-1) ?? '', { type: 'image/png' });
    }
  },
}));

/**
 * Operation names are part of the tests: `send` reads them from the request body, faults are set
 * by them and the log lines contain them.
 */
const ME = graphql(`query me { me { id locale } }`);
const SLIDES = graphql(`query slides { presentationSlides { id } }`);
const SETTING = graphql(`query setting($name: String!) { settingByName(name: $name) { id } }`);
const LOGOUT = graphql(`mutation logout { logout { success } }`);
const RENAME = graphql(
  `mutation rename($name: String!) { updateUser(updateUserData: { firstName: $name }) { id firstName } }`,
);
const SET_PICTURE = graphql(`
  mutation setPicture($file: Upload) {
    updateUser(updateUserData: { profilePictureFile: $file }) { id profilePicture { id } }
  }
`);
/**
 * The new user gets the locale that `beforeAll` activates. The first `ME` therefore shows no
 * difference, and a locale change comes up only once a test edits the database.
 */
const SIGN_UP = graphql(`
  mutation signUp { createUser(createUserData: { isNewsletterActivated: false, locale: fr }) { id } }
`);

const freshToken = makeUnsignedToken({ uid: 'ada' });
/**
 * Already a second old when the tests load, so no test has to wait for it to run out.
 */
const expiredToken = makeUnsignedToken({ uid: 'ada', expiresAt: Date.now() - 1000 });

const nobody: ClientOptions['identity'] = { currentUser: null, getToken: async () => null };

const ada = { uid: 'ada', email: 'ada@halvora.example', providerIds: ['password'] };

/**
 * `token` answers an ordinary call and `forcedToken` a call with `force`. With an expired `token`
 * alone a second try can succeed; with both expired the second try is refused as well.
 */
const adaWith = (token: string, forcedToken = freshToken): ClientOptions['identity'] => ({
  currentUser: ada,
  getToken: async ({ force } = {}) => (force ? forcedToken : token),
});

/** A phone and its own back end. `sent` has one entry for each HTTP request. */
function start(options: Partial<ClientOptions> = {}) {
  const backend = createBackend();
  const sent: { names: string[]; headers: Headers }[] = [];

  // The request is recorded before the back end sees it, so refused requests count in `sent` too.
  const send: typeof fetch = async (address, options = {}) => {
    // A batched body holds several operation names, which end up in one entry, such as ['me',
    // 'slides']. A body that isn't text gives an empty list.
    const names = [...String(options.body).matchAll(/"operationName":"(\w+)"/g)].map(([, name = '']) => name);
    sent.push({ names, headers: new Headers(options.headers) });
    return backend.fetch(new URL(String(address), 'http://backend'), options);
  };

  // `options` is spread last, so a test can replace any default. One that passes its own `fetch`
  // bypasses `send`, and `sent` then stays empty.
  const client = createClient({
    identity: nobody,
    getInstallationId: async () => 'installation',
    getRunningUpdate: async () => null,
    onLocaleChange: async () => {},
    fetch: send,
    ...options,
  });
  return { backend, client, sent };
}

/**
 * A copy, not a reference: tests write to `env` itself, and `afterEach` needs the earlier values
 * to put back.
 */
const flags = { ...env };

// French is active but has no messages, so the toasts can be matched by their English wording.
beforeAll(() => i18n.loadAndActivate({ locale: 'fr', messages: {} }));

afterEach(() => {
  Object.assign(env, flags);
  // Left on, this flag would keep later tests from sending anything.
  DisableNetworkFetches.whenLoggingOut = false;
  MyId.set(undefined);
  jest.restoreAllMocks();
});

it('tells the server of a signed-out user which app, device and language asks', async () => {
  env.FEATURE_FLAG_I18N = true;
  const { client, sent } = start();
  await client.query({ query: ME });

  const headers = Object.fromEntries(sent[0]?.headers ?? []);
  expect(headers).toMatchObject({
    'apollographql-client-name': 'ios',
    'apollographql-client-version': env.VERSION,
    'x-code-push-release': 'none',
    'qrn-client-system-name': expect.any(String),
    'qrn-client-system-version': expect.any(String),
    'qrn-client-device-model-id': expect.any(String),
    'qrn-client-device-model-name': expect.any(String),
    'qrn-firebase-installation-id': 'installation',
    'qrn-locale': 'fr',
  });
  // The list must hold just this one name: with several, the check would pass as soon as one of
  // them was absent.
  expect(Object.keys(headers)).not.toEqual(expect.arrayContaining(['authorization']));
});

// A rejected lookup must not stop the query: it still goes out, with 'unknown' as its release. The
// null from `start` gives 'none' instead.
it.each([
  ['the running update', async () => ({ label: 'v12', isFirstRun: false }), 'v12'],
  ['a failing update service', () => Promise.reject(new Error('down')), 'unknown'],
])('names the release of %s', async (_, getRunningUpdate, release) => {
  const { client, sent } = start({ getRunningUpdate });
  await client.query({ query: ME });

  expect(sent[0]?.headers.get('x-code-push-release')).toBe(release);
});

it('says nothing about the device until the installation has an id', async () => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  const getInstallationId = jest.fn<Promise<string>, []>().mockResolvedValue('late');
  // Two refusals come first, then 'late'. The first query goes out without device headers, and the
  // second has them, so a refusal is not remembered for good.
  getInstallationId.mockRejectedValueOnce(new Error('none')).mockRejectedValueOnce(new Error('none'));
  const { client, sent } = start({ getInstallationId });
  await client.query({ query: ME });
  await client.query({ query: SLIDES });

  expect(sent.map(({ headers }) => headers.has('qrn-client-system-name'))).toEqual([false, true]);
  expect(warn).toHaveBeenCalledWith('Unable to find installation id', expect.any(Error));
});

it('sends what is asked at the same time together, and apart what needs headers of its own', async () => {
  const { client, sent } = start({ identity: adaWith(freshToken) });
  await client.mutate({ mutation: SIGN_UP });
  await Promise.all([
    client.query({ query: ME }),
    client.query({ query: SLIDES }),
    client.mutate({ mutation: RENAME, variables: { name: 'Ada' } }),
    client.mutate({ mutation: RENAME, variables: { name: 'Adèle' } }),
    client.query({ query: SETTING, variables: { name: 'x' }, context: { isExpensive: true }, errorPolicy: 'ignore' }),
  ]);

  // Requests may arrive in any order, hence the sort; it works on the mapped copy and leaves
  // `sent` as it was. The five operations started together make four requests, because just the
  // two plain queries share one.
  expect(sent.map(({ names }) => names).sort()).toEqual([
    ['me', 'slides'],
    ['rename'],
    ['rename'],
    ['setting'],
    ['signUp'],
  ]);
  // Requests without a key drop out through the empty list. The sign-up and the two renames leave
  // three keys; if the renames shared one, the set would hold two.
  const keys = sent.flatMap(({ headers }) => headers.get('idempotency-key') ?? []);
  expect(new Set(keys).size).toBe(3);
  expect(sent.every(({ headers }) => headers.get('authorization') === `Bearer ${freshToken}`)).toBe(true);
  // `sent` is still in sending order here. The sign-up was awaited, so it is the first request and
  // the one that carries the time zone.
  expect(sent.map(({ headers }) => headers.has('qrn-client-timezone'))).toEqual([true, false, false, false, false]);
});

it('tells the server of the time zone again only after a journey', async () => {
  const { client, sent } = start({ identity: adaWith(freshToken) });
  const getCalendars = jest.spyOn(localization, 'getCalendars');
  // Read before a return value is set, so the spy still passes the call through and the other
  // calendar fields stay real.
  const [calendar] = localization.getCalendars();
  for (const timeZone of ['Europe/Paris', 'Europe/Paris', 'Asia/Tokyo', 'Asia/Tokyo']) {
    getCalendars.mockReturnValue([{ ...calendar, timeZone }]);
    // The same query is asked four times; without 'network-only' the cache could answer and there
    // would be no headers to compare.
    await client.query({ query: SLIDES, fetchPolicy: 'network-only' });
  }
  expect(sent.map(({ headers }) => headers.get('qrn-client-timezone'))).toEqual([
    'Europe/Paris',
    null,
    'Asia/Tokyo',
    null,
  ]);
});

it('repeats an operation once with a fresh token when the old one has expired', async () => {
  const { client, sent } = start({ identity: adaWith(expiredToken) });
  const { data } = await client.mutate({ mutation: SIGN_UP });

  // The caller sees just the answer to the second request; the refusal of the first stays hidden.
  expect(data).toMatchObject({ createUser: { id: 'ada' } });
  expect(sent.map(({ headers }) => headers.get('authorization'))).toEqual([
    `Bearer ${expiredToken}`,
    `Bearer ${freshToken}`,
  ]);
});

it('tells of a repeated operation that fails for another reason', async () => {
  const showError = jest.spyOn(toast, 'showError').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  const backend = createBackend();
  let count = 0;
  const fetch: typeof globalThis.fetch = async (address, options = {}) => {
    // The first request (count 1) reaches the back end, which refuses the expired token. The
    // repeat (count 2) fails on the network.
    if (++count > 1) throw new TypeError('Network request failed');
    return backend.fetch(new URL(String(address), 'http://backend'), options);
  };
  const { client } = start({ identity: adaWith(expiredToken), fetch });
  await expect(client.query({ query: ME })).rejects.toThrow('Network request failed');

  expect(count).toBe(2);
  // Exactly one toast, and it is about the network: the refusal that led to the repeat is not
  // shown.
  expect(showError.mock.calls).toEqual([[expect.stringContaining('A network error occurred')]]);
});

it('ends the session when the fresh token is refused too', async () => {
  const showError = jest.spyOn(toast, 'showError').mockReturnValue();
  const onUnauthorised = jest.fn();
  const removeListener = deviceEvents.addListener('UNAUTHORIZED_REQUEST', onUnauthorised);
  const { client, sent } = start({ identity: adaWith(expiredToken, expiredToken) });
  await expect(client.query({ query: ME })).rejects.toThrow('UNAUTHENTICATED');
  removeListener();

  // One request with the ordinary token and one with the forced token; there is no third try. The
  // event and the toast come once for the operation, not once per refusal.
  expect(sent).toHaveLength(2);
  expect(onUnauthorised).toHaveBeenCalledTimes(1);
  expect(onUnauthorised).toHaveBeenCalledWith(expect.objectContaining({ operationName: 'me' }));
  expect(showError).toHaveBeenCalledTimes(1);
});

it.each([
  ['the identity has changed', { ...ada, uid: 'zelda' }],
  ['nobody is signed in', null],
])('drops what arrives when %s', async (_, nextUser) => {
  const showError = jest.spyOn(toast, 'showError').mockReturnValue();
  const onUnauthorised = jest.fn();
  const removeListener = deviceEvents.addListener('UNAUTHORIZED_REQUEST', onUnauthorised);
  const onLocaleChange = jest.fn();
  // The client holds this same object, so assigning `currentUser` later changes who it sees as
  // signed in.
  const identity = { ...adaWith(freshToken) };
  const { backend, client } = start({ identity, onLocaleChange });
  await client.mutate({ mutation: SIGN_UP });
  // Clears what the sign-up left, so that anything found in the cache at the end must come from
  // the late answers.
  client.cache.restore({});
  // Together with the fault below, this gives every reaction a cause: the new locale would call
  // `onLocaleChange`, and the refusal would raise the toast and the event.
  Object.assign(backend.database.users.get('ada') ?? {}, { locale: 'en' });
  backend.faults.add({ operation: 'slides', code: 'UNAUTHENTICATED', status: 401 });

  const answers = Promise.all([
    client.query({ query: ME }),
    client.query({ query: SLIDES }),
    client.mutate({ mutation: RENAME, variables: { name: 'Ada' } }),
  ]);
  // Lets the requests leave under the old identity. Switching earlier would make them the next
  // user's own, and there would be nothing to drop.
  await wait(0);
  identity.currentUser = nextUser;

  // Dropped answers resolve without data instead of rejecting, even for the operation that the
  // server refused.
  expect((await answers).map(({ data }) => data)).toEqual([undefined, undefined, undefined]);
  removeListener();
  expect(client.cache.extract()).toEqual({});
  for (const reaction of [showError, onUnauthorised, onLocaleChange]) expect(reaction).not.toHaveBeenCalled();
});

it('lets no refusal from before the sign-in end the session', async () => {
  jest.spyOn(toast, 'showError').mockReturnValue();
  const onUnauthorised = jest.fn();
  const removeListener = deviceEvents.addListener('UNAUTHORIZED_REQUEST', onUnauthorised);
  // A copy, because `nobody` is shared and signing in on it would carry over to other tests.
  const identity = { ...nobody };
  const { backend, client } = start({ identity });
  backend.faults.add({ operation: 'slides', code: 'UNAUTHENTICATED', status: 401 });
  const answers = Promise.allSettled([client.query({ query: SLIDES }), client.query({ query: ME })]);
  await wait(0);
  identity.currentUser = ada;

  // The callers still get their results, a rejection and a null user. Just the event that would
  // end the new session is held back.
  expect(await answers).toMatchObject([{ status: 'rejected' }, { value: { data: { me: null } } }]);
  removeListener();
  expect(onUnauthorised).not.toHaveBeenCalled();
});

it('sends a change again under the key that the caller has kept', async () => {
  const { client, sent } = start({ identity: adaWith(expiredToken) });
  await client.mutate({ mutation: SIGN_UP, context: { idempotencyKey: 'kept' } });

  // The first try and its repeat carry the same key, and the caller's key takes the place of a
  // generated one.
  expect(sent.map(({ headers }) => headers.get('idempotency-key'))).toEqual(['kept', 'kept']);
});

it.each([
  ['half a minute', undefined, 30_000],
  ['the time that the operation sets', { timeout: 500 }, 500],
])('gives up when no answer comes within %s', async (_, context, limit) => {
  // Must come before the query, or its time limit would run on the real clock.
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockReturnValue();
  const showError = jest.spyOn(toast, 'showError').mockReturnValue();
  const { client } = start({ fetch: () => new Promise(() => {}) });
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const refusal = expect(client.query({ query: ME, context })).rejects.toThrow('Timeout');
  // Checks both sides of the limit: for 500 this stops at 400 with no toast yet, and the next step
  // reaches 600.
  await jest.advanceTimersByTimeAsync(limit - 100);
  expect(showError).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  jest.useRealTimers();
  await refusal;

  expect(showError).toHaveBeenCalledWith(expect.stringContaining('A network error occurred'));
});

it('uploads a file of the phone', async () => {
  const { client } = start({ identity: adaWith(freshToken) });
  await client.mutate({ mutation: SIGN_UP });
  const file = { uri: 'file:///photos/me.png', name: 'me.png', type: 'image/png' };
  const { data } = await client.mutate({ mutation: SET_PICTURE, variables: { file }, context: { hasUpload: true } });

  expect(data?.updateUser.profilePicture?.id).toMatch(/\.png$/);
});

it('answers without data and sends nothing while the user is being logged out', async () => {
  const { client, sent } = start();
  const consoleError = jest.spyOn(console, 'error').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  DisableNetworkFetches.whenLoggingOut = true;
  const onNext = jest.fn();
  // A watcher must be released from its loading state too, or a screen would wait for an answer
  // that is not coming.
  const watching = client.watchQuery({ query: ME }).subscribe(onNext);
  const answers = await Promise.all([
    client.query({ query: ME }),
    client.mutate({ mutation: LOGOUT }),
    client.query({ query: SLIDES, context: { hasUpload: true } }),
  ]);
  watching.unsubscribe();

  expect(answers.map(({ data }) => data)).toEqual([undefined, undefined, undefined]);
  expect(onNext).toHaveBeenLastCalledWith(expect.objectContaining({ loading: false, data: undefined }));
  // Even `LOGOUT` is held back once the flag is on.
  expect(sent).toEqual([]);
  expect(consoleError).not.toHaveBeenCalled();
});

it('follows who the user is and which language the server has for them', async () => {
  const onLocaleChange = jest.fn<Promise<void>, [string]>().mockResolvedValue();
  const { backend, client } = start({ identity: adaWith(freshToken), onLocaleChange });
  await client.mutate({ mutation: SIGN_UP });
  await client.query({ query: ME });
  expect(MyId.get()).toBe('ada');
  expect(onLocaleChange).not.toHaveBeenCalled();

  Object.assign(backend.database.users.get('ada') ?? {}, { locale: 'en' });
  // `ME` is already in the cache, so the edited locale is seen only by going to the server.
  await client.query({ query: ME, fetchPolicy: 'network-only' });
  expect(onLocaleChange).toHaveBeenCalledWith('en');

  // Not awaited yet: the next line shows that the id is gone as soon as the mutation starts,
  // before the server answers.
  const loggingOut = client.mutate({ mutation: LOGOUT });
  expect(MyId.get()).toBeUndefined();
  await loggingOut;
});

it('logs each operation, with the variables of queries only', async () => {
  const recordLog = jest.spyOn(errorReporting, 'recordLog').mockReturnValue();
  const { client } = start({ identity: adaWith(freshToken) });
  await client.mutate({ mutation: SIGN_UP });
  await client.mutate({ mutation: RENAME, variables: { name: 'Ada' } });
  await client.query({ query: ME });
  await client.query({ query: SETTING, variables: { name: 'x' }, errorPolicy: 'ignore' });

  // The rename had a variable too, but its line leaves it out. `ME` has none, so its line has no
  // 'Args' part.
  expect(recordLog.mock.calls.map(([line]) => line)).toEqual([
    'mutation.signUp',
    'mutation.rename',
    'query.me',
    'query.setting Args: {"name":"x"}',
  ]);
});
