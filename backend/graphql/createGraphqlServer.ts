/*
 * Builds the GraphQL server and the context that resolvers work with. The token gives the
 * identity, the identity finds the user, and the headers fill in time zone, locale and app
 * address. Plugins around the execution inject faults, replay repeated mutations and save.
 */
import { createYoga } from 'graphql-yoga';
import type { Database } from '../database';
import type { Faults } from '../faults';
import { isTimeZone } from '../timeZones';
import type { SettleDeletions } from '../user/deletions';
import type { Context } from './context';
import type { Identity } from './identity';
import { faultsPlugin, idempotencyPlugin, savingPlugin } from './plugins';
import { schema } from './schema';

type Parts = Omit<Context, 'identity' | 'user' | 'locale' | 'viewCounts' | 'rooms'> & {
  database: Database;
  faults: Faults;
  settleDeletions: SettleDeletions;
  readIdentity: (authorization: string | null) => Promise<Identity | undefined>;
};

export function createGraphqlServer({ database, faults, settleDeletions, readIdentity, ...shared }: Parts) {
  return createYoga<object, Context>({
    schema,
    async context({ request }) {
      // No header means an anonymous caller, while a bad token throws and no context is made.
      const identity = await readIdentity(request.headers.get('authorization'));
      // Comes before the lookup, so that a user already removed by this call isn't found.
      settleDeletions(identity);
      const user = identity && database.users.get(identity.uid);
      const timezone = request.headers.get('qrn-client-timezone');
      if (user && timezone && timezone !== user.timezone && isTimeZone(timezone)) {
        user.timezone = timezone;
        // Needed here because a query can bring a new time zone, and the plugin saves after
        // mutations only.
        database.changed();
      }
      // The stored locale wins over the header, of which only exactly "en" counts: "en-US" gives
      // "fr".
      const locale = user?.locale ?? (request.headers.get('qrn-locale') === 'en' ? 'en' : 'fr');
      return {
        ...shared,
        // A browser says from which address the app runs.
        appUrl: request.headers.get('origin') ?? shared.appUrl,
        identity,
        user,
        locale,
        viewCounts: database.viewCounts,
        rooms: database.rooms,
      };
    },
    batching: { limit: 100 },
    landingPage: false,
    plugins: [faultsPlugin(faults), idempotencyPlugin(database.answers), savingPlugin(database.changed)],
  });
}
