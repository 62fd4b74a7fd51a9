/*
 * Adds a header with the running update's label to requests.
 */
import type { GetRunningUpdate } from '~/platform/updates/types';
import { createHeaderLink } from './headerLink';

/** Tells which over-the-air update sends the request. */
export function createReleaseLink(getRunningUpdate: GetRunningUpdate) {
  let release: string | undefined;

  async function learnRelease() {
    try {
      return (await getRunningUpdate())?.label || 'none';
    } catch {
      return 'unknown';
    }
  }

  return createHeaderLink(async () => {
    // Asked until first settled, then kept for the run, even when it is 'none' or 'unknown'.
    release ??= await learnRelease();
    return { 'x-code-push-release': release };
  });
}
