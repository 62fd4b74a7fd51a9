/** @jest-environment node */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { exportJWK, generateKeyPair, SignJWT } from 'jose';
import { type Backend, createBackend } from './createBackend';
import { makeUnsignedToken } from './graphql/identity';
import { sendTo, signUp } from './testing/sendTo';

/**
 * The operation name is more than a label here: the faults below pick out their request by it.
 */
const ME = { query: 'query me { me { id firstName } }', operationName: 'me' };
/**
 * Has no variables of its own; each test spreads it and adds the name to set.
 */
const RENAME = {
  query: 'mutation rename($name: String) { updateUser(updateUserData: { firstName: $name }) { firstName } }',
  operationName: 'rename',
};

/**
 * Port 0 lets the system choose a free port, which address() can tell only once the server
 * listens, hence the wait. The caller has to close the returned server.
 */
async function listen(handler: Backend['handle']) {
  const server = createServer(handler);
  await new Promise<void>(resolve => server.listen(0, resolve));
  const { port } = server.address() as AddressInfo;
  return { server, url: `http://localhost:${port}` };
}

describe('transport', () => {
  it('answers a batch in its order, each entry with its own errors', async () => {
    // The second query lacks its closing brace and the third needs a user, while nobody is signed
    // in. Neither may spoil its neighbours.
    const answers = await sendTo(createBackend())([
      { query: '{ settingByName(name: "LANDINGPAGE_IMAGE") { id } }' },
      { query: 'query { me { id }' },
      { query: '{ allTimeActivity { id } }' },
      { query: '{ me { id } }' },
    ]);

    // Reduces each answer to its first error message, or to its data if it has no errors, so one
    // list shows both order and outcome.
    expect(answers.map(({ data, errors }) => errors?.[0].message ?? data)).toEqual([
      { settingByName: { id: 'LANDINGPAGE_IMAGE' } },
      'Syntax Error: Expected Name, found <EOF>.',
      'UNAUTHENTICATED',
      { me: null },
    ]);
  });

  it('takes an upload and serves the picture', async () => {
    const backend = createBackend();
    await signUp(backend, 'ann');
    const form = new FormData();
    // The file cannot travel inside JSON, so its variable is null here and the map below says that
    // part 0 belongs in variables.file.
    form.set(
      'operations',
      JSON.stringify({
        query:
          'mutation ($file: Upload) { updateUser(updateUserData: { profilePictureFile: $file }) { profilePicture { url } } }',
        variables: { file: null },
      }),
    );
    form.set('map', JSON.stringify({ 0: ['variables.file'] }));
    form.set('0', new Blob(['a picture'], { type: 'image/png' }), 'me.png');
    const headers = { authorization: `Bearer ${makeUnsignedToken({ uid: 'ann' })}` };
    const { server, url } = await listen(backend.handle);
    const { data } = await (await fetch(`${url}/graphql`, { method: 'POST', headers, body: form })).json();
    // Takes only the path of the returned address and puts it behind the address of this server,
    // whose port was chosen at run time.
    const picture = await fetch(url + new URL(data.updateUser.profilePicture.url).pathname);
    server.close();
    expect(picture.headers.get('content-type')).toBe('image/png');
    expect(await picture.text()).toBe('a picture');
  });

  it('runs a mutation that is sent again with the same key once for each user', async () => {
    const backend = createBackend();
    await signUp(backend, 'ann');
    await signUp(backend, 'ben');
    // Both users send the very same key, so the test also shows that a key counts for one user
    // only.
    const send = (uid: string, name: string) =>
      sendTo(backend, uid, { 'idempotency-key': 'key' })({ ...RENAME, variables: { name } });

    await send('ann', 'Anna');
    // A rename without a key comes in between. The repeated request must then answer Anna from the
    // first run, yet leave the stored name at Ann.
    await sendTo(backend, 'ann')({ ...RENAME, variables: { name: 'Ann' } });
    expect(await send('ann', 'Anna')).toEqual({ data: { updateUser: { firstName: 'Anna' } } });
    await send('ben', 'Anna');

    // The names come in the order of sign-up. Ben is called Anna because his request did run,
    // although Ann had used the key before.
    expect([...backend.database.users.values()].map(user => user.firstName)).toEqual(['Ann', 'Anna']);
  });

  it('carries out a mutation that comes again with the key of one that failed unexpectedly', async () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    const backend = createBackend();
    await signUp(backend, 'ann');
    const rename = () =>
      sendTo(backend, 'ann', { 'idempotency-key': 'key' })({ ...RENAME, variables: { name: 'Ann' } });
    const user = backend.database.users.get('ann');
    const set = () => {
      throw new Error('The disk is full');
    };
    // The setter throws as soon as the mutation assigns the name, which stands for an unexpected
    // failure. Without configurable, the property could not be redefined below.
    Object.defineProperty(user, 'firstName', { set, configurable: true });
    expect((await rename()).errors?.[0].message).toBe('Unexpected error.');
    // Turns the property back into a plain value. It needs writable, which defaults to false here,
    // or the second attempt could not assign the name either.
    Object.defineProperty(user, 'firstName', { value: '', writable: true });
    // The same key now succeeds, so the failure was not kept as the answer to that key.
    expect(await rename()).toEqual({ data: { updateUser: { firstName: 'Ann' } } });
    log.mockRestore();
  });

  it('tells the console, not the caller, what went wrong unexpectedly', async () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    const backend = createBackend();
    jest.spyOn(backend.database.users, 'get').mockImplementation(() => {
      throw new Error('a secret of the database');
    });
    const answer = await sendTo(backend, 'ann')(ME);

    expect(answer.errors?.[0].message).toBe('Unexpected error.');
    // Turns each logged value into a string first, because JSON.stringify writes an Error as an
    // empty object and would lose the message.
    expect(JSON.stringify(log.mock.calls.flat().map(String))).toContain('a secret of the database');
    log.mockRestore();
  });
});

