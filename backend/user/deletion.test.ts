/** @jest-environment node */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Backend, createBackend } from '../createBackend';
import { makeUnsignedToken } from '../graphql/identity';
import { type Request, sendTo } from '../testing/sendTo';

const DAY = 86_400_000;
const SIGN_UP = `mutation ($code: String) {
  createUser(createUserData: {
    firstName: "Alex", isNewsletterActivated: true, locale: en, campaignAttribution: { source: "referral", content: $code }
  }) { id }
}`;
const REQUEST_DELETION = 'mutation { requestMyDeletion { success } }';
const ASK = '{ me { id } }';

/**
 * Each start() adds its own clean-up; splice empties the list, so no clean-up runs again after a
 * later test.
 */
const ends: (() => void)[] = [];
afterEach(() => {
  for (const end of ends.splice(0)) end();
});

/** A back end whose clock stands, with its data on the disk. */
function start() {
  // An object rather than a number, so that a test can move the time that the back end reads
  // through its closure.
  const clock = { now: Date.parse('2026-03-02T12:00:00Z') };
  const dataFolder = mkdtempSync(join(tmpdir(), 'halvora-'));
  const backend = createBackend({ now: () => clock.now, dataFolder });
  // The back end is closed first, so that it no longer uses the folder when that goes.
  ends.push(() => {
    backend.close();
    rmSync(dataFolder, { recursive: true });
  });

  /** Sends with a token of today, for somebody who signed in at the time given. */
  const sendAs = (uid: string, signedInAt: number, request: Request, headers: Record<string, string> = {}) => {
    // The expiry follows the clock while the sign-in time is given, so a token can be valid today
    // and still stem from a sign-in before the deletion request.
    const token = makeUnsignedToken({ uid, signedInAt, expiresAt: clock.now + 3_600_000 });
    return sendTo(backend, uid, { authorization: `Bearer ${token}`, ...headers })(request);
  };
  const readDisk = () => {
    backend.close();
    const files = readdirSync(dataFolder, { recursive: true, encoding: 'utf8' });
    return { files, database: readFileSync(join(dataFolder, 'database.json'), 'utf8') };
  };
  return { backend, clock, sendAs, readDisk };
}

/**
 * A multipart GraphQL upload: the operations carry null where the file belongs, and the map says
 * that part "0" goes to variables.file.
 */
async function sendPicture(backend: Backend, authorization: string) {
  const form = new FormData();
  const query = 'mutation ($file: Upload) { updateUser(updateUserData: { profilePictureFile: $file }) { id } }';
  form.append('operations', JSON.stringify({ query, variables: { file: null } }));
  form.append('map', '{ "0": ["variables.file"] }');
  form.append('0', new File(['picture'], 'me.png', { type: 'image/png' }));
  await backend.fetch('http://localhost/graphql', { method: 'POST', headers: { authorization }, body: form });
}

it('leaves nothing of a user 30 days after the request, and lets the address sign up anew', async () => {
  const { backend, clock, sendAs, readDisk } = start();
  // A day before the request. Zelda's later calls with this time are no new sign-in, so they do
  // not withdraw the deletion.
  const signedInAt = clock.now - DAY;
  await sendAs('ada', signedInAt, { query: SIGN_UP });
  await sendAs('ada', signedInAt, { query: 'mutation { joinReferralProgram { user { referralCode } } }' });
  // Zelda signs up with Ada's code, so that Ada's referrals point to her and the removal has
  // something to clear there.
  const code = backend.database.users.get('ada')?.referralCode;
  await sendAs('zelda', signedInAt, { query: SIGN_UP, variables: { code } }, { 'idempotency-key': 'once' });
  await sendAs('zelda', signedInAt, { query: 'mutation { createRoom { id } }' });
  const expiresAt = clock.now + DAY;
  await sendPicture(backend, `Bearer ${makeUnsignedToken({ uid: 'zelda', signedInAt, expiresAt })}`);
  expect(readDisk().files).toContainEqual(expect.stringMatching(/\.png$/));
  expect(await sendAs('zelda', signedInAt, { query: REQUEST_DELETION })).toEqual({
    data: { requestMyDeletion: { success: true } },
  });

  // A phone that is still signed in goes on, and changes nothing.
  clock.now += 30 * DAY - 1000;
  // One second is left of the 30 days, so the account still answers.
  expect(await sendAs('zelda', signedInAt, { query: ASK })).toEqual({ data: { me: { id: 'zelda' } } });

  // Now exactly 30 days have passed, which is already due. Deletions are settled before any
  // request, so Ada's is enough to remove Zelda.
  clock.now += 1000;
  const { data } = await sendAs('ada', signedInAt, { query: '{ me { referrals { referredUserFirstname } } }' });
  // The referral itself stays with Ada; only its link to the friend is gone, hence the null name.
  expect(data).toEqual({ me: { referrals: [{ referredUserFirstname: null }] } });
  const { files, database } = readDisk();
  expect(files).not.toContainEqual(expect.stringMatching(/\.png$/));
  expect(database).not.toMatch(/zelda/i);

  await sendAs('zelda', clock.now, { query: SIGN_UP });
  expect(await sendAs('zelda', clock.now, { query: ASK })).toEqual({ data: { me: { id: 'zelda' } } });
});

// After 29 days the new sign-in withdraws the request. After 30 the removal comes first, so
// Zelda's own request finds her account gone.
it.each([
  ['who signs in within 30 days', 29 * DAY, 'zelda'],
  ['not who signs in later', 30 * DAY, undefined],
])('keeps %s', async (_, delay, expected) => {
  const { backend, clock, sendAs } = start();
  await sendAs('zelda', clock.now - DAY, { query: SIGN_UP });
  await sendAs('zelda', clock.now - DAY, { query: REQUEST_DELETION });

  clock.now += delay;
  await sendAs('zelda', clock.now, { query: ASK });
  // Long past the limit, a request from nobody in particular settles deletions again. A request
  // that was only postponed, not withdrawn, would remove the account here.
  clock.now += 300 * DAY;
  await sendTo(backend)({ query: ASK });
  expect(backend.database.users.get('zelda')?.id).toBe(expected);
});
