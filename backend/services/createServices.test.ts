/*
 * Tests the services over real HTTP, with a server on a free local port that passes each request
 * to their handler. One set of services is shared by all the tests, so whatever a test sends stays
 * there for the next ones unless it is cleared.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServices } from './createServices';

const services = createServices({ now: Date.now });
let server: Server;
let address: string;

beforeAll(async () => {
  server = createServer((request, response) => void services.handle(request, response));
  // Port 0 lets the system choose, so the address can be read only once the server listens.
  await new Promise<void>(resolve => server.listen(0, resolve));
  address = `http://localhost:${(server.address() as AddressInfo).port}/services`;
});

afterAll(() => {
  server.close();
  // Connections that `fetch` keeps alive would otherwise hold the server open after `close`.
  server.closeAllConnections();
});

/**
 * Takes the body as text, so that broken JSON can be sent too.
 */
const post = (path: string, body: string) => fetch(`${address}/${path}`, { method: 'POST', body });

it('keeps what it gets until it is cleared', async () => {
  await post('appAnalytics', '[{"name":"first"},{"name":"second"}]');
  // An entry of another service, to show that reading filters by name.
  await post('socialEvents', '[{"name":"other"}]');

  const read = async () => (await fetch(`${address}/received?service=appAnalytics`)).json();
  expect(await read()).toEqual(['first', 'second'].map(name => ({ service: 'appAnalytics', entry: { name } })));
  await fetch(`${address}/received`, { method: 'DELETE' });
  expect(await read()).toEqual([]);
});

// The third body is 1,000,004 bytes with its quotes and brackets, just over the limit of
// 1,000,000.
it.each([
  ['appAnalytics', '{"name":"not a list"}', 400],
  ['appAnalytics', '[{"name":', 400],
  ['appAnalytics', `["${'x'.repeat(1_000_000)}"]`, 413],
  ['constructor', '[]', 404],
  ['links/unknown', '{}', 404],
])('refuses a bad request to %s', async (path, body, status) => {
  expect((await post(path, body)).status).toBe(status);
});

it('serves the news of the day in both languages, with their pictures', async () => {
  const read = async (locale: string) => (await fetch(`${address}/engagement/cards?locale=${locale}`)).json();
  const [english, french] = await Promise.all([read('en'), read('fr')]);
  expect(english[0].title).toBe('The four-week challenge starts');
  expect(french[0].title).toBe('Le défi des quatre semaines commence');
  // Its validity ended before the services started.
  expect(english.map((card: { id: string }) => card.id)).not.toContain('winter-offer');

  // The address is absolute, built from the request's own host, so it can be fetched as it stands.
  const picture = await fetch(english[0].image);
  expect(picture.headers.get('content-type')).toBe('image/jpeg');
});
