/*
 * Starts the whole app against the project's backend, served over HTTP from the same process, and
 * refuses consent on the way to the first page. The order matters: the server takes a port, the
 * addresses in `env` are set to it, and only then does the test import the app, so that modules
 * which read `env` on loading get these addresses.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { render, screen, userEvent } from '@testing-library/react-native';
import { createBackend } from '../backend/createBackend';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

let server: Server;

beforeAll(async () => {
  // The toolkit's stand-in reaches no server; it keeps Node's own under this name.
  globalThis.fetch = Reflect.get(globalThis, 'originalfetch') ?? globalThis.fetch;
  const backend = createBackend();
  server = createServer((request, response) => void backend.handle(request, response));
  await new Promise<void>(resolve => server.listen(0, resolve));
  const { port } = server.address() as AddressInfo;
  const { env } = await import('~/platform/env');
  env.API_BASE_URL = `http://localhost:${port}`;
  env.SERVICES_BASE_URL = `http://localhost:${port}/services`;
});

afterAll(() => {
  server.close();
  // `close` refuses new connections but waits for those still busy, which could hold up the end of
  // the run.
  server.closeAllConnections();
});

// The first run on a machine translates the whole app meanwhile.
const START = { timeout: 60_000 };

it('leads a newcomer from the launch over the consent notice to the first page', async () => {
  const { App } = await import('./App');
  render(<App />);

  await userEvent.press(await screen.findByText('Tout refuser', {}, START));

  expect(await screen.findByText('Rejoins la team HALVORA', {}, START)).toBeVisible();
}, 180_000);
