import type { User } from '../database';
import type { PhotoFiles } from '../photos/photoFiles';
import type { StoredRoom } from '../rooms/storedRoom';
import type { Uploads } from '../uploads';
import type { Accounts } from '../user/accounts';
import type { IdentityService } from '../user/identityService';
import { ApiError } from './ApiError';
import type { Identity } from './identity';
import type { Locale } from './schemaTypes';

/** What resolvers work with. Of all users' data they get the caller's only. */
export type Context = {
  /** Set when a valid identity token came along. */
  identity: Identity | undefined;
  /** Set when that identity has signed up. */
  user: User | undefined;
  locale: Locale;
  now: () => number;
  /** The address of this back end as the app reaches it. */
  publicUrl: string;
  /** Where the links in a mail to the caller open the app. */
  appUrl: string;
  /** The full address of a protected medium, which opens for some hours. */
  signedAddress: (path: string) => string;
  accounts: Accounts;
  identityService: IdentityService;
  uploads: Uploads;
  photoFiles: PhotoFiles;
  /** How often each video was watched here, by anybody. */
  viewCounts: Map<string, number>;
  /** Everybody's, by id. */
  rooms: Map<string, StoredRoom>;
};

export function requireIdentity({ identity }: Context): Identity {
  if (!identity) throw new ApiError('UNAUTHENTICATED', { status: 401 });
  return identity;
}

export function requireUser(context: Context): User {
  requireIdentity(context);
  if (!context.user) throw new ApiError('INCOMPLETE_SIGNUP', { status: 401 });
  return context.user;
}
