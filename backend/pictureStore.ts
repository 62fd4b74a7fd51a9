/*
 * Stores the bytes of pictures under random keys, in a folder or in a map that ends with the
 * process. The ending of a key records the type when a picture is added, and reading derives the
 * type from it again, so no index is needed.
 */
import { randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { badInput } from './graphql/ApiError';

const PICTURE_TYPES = new Map([
  ['image/jpeg', 'jpg'],
  ['image/png', 'png'],
  ['image/webp', 'webp'],
  ['image/heic', 'heic'],
]);

/** Pictures that users send, under keys that can't be guessed. In a folder when there is one, else in memory. */
export function createPictureStore(folder?: string) {
  const files = new Map<string, Buffer>();
  if (folder) mkdirSync(folder, { recursive: true });

  function readBytes(key: string) {
    if (!folder) return files.get(key);
    return existsSync(join(folder, key)) ? readFileSync(join(folder, key)) : undefined;
  }

  return {
    async add(file: Blob) {
      const ending = PICTURE_TYPES.get(file.type);
      // Thrown before the bytes are read, so nothing is stored for a type that is not in the map.
      if (!ending) throw badInput(`INVALID_UPLOAD: "${file.type}" is not a known type of picture`);
      const key = `${randomUUID()}.${ending}`;
      const bytes = Buffer.from(await file.arrayBuffer());
      if (folder) writeFileSync(join(folder, key), bytes);
      else files.set(key, bytes);
      return key;
    },
    read(key: string) {
      // A key is one name with one dot: "../a.jpg" and "a.b.jpg" don't match, and "a.txt" has no
      // known type, so none of them reaches the files.
      const [, ending] = /^[\w-]+\.(\w+)$/.exec(key) ?? [];
      const type = [...PICTURE_TYPES].find(([, known]) => known === ending)?.[0];
      const bytes = type && readBytes(key);
      return bytes ? { type, bytes } : undefined;
    },
    remove(key: string) {
      // With `force`, a missing file is no error, just as deleting an absent key from the map is
      // none.
      if (folder) rmSync(join(folder, key), { force: true });
      else files.delete(key);
    },
  };
}
