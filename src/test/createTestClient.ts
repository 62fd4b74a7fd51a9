import { type ClientOptions, createClient } from '~/core/client/createClient';
import type { ObservedCache } from '~/core/client/observedCache';
import { makeUnsignedToken } from '../../backend/graphql/identity';

type Server = { fetch(address: URL, options: RequestInit): Response | Promise<Response> };

const ada: ClientOptions['identity'] = {
  currentUser: { uid: 'ada', email: null, providerIds: [] },
  getToken: async () => makeUnsignedToken({ uid: 'ada' }),
};

/**
 * The app's real client with a server in the same process: a back end, or what a test puts before it. It is signed in
 * as "ada" unless told otherwise.
 */
export const createTestClient = (server: Server, identity = ada, cache?: ObservedCache) =>
  createClient({
    cache,
    identity,
    getInstallationId: async () => 'installation',
    getRunningUpdate: async () => null,
    onLocaleChange: async () => {},
    fetch: async (address, options = {}) => server.fetch(new URL(String(address), 'http://backend'), options),
  });
