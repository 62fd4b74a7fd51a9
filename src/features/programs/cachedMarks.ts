import type { ApolloCache } from '@apollo/client';
import { DONE_SESSION_FRAGMENT } from './done/documents';
import { GET_PROGRAM_DONE_SESSIONS } from './enrollment/documents';

/**
 * All sessions of a program with their done marks, or none if the app doesn't know them. With `withPending` also the marks
 * that the server hasn't accepted yet.
 */
export const readCachedMarks = (cache: ApolloCache, programId: string, { withPending = false } = {}) =>
  cache
    .readQuery({ query: GET_PROGRAM_DONE_SESSIONS, variables: { programId } }, withPending)
    ?.program?.weeks.flatMap(({ sessions }) => sessions) ?? [];

export function writeCachedMark(cache: ApolloCache, id: string, isDone: boolean) {
  cache.writeFragment({
    id: `Session:${id}`,
    fragment: DONE_SESSION_FRAGMENT,
    data: { __typename: 'Session', id, isDone },
  });
}

export function markCachedSessionsUndone(cache: ApolloCache, sessions: ReturnType<typeof readCachedMarks>) {
  for (const { id, isDone } of sessions) if (isDone) writeCachedMark(cache, id, false);
}