describe('identity', () => {
  // A fixed clock, passed to the backend as now, makes expiry exact: the valid token has a minute
  // left, the expired one ended a second ago.
  const now = Date.parse('2026-03-01T12:00:00Z');
  const valid = { uid: 'ann', expiresAt: now + 60_000 };
  const refused = { code: 'UNAUTHENTICATED', response: { statusCode: 401 } };

  // Each row holds a label, the token, whether unsigned tokens are allowed, and the expected error
  // extensions. Without a token there is no error, so undefined is expected. A valid token without
  // an account still gets status 401, but with its own code.
  it.each([
    ['none', undefined, true, undefined],
    ['valid, without an account', makeUnsignedToken(valid), true, { ...refused, code: 'INCOMPLETE_SIGNUP' }],
    ['unsigned, where none may be', makeUnsignedToken(valid), false, refused],
    ['of another project', makeUnsignedToken({ ...valid, projectId: 'other' }), true, refused],
    ['not a token', 'nonsense', true, refused],
    [
      'expired',
      makeUnsignedToken({ ...valid, expiresAt: now - 1000 }),
      true,
      { ...refused, reasonCode: 'EXPIRED_TOKEN', serverTime: now },
    ],
  ])('token %s', async (_, token, isEmulatorAllowed, extensions) => {
    const backend = createBackend({ now: () => now, isEmulatorAllowed });
    const answer = await sendTo(backend, undefined, token ? { authorization: `Bearer ${token}` } : {})(ME);
    expect(answer.errors?.[0].extensions).toEqual(extensions);
  });

  it('checks signed tokens with the published keys', async () => {
    const [published, other] = await Promise.all([generateKeyPair('RS256'), generateKeyPair('RS256')]);
    // Publishes the public half of the first pair only.
    const keys = { keys: [{ ...(await exportJWK(published.publicKey)), kid: '1', alg: 'RS256' }] };
    const { server, url } = await listen(async (_, response) => void response.end(JSON.stringify(keys)));
    const backend = createBackend({ isEmulatorAllowed: false, identityKeysUrl: url });
    // Both tokens name key 1 and carry the same claims, so the signature alone sets them apart.
    const codeFor = async ({ privateKey }: typeof published) => {
      const token = await new SignJWT({ email: 'ann@halvora.example' })
        .setProtectedHeader({ alg: 'RS256', kid: '1' })
        .setIssuer('https://securetoken.google.com/demo-halvora')
        .setAudience('demo-halvora')
        .setSubject('ann')
        .setExpirationTime('1h')
        .sign(privateKey);
      return (await sendTo(backend, undefined, { authorization: `Bearer ${token}` })(ME)).errors?.[0].message;
    };

    // INCOMPLETE_SIGNUP means that the token was accepted, as ann has no account in this backend.
    expect(await codeFor(published)).toBe('INCOMPLETE_SIGNUP');
    expect(await codeFor(other)).toBe('UNAUTHENTICATED');
    server.close();
  });

  it('keeps two users apart', async () => {
    const backend = createBackend();
    await signUp(backend, 'ann');
    await signUp(backend, 'ben');
    await sendTo(backend, 'ann')({ ...RENAME, variables: { name: 'Ann' } });

    expect(await sendTo(backend, 'ann')(ME)).toEqual({ data: { me: { id: 'ann', firstName: 'Ann' } } });
    expect(await sendTo(backend, 'ben')(ME)).toEqual({ data: { me: { id: 'ben', firstName: 'Alex' } } });
    // Accounts belong to one backend, so a new one does not know ann. toMatchObject allows errors
    // beside the data.
    expect(await sendTo(createBackend(), 'ann')(ME)).toMatchObject({ data: { me: null } });
  });
});

