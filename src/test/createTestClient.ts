import { createClient } from '~/core/client/createClient';
import { makeUnsignedToken } from '../../backend/graphql/identity';

type Server = { fetch(address: URL, options: RequestInit): Response | Promise<Response> };

/** The app's real client, signed in as "ada", with a server in the same process: a back end, or what a test puts before it. */
export const createTestClient = (server: Server) =>
  createClient({
    identity: {
      currentUser: { uid: 'ada', email: null, providerIds: [] },
      getToken: async () => makeUnsignedToken({ uid: 'ada' }),
    },
    getInstallationId: async () => 'installation',
    getRunningUpdate: async () => null,
    onLocaleChange: async () => {},
    fetch: async (address, options = {}) => server.fetch(new URL(String(address), 'http://backend'), options),
  });
