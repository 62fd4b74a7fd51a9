/** @jest-environment node */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createBackend } from '../createBackend';
import { makeUnsignedToken } from '../graphql/identity';
import { sendTo, signUp } from '../testing/sendTo';

type Headers = Record<string, string>;
type Photo = { id: string; asset: { url: string }; calendarDateOfTaking: string };

const HOUR = 3_600_000;

/**
 * Serves a backend on a real port, with a clock that the test moves, and signs up two users.
 * `upload` and `list` act as ann; `getHeaders` takes whose pass to fetch, so that a test can try
 * one user's pass on another's photo.
 */
async function start() {
  let now = Date.parse('2026-03-01T12:00:00Z');
  // Handed over as a function, so that `later` also changes the time for a backend that is already
  // running.
  const backend = createBackend({ now: () => now });
  const server = createServer(backend.handle);
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>(resolve => server.listen(0, resolve));
  const { port } = server.address() as AddressInfo;
  await signUp(backend, 'ann');
  await signUp(backend, 'ben');

  // The day serves as key by default, so uploads of different days count as different requests.
  // Passing the same key twice imitates a repeated one.
  async function upload(day: string, key = day) {
    const form = new FormData();
    const query = `mutation ($file: Upload!, $day: String!) {
      addTransformationPhoto(transformationPhotoFile: $file, calendarDateOfTaking: $day) { transformationPhoto { id asset { url } } }
    }`;
    form.set('operations', JSON.stringify({ query, variables: { file: null, day } }));
    // The file is null in the operations; this says that the form's part "0" belongs in its place.
    form.set('map', JSON.stringify({ 0: ['variables.file'] }));
    form.set('0', new Blob(['a body'], { type: 'image/jpeg' }), 'me.jpg');
    // No content type here: `fetch` adds it together with the boundary of the form, which can't be
    // known beforehand.
    const headers = { authorization: `Bearer ${makeUnsignedToken({ uid: 'ann' })}`, 'idempotency-key': key };
    const answer = await (
      await fetch(`http://localhost:${port}/graphql`, { method: 'POST', headers, body: form })
    ).json();
    // Undefined when the mutation failed, which is how a test sees that a day was refused.
    return answer.data?.addTransformationPhoto.transformationPhoto as Photo;
  }
  async function getHeaders(uid: string) {
    const { data } = await sendTo(
      backend,
      uid,
    )<{ me: { encryptedAssetsHeaders: Headers } }>({
      query: '{ me { encryptedAssetsHeaders } }',
    });
    return data?.me.encryptedAssetsHeaders ?? {};
  }
  // Only the path of the address is used, since its host is not the port chosen above.
  const load = (url: string, headers: Headers = {}, method = 'GET') =>
    fetch(`http://localhost:${port}${new URL(url).pathname}`, { method, headers });
  const list = async () => {
    const { data } = await sendTo(
      backend,
      'ann',
    )<{ me: { transformationPhotos: Photo[] } }>({
      query: '{ me { transformationPhotos(limit: 10, offset: 0) { id calendarDateOfTaking } } }',
    });
    return data?.me.transformationPhotos.map(({ calendarDateOfTaking }) => calendarDateOfTaking);
  };
  return {
    backend,
    upload,
    getHeaders,
    load,
    list,
    later: (milliseconds: number) => {
      now += milliseconds;
    },
    close: () => server.close(),
  };
}

it('gives a photo only to its owner, for some hours, and lets nobody keep it', async () => {
  const { upload, getHeaders, load, later, close } = await start();
  const { asset } = await upload('2026-02-01');
  const own = await getHeaders('ann');

  const answer = await load(asset.url, own);
  expect(await answer.text()).toBe('a body');
  expect(answer.headers.get('cache-control')).toBe('no-store');
  const preflight = await load(asset.url, {}, 'OPTIONS');
  // `join` gives the bare name because the pass is a single header.
  expect(preflight.headers.get('access-control-allow-headers')).toBe(Object.keys(own).join());

  const [name, pass] = Object.entries(own)[0];
  // In turn: no pass, a valid pass of somebody who doesn't have this photo, ann's signature under
  // ben's name, and a text that is no pass. Only the second identifies a user, hence 404 there and
  // 403 for the others.
  const refused = [{}, await getHeaders('ben'), { [name]: pass.replace('ann', 'ben') }, { [name]: 'nonsense' }];
  const statuses = await Promise.all(refused.map(async headers => (await load(asset.url, headers)).status));
  expect(statuses).toEqual([403, 404, 403, 403]);
  // Nor as any other upload.
  expect((await load(asset.url.replace('/photos/', '/uploads/'))).status).toBe(404);

  // A pass lasts six hours, so after seven the old one fails while a fresh one still opens the
  // same photo.
  later(7 * HOUR);
  expect((await load(asset.url, own)).status).toBe(403);
  expect((await load(asset.url, await getHeaders('ann'))).status).toBe(200);
  close();
});

it('keeps a photo once when the answer was lost and it is sent again', async () => {
  const { upload, list, close } = await start();
  const photo = await upload('2026-02-01', 'key');
  // Ids are random, so an equal answer means that the second request added nothing.
  expect(await upload('2026-02-01', 'key')).toEqual(photo);
  expect(await list()).toEqual(['2026-02-01']);
  close();
});

it('keeps photos by their day, the newest first', async () => {
  const { backend, upload, list, close } = await start();
  const old = await upload('2025-05-01');
  await upload('2026-02-01');
  // There is no 30 February, and the list below shows that nothing was kept of it.
  expect(await upload('2026-02-30')).toBeUndefined();
  expect(await list()).toEqual(['2026-02-01', '2025-05-01']);

  const change = `mutation ($id: String!, $day: String!) {
    updateTransformationPhoto(transformationPhotoId: $id, calendarDateOfTaking: $day) { transformationPhoto { id } }
  }`;
  // Moves the older photo past the other one, so the order must turn around.
  await sendTo(backend, 'ann')({ query: change, variables: { id: old.id, day: '2026-02-02' } });
  expect(await list()).toEqual(['2026-02-02', '2026-02-01']);

  const remove = { query: 'mutation ($id: String!) { deleteTransformationPhotoById(id: $id) }', variables: old };
  // Ben gets the same answer as for a photo that is gone, but ann's list stays whole.
  expect(await sendTo(backend, 'ben')(remove)).toEqual({ data: { deleteTransformationPhotoById: true } });
  expect(await list()).toHaveLength(2);
  // Two rounds: the second finds no photo and must still succeed.
  for (const _ of 'xx') {
    expect(await sendTo(backend, 'ann')(remove)).toEqual({ data: { deleteTransformationPhotoById: true } });
  }
  expect(await list()).toEqual(['2026-02-01']);
  close();
});
