import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Database, User } from '../database';
import { isSigned, signPath } from '../media/signedUrls';
import { createPictureStore } from '../pictureStore';
import { DRAWN_PHOTO } from './storedPhoto';

const PASS_HEADER = 'Photo-Pass';
/** What a pass opens: the photos of one user. */
const PASS_PATH = '/photos/of/';

const HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': PASS_HEADER,
  'Cache-Control': 'no-store',
};

type Options = {
  database: Pick<Database, 'users'>;
  publicUrl: string;
  /** Signs the passes. */
  secret: string;
  now: () => number;
  folder?: string;
};

/** Photos of bodies. Only requests with a pass of their owner get them, and nobody on the way may keep them. */
export function createPhotoFiles({ database, publicUrl, secret, now, folder }: Options) {
  const { add, read, remove } = createPictureStore(folder);

  function findHolder(pass: string | string[] = '') {
    const base = 'http://localhost';
    if (typeof pass !== 'string' || !pass.startsWith(PASS_PATH) || !URL.canParse(pass, base)) return undefined;
    const url = new URL(pass, base);
    if (!isSigned(url, secret, now())) return undefined;
    return database.users.get(decodeURIComponent(url.pathname.slice(PASS_PATH.length)));
  }

  async function load(file: string) {
    if (!DRAWN_PHOTO.test(file)) return read(file);
    // Loaded late, as all that draws.
    const { renderBodyPhoto } = await import('./renderBodyPhoto');
    return { type: 'image/jpeg', bytes: await renderBodyPhoto(file) };
  }

  return {
    add,
    remove,
    addressOf: (file: string) => `${publicUrl}/photos/${file}`,
    /** What opens the user's photos for some hours. */
    headersFor: ({ id }: User) => ({
      [PASS_HEADER]: signPath(PASS_PATH + encodeURIComponent(id), secret, { now: now() }),
    }),
    /** Answers requests for photos and says whether this was one. */
    async handle({ url = '', method, headers }: IncomingMessage, response: ServerResponse) {
      const [, file] = /^\/photos\/([\w-]+\.\w+)$/.exec(url) ?? [];
      if (!file) return false;
      const refuse = (status: number) => response.writeHead(status, HEADERS).end();
      // A browser asks first whether it may send the pass.
      if (method === 'OPTIONS') refuse(204);
      else if (method !== 'GET') refuse(405);
      else {
        const holder = findHolder(headers[PASS_HEADER.toLowerCase()]);
        const isOwn = holder?.transformationPhotos.some(photo => photo.file === file);
        const picture = isOwn ? await load(file) : undefined;
        if (picture) {
          const described = { 'Content-Type': picture.type, 'Content-Length': picture.bytes.length };
          response.writeHead(200, { ...HEADERS, ...described }).end(picture.bytes);
        } else refuse(holder ? 404 : 403);
      }
      return true;
    },
  };
}

export type PhotoFiles = ReturnType<typeof createPhotoFiles>;
