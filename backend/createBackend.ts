import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { handleIcon } from './catalogue/handleIcon';
import { pictureOf } from './catalogue/pictures';
import { documentOf } from './catalogue/reading';
import { createDatabase } from './database';
import { createFaults, handleFaultRequest } from './faults';
import { createGraphqlServer } from './graphql/createGraphqlServer';
import { createIdentityReader } from './graphql/identity';
import { signPath } from './media/signedUrls';
import { createPhotoFiles } from './photos/photoFiles';
import { createServices } from './services/createServices';
import { createUploads } from './uploads';
import { createAccounts } from './user/accounts';
import { createDeletions } from './user/deletions';
import { createIdentityService } from './user/identityService';

const HOUR = 3_600_000;

/** The app has its own defaults for the rest. */
const remoteValues = {
  WELCOME_VIDEO_POSTSIGNUP_ID: 'welcome',
  WELCOME_VIDEO_POSTSIGNUP_ID_MALE: 'welcome',
};

export type BackendOptions = {
  /** The address under which the app reaches this back end. Media addresses start with it. */
  publicUrl?: string;
  /** Where the links in mails open the app, unless it runs in a browser. */
  appUrl?: string;
  identityProjectId?: string;
  /** Accept unsigned identity tokens. */
  isEmulatorAllowed?: boolean;
  emulatorUrl?: string;
  identityKeysUrl?: string;
  /** Where accounts and data outlive a restart. Without it everything ends with the process. */
  dataFolder?: string;
  /** Signs media addresses. Without it the data's own secret does. */
  mediaSecret?: string;
  now?: () => number;
  /** Lets anyone who reaches the back end make it fail: POST and DELETE on /faults. */
  areFaultsOpen?: boolean;
};

/** A back end of its own: nothing is shared with another one in the same process. */
export function createBackend({
  publicUrl = 'http://localhost:4000',
  appUrl = 'http://localhost:8081',
  identityProjectId = 'demo-halvora',
  isEmulatorAllowed = true,
  emulatorUrl,
  identityKeysUrl,
  dataFolder,
  mediaSecret,
  now = Date.now,
  areFaultsOpen = false,
}: BackendOptions = {}) {
  const database = createDatabase(dataFolder && join(dataFolder, 'database.json'));
  const secret = mediaSecret ?? database.mediaSecret;
  const faults = createFaults();
  const services = createServices({ now, remoteValues });
  const uploads = createUploads(dataFolder && join(dataFolder, 'uploads'));
  const photoFiles = createPhotoFiles({
    database,
    publicUrl,
    secret,
    now,
    folder: dataFolder && join(dataFolder, 'photos'),
  });
  const readIdentity = createIdentityReader(
    { projectId: identityProjectId, isEmulatorAllowed, keysUrl: identityKeysUrl },
    now,
  );
  const identityService = createIdentityService(identityProjectId, emulatorUrl);
  const graphql = createGraphqlServer({
    database,
    faults,
    uploads,
    photoFiles,
    now,
    publicUrl,
    appUrl,
    // The same address for an hour: a video that plays must not start again because its page was refreshed.
    signedAddress: path => publicUrl + signPath(path, secret, { now: now() - (now() % HOUR) }),
    accounts: createAccounts(database, now),
    identityService,
    settleDeletions: createDeletions({ database, uploads, photoFiles, identityService, now }),
    readIdentity,
  });

  return {
    faults,
    database,
    services,
    fetch: graphql.fetch,
    async handle(request: IncomingMessage, response: ServerResponse) {
      if (areFaultsOpen && (await handleFaultRequest(faults, request, response))) return;
      // Loaded late: drawing takes large packages, which the tests of the app do without.
      const { handleMedia } = await import('./media/mediaHandler');
      if (await handleMedia(request, response, { secret, pictureOf, documentOf, now })) return;
      if (await services.handle(request, response)) return;
      if (uploads.handle(request, response) || handleIcon(request, response)) return;
      if (await photoFiles.handle(request, response)) return;
      await graphql(request, response);
    },
    /** Opens the live rooms on a server. */
    async openRooms(server: Server) {
      const { createRoomServer } = await import('./rooms/createRoomServer');
      return createRoomServer(server, { database, readIdentity, now });
    },
    close: database.close,
  };
}

export type Backend = ReturnType<typeof createBackend>;
