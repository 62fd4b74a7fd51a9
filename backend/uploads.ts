/*
 * Serves stored pictures over HTTP and passes on the store's own `add` and `remove`.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { createPictureStore } from './pictureStore';

/** Pictures that whoever knows their address may see. */
export function createUploads(folder?: string) {
  const { add, read, remove } = createPictureStore(folder);
  return {
    add,
    remove,
    /** Answers requests for uploaded files. */
    handle({ url = '' }: IncomingMessage, response: ServerResponse) {
      // `/uploads/ab-1.jpg` gives the key `ab-1.jpg`. A further slash, a second dot or a query
      // doesn't match, and false then leaves the request to the caller.
      const [, key] = /^\/uploads\/([\w-]+\.\w+)$/.exec(url) ?? [];
      if (!key) return false;
      const picture = read(key);
      if (picture)
        response
          .writeHead(200, {
            'content-type': picture.type,
            'content-length': picture.bytes.length,
            'access-control-allow-origin': '*',
          })
          .end(picture.bytes);
      else response.writeHead(404).end();
      return true;
    },
  };
}

export type Uploads = ReturnType<typeof createUploads>;