describe('snapshot', () => {
  let dataFolder: string;
  beforeEach(() => {
    dataFolder = mkdtempSync(join(tmpdir(), 'halvora-'));
  });
  afterEach(() => rmSync(dataFolder, { recursive: true }));

  it('brings accounts and media addresses through a restart', async () => {
    const first = createBackend({ dataFolder });
    await signUp(first, 'ann');
    // The first backend is closed before the second opens the same folder.
    first.close();

    const second = createBackend({ dataFolder });
    expect(await sendTo(second, 'ann')(ME)).toEqual({ data: { me: { id: 'ann', firstName: 'Alex' } } });
    expect(second.database.mediaSecret).toBe(first.database.mediaSecret);
  });

  it('keeps a file that it cannot read', () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    // The JSON breaks off in the middle, so it cannot be parsed.
    writeFileSync(join(dataFolder, 'database.json'), '{"users": [{"id": "ann"');
    createBackend({ dataFolder }).close();

    const kept = readdirSync(dataFolder).filter(name => name.includes('broken'));
    // Expects exactly one file with "broken" in its name, holding the unreadable text unchanged.
    expect(kept.map(name => readFileSync(join(dataFolder, name), 'utf8'))).toEqual(['{"users": [{"id": "ann"']);
    expect(log).toHaveBeenCalled();
    log.mockRestore();
  });
});

describe('faults', () => {
  const backend = createBackend({ areFaultsOpen: true });
  const me = () => sendTo(backend)(ME);
  // The tests of this group share one backend, so a fault left over, above all a lasting one,
  // would reach the next test.
  afterEach(() => backend.faults.clear());

  it('refuses one operation once', async () => {
    backend.faults.add({ operation: 'me', code: 'UNAUTHENTICATED', status: 401 });
    // An operation of another name passes and does not use up the fault, which then strikes the
    // first me and spares the second.
    expect(await sendTo(backend)({ query: 'query other { __typename }', operationName: 'other' })).toHaveProperty(
      'data',
    );
    expect((await me()).errors?.[0].extensions).toEqual({ code: 'UNAUTHENTICATED', response: { statusCode: 401 } });
    expect(await me()).toEqual({ data: { me: null } });
  });

  it('answers late', async () => {
    backend.faults.add({ delayInMilliseconds: 60 });
    const start = performance.now();
    expect(await me()).toEqual({ data: { me: null } });
    // The limit lies 10 ms below the delay, which leaves room for timers that are not exact.
    expect(performance.now() - start).toBeGreaterThan(50);
  });

  it('cuts the network until cleared, in this process and over HTTP', async () => {
    const { server, url } = await listen(backend.handle);
    const overHttp = () =>
      fetch(`${url}/graphql`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(ME),
      });

    // isLasting keeps the cut in force for both requests that follow, one over HTTP and one within
    // the process. Their messages differ, as each way reports a lost connection in its own words.
    await fetch(`${url}/faults`, { method: 'POST', body: JSON.stringify({ isNetworkCut: true, isLasting: true }) });
    await expect(overHttp()).rejects.toThrow('fetch failed');
    await expect(me()).rejects.toThrow('Network request failed');

    // This request gets through although the network is cut, so the cut does not cover the faults
    // address.
    await fetch(`${url}/faults`, { method: 'DELETE' });
    expect((await overHttp()).status).toBe(200);

    backend.faults.add({ httpStatus: 500 });
    expect((await overHttp()).status).toBe(500);
    server.close();
  });

  it('lets nobody set them over HTTP unless allowed', async () => {
    const closed = createBackend();
    const { server, url } = await listen(closed.handle);
    await fetch(`${url}/faults`, { method: 'POST', body: JSON.stringify({ isNetworkCut: true }) });
    server.close();
    // The reply to the POST is not looked at; what counts is that the next query still gets its
    // answer.
    expect(await sendTo(closed)(ME)).toEqual({ data: { me: null } });
  });
});
