import { createYoga } from 'graphql-yoga';
import type { Database } from '../database';
import type { Faults } from '../faults';
import { isTimeZone } from '../timeZones';
import type { Context } from './context';
import type { Identity } from './identity';
import { faultsPlugin, idempotencyPlugin, savingPlugin } from './plugins';
import { schema } from './schema';

type Parts = Omit<Context, 'identity' | 'user' | 'locale' | 'viewCounts'> & {
  database: Database;
  faults: Faults;
  readIdentity: (authorization: string | null) => Promise<Identity | undefined>;
};

export function createGraphqlServer({ database, faults, readIdentity, ...shared }: Parts) {
  return createYoga<object, Context>({
    schema,
    async context({ request }) {
      const identity = await readIdentity(request.headers.get('authorization'));
      const user = identity && database.users.get(identity.uid);
      const timezone = request.headers.get('qrn-client-timezone');
      if (user && timezone && timezone !== user.timezone && isTimeZone(timezone)) {
        user.timezone = timezone;
        database.changed();
      }
      const locale = user?.locale ?? (request.headers.get('qrn-locale') === 'en' ? 'en' : 'fr');
      return { ...shared, identity, user, locale, viewCounts: database.viewCounts };
    },
    batching: { limit: 100 },
    landingPage: false,
    plugins: [faultsPlugin(faults), idempotencyPlugin(database.answers), savingPlugin(database.changed)],
  });
}
