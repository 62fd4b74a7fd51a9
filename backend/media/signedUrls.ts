import { createHmac, timingSafeEqual } from 'node:crypto';

const SIX_HOURS = 6 * 60 * 60;

/** Adds to a path ("/media/video/squat-360.mp4") until when it may be opened, and the proof that we said so. */
export function signPath(path: string, secret: string, { now = Date.now(), validForSeconds = SIX_HOURS } = {}): string {
  const exp = String(Math.floor(now / 1000) + validForSeconds);
  return `${path}?exp=${exp}&signature=${signatureOf(path, exp, secret)}`;
}

/** Whether the address was signed with this secret and may still be opened. */
export function isSigned({ pathname, searchParams }: URL, secret: string, now = Date.now()): boolean {
  const exp = searchParams.get('exp') ?? '';
  const given = Buffer.from(searchParams.get('signature') ?? '');
  const expected = Buffer.from(signatureOf(pathname, exp, secret));
  return given.length === expected.length && timingSafeEqual(given, expected) && Number(exp) > now / 1000;
}

const signatureOf = (path: string, exp: string, secret: string) =>
  createHmac('sha256', secret)
    .update(`${scopeOf(path)}?exp=${exp}`)
    .digest('hex');

/** What a signature opens: the one file, or all that belongs to a stream. */
const scopeOf = (path: string) => /^\/media\/stream\/[\w-]+\//.exec(path)?.[0] ?? path;
