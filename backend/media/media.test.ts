/** @jest-environment node */
import { createServer, type Server } from 'node:http';
import sharp from 'sharp';
import type { Picture } from '../content/types';
import { handleMedia } from './mediaHandler';
import { signPath } from './signedUrls';

const secret = 'a secret of this test';
const video = '/media/video/squat-360.mp4';
const picture: Picture = { icons: ['avocado', 'egg'], colors: ['#CFE9E4', '#4F9390'] };

let server: Server;
let get: (path: string, headers?: Record<string, string>) => Promise<Response>;

// Goes through a real server, so that status, headers and bytes are checked as a browser gets
// them.
beforeAll(async () => {
  server = createServer(async (request, response) => {
    const isMedia = await handleMedia(request, response, {
      secret,
      pictureOf: key => (key === 'toast' ? picture : undefined),
      documentOf: key =>
        key === 'guide-fr' ? { title: 'Guide', picture, pages: ['<p>Un</p>', '<p>Deux</p>'] } : undefined,
    });
    // `handleMedia` leaves the response alone when it returns false. No media answer uses 418, so
    // this status proves that a request was passed on.
    if (!isMedia) response.writeHead(418).end();
  });
  // Port 0 takes any free port, which is known only once the server listens.
  await new Promise<void>(done => server.listen(0, done));
  const address = server.address();
  if (!address || typeof address === 'string') throw new Error('The server has no port');
  get = (path, headers) => fetch(`http://localhost:${address.port}${path}`, { headers });
});

afterAll(() => server.close());

// The replacements change an address after it was signed: "exp=9" puts a digit before the expiry,
// which makes it later but no longer fits the signature. "..%2F" stays encoded in the path, so it
// matches no key and gives 404 although its signature is right.
it.each([
  ['signed', signPath(video, secret), 200],
  ['not signed', video, 403],
  ['signed with another secret', signPath(video, 'other'), 403],
  ['signed for another film', signPath(video, secret).replace('squat', 'lunge'), 403],
  ['prolonged', signPath(video, secret).replace('exp=', 'exp=9'), 403],
  ['expired', signPath(video, secret, { validForSeconds: -1 }), 403],
  ['of no film', signPath('/media/video/..%2Fpictures.mp4', secret), 404],
  ['of no medium', '/graphql', 418],
])('answers an address that is %s', async (_, path, status) => {
  expect((await get(path)).status).toBe(status);
});

it('sends the part of a film that a player asks for', async () => {
  const address = signPath(video, secret);
  const whole = Buffer.from(await (await get(address)).arrayBuffer());
  const size = whole.length;

  // The last byte is `size - 1`: an end beyond it is cut back to it, and "-10" counts from the
  // end.
  for (const [range, start, end] of [
    ['bytes=0-1', 0, 1],
    [`bytes=${size - 5}-`, size - 5, size - 1],
    ['bytes=-10', size - 10, size - 1],
    [`bytes=100-${size * 2}`, 100, size - 1],
  ] as const) {
    const response = await get(address, { range });
    expect(response.status).toBe(206);
    expect(response.headers.get('content-range')).toBe(`bytes ${start}-${end}/${size}`);
    expect(Buffer.from(await response.arrayBuffer()).equals(whole.subarray(start, end + 1))).toBe(true);
  }
  // The first byte after the end: there is nothing to send.
  expect((await get(address, { range: `bytes=${size}-` })).status).toBe(416);
});

it('opens a whole stream, and nothing else, with the signature of its beginning', async () => {
  const start = signPath('/media/stream/yoga-30/master.m3u8', secret);
  const folder = '/media/stream/yoga-30/';
  // In a playlist the lines without "#" are addresses, here relative to the folder of the stream.
  const readAddresses = async (path: string) => (await (await get(path)).text()).match(/^[^#].*$/gm) ?? [];

  // The master list names further lists, and the first of those names the pieces. They open as
  // they stand in the lists, while the same folder without a signature, or another stream with
  // this one, is refused.
  const [best] = await readAddresses(start);
  const pieces = await readAddresses(folder + best);
  // Rounds of three pieces, 4 s each.
  expect(pieces).toHaveLength(9);
  expect((await get(folder + pieces[0])).headers.get('content-type')).toBe('video/mp4');
  expect((await get(start.replace('yoga', 'boxing'))).status).toBe(403);
  expect((await get(`${folder}360-0.m4s`)).status).toBe(403);
});

it('draws a picture at the size asked, once for a browser that has it', async () => {
  const response = await get('/media/picture/appListUrl/toast.webp');
  expect(await sharp(await response.arrayBuffer()).metadata()).toMatchObject({
    format: 'webp',
    width: 720,
    height: 540,
  });

  // Sending the ETag back stands for a browser that still has the picture.
  const again = await get('/media/picture/appListUrl/toast.webp', {
    'if-none-match': response.headers.get('etag') ?? '',
  });
  expect(again.status).toBe(304);
  // The key exists, so only the size can be the reason for 404: every object inherits a
  // `toString`, but it is no size.
  expect((await get('/media/picture/toString/toast.jpg')).status).toBe(404);
});

it('makes a PDF to save under the name asked', async () => {
  // The name is added after signing, so the signature doesn't depend on it.
  const response = await get(`${signPath('/media/file/guide-fr.pdf', secret)}&download=Idées.pdf`);
  expect(response.headers.get('content-disposition')).toBe("attachment; filename*=UTF-8''Id%C3%A9es.pdf");
  // Latin-1 turns each byte into one character, so a pattern can search the binary file. "/Count
  // 2" stands for the two pages of the guide.
  const pdf = Buffer.from(await response.arrayBuffer()).toString('latin1');
  expect(pdf).toMatch(/^%PDF-1.4.*\/Count 2 .*%%EOF\n$/s);
});
