import type { ApolloCache } from '@apollo/client';
import { readCachedMarks } from '../cachedMarks';
import type { OpenProgram } from '../ProgramContext';
import { getIsSessionRequired } from '../programProgression';
import type { OpenSession } from '../SessionContext';

/**
 * Whether the program is finished once this session is done, and no longer when that is taken back: every other session
 * that counts is done, in whatever order, and none is still to be published.
 */
export function decidesProgramsEnd(
  cache: ApolloCache,
  { id, expectedRegularSessionCount }: OpenProgram,
  session: OpenSession,
) {
  if (!getIsSessionRequired(session)) return false;
  const sessions = readCachedMarks(cache, id, { withPending: true });
  const doneOthers = sessions.filter(other => other.id !== session.id && other.isDone && getIsSessionRequired(other));
  return doneOthers.length + 1 >= expectedRegularSessionCount;
}
