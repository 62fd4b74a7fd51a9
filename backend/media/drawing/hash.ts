import { createHash } from 'node:crypto';

/** Some numbers from 0 to 1, always the same for a key. */
export const hash = (key: string) => Array.from(createHash('sha256').update(key).digest(), byte => byte / 256);
