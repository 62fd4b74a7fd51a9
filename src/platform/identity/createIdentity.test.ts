import type { Identity } from './types';

jest.unmock('~/platform/identity');
jest.mock('~/platform/env', () => ({ env: { FIREBASE_API_KEY: 'key', FIREBASE_PROJECT_ID: 'project' } }));

const answer = jest.fn<Response, []>();
globalThis.fetch = async () => answer();

/** The identity service of a new run of the app. */
function start() {
  let identity: Identity | undefined;
  jest.isolateModules(() => {
    identity = require('.').identity;
  });
  if (!identity) throw new Error('No identity service');
  return identity;
}

it('remembers the user also when the service is down at the next start', async () => {
  const account = { idToken: 'e30.e30.', refreshToken: 'refresh', expiresIn: '3600', users: [{ localId: 'ada' }] };
  answer.mockImplementation(() => Response.json(account));
  await start().signInWithPassword('ada@halvora.example', 'a good password');

  answer.mockImplementation(() => Response.json({ error: { message: 'UNAVAILABLE' } }, { status: 503 }));
  const identity = start();
  await identity.whenReady();

  expect(identity.currentUser?.uid).toBe('ada');
  expect(await identity.getToken()).toBe('e30.e30.');
});
