/*
 * Puts the pages in front of a plain handler on a real HTTP server and reads the reply with
 * `fetch`: for a known path, for one named in `redirectTo`, and for an unknown one that falls
 * through.
 */
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

const answerForWebApp = require('./webAppPages');

it.each([
  ['/privacy-policy', 'Privacy policy'],
  ['/loginWithCustomToken?redirectTo=%2Fvouchers%2Fbuy&token=a.b', 'Gift vouchers'],
  ['/training?tab=1', 'the app'],
])('answers %s with %s', async (path, text) => {
  const server = createServer(answerForWebApp((_: unknown, response: ServerResponse) => response.end('the app')));
  // Port 0 takes any free port, which `address` knows only once the server listens.
  await new Promise<void>(resolve => server.listen(0, resolve));
  const { port } = server.address() as AddressInfo;
  const answer = await (await fetch(`http://localhost:${port}${path}`)).text();
  server.close();
  expect(answer).toContain(text);
});
