/*
 * Starts the back end as a process of its own: it reads flags and environment variables, clears
 * old data if asked, builds the back end and puts an HTTP server in front of it. The data must be
 * cleared before the back end is created on the same folder. Live rooms share the HTTP server's
 * port.
 */
import { rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { createBackend } from './createBackend';

/**
 * A flag wins over its environment variable, which wins over the fixed value.
 */
const { values: flags } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '4000' },
    data: { type: 'string', default: process.env.DATA_FOLDER ?? '.data/backend' },
    fresh: { type: 'boolean', default: false },
  },
});

// `force` keeps a first run, where these don't exist yet, from failing.
if (flags.fresh) {
  // Only what the back end wrote: the folder may hold other things.
  for (const name of ['database.json', 'uploads', 'photos'])
    rmSync(join(flags.data, name), { recursive: true, force: true });
}

/** The identity service's signing keys, for those who run this back end without the emulator. */
const IDENTITY_KEYS_URL = 'https://www.googleapis.com/service_accounts/v1/jwk/securetoken@system.gserviceaccount.com';

const publicUrl = process.env.API_BASE_URL ?? `http://localhost:${flags.port}`;
const emulatorUrl = process.env.FIREBASE_AUTH_EMULATOR_URL ?? 'http://localhost:9099';
const backend = createBackend({
  publicUrl,
  appUrl: process.env.WEB_URL,
  identityProjectId: process.env.FIREBASE_PROJECT_ID,
  isEmulatorAllowed: emulatorUrl !== '',
  emulatorUrl,
  identityKeysUrl: process.env.IDENTITY_KEYS_URL ?? IDENTITY_KEYS_URL,
  dataFolder: flags.data,
  mediaSecret: process.env.MEDIA_SECRET,
  areFaultsOpen: true,
});

const server = createServer((request, response) => {
  // Without this catch a failed request would be an unhandled rejection. The connection is cut
  // because part of the answer may already be out.
  backend.handle(request, response).catch(error => {
    console.error(`${request.method} ${request.url} failed`, error);
    response.destroy();
  });
});

// Attached before `listen`, whose failures arrive as this event and not as an exception.
server.on('error', error => {
  const isTaken = 'code' in error && error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${flags.port} is taken. Choose another one with PORT.` : error);
  process.exit(1);
});

// A failure here is only logged, and plain requests are still answered.
backend.openRooms(server).catch(error => console.error('There are no live rooms', error));

server.listen(Number(flags.port), () => console.log(`The back end answers at ${publicUrl}`));

function end() {
  // Has to come first, as `process.exit` waits for no pending work.
  backend.close();
  process.exit(0);
}

process.on('SIGINT', end);
process.on('SIGTERM', end);
