import type { ApolloCache, ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { findShownQueries } from '~/core/client/findShownQueries';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { EnrolledProgramsFragment, GET_ENROLLED_PROGRAMS } from '../progressDocuments';
import { ENROLL_TO_PROGRAM_FRAGMENT } from './documents';

/** The lists that screens are showing, each with what it asked for: the cache knows it by that. */
const findShownLists = (client: ApolloClient) =>
  findShownQueries(client, GET_ENROLLED_PROGRAMS).map(query => {
    const { limit, includeEnrolledUserCount = false } = query.variables;
    return { query, variables: { limit, offset: 0, includeEnrolledUserCount } };
  });

/** Keeps the lists of programs in progress that screens are showing in step with what the user does. */
export function useUpdateEnrolledProgramInCache(programId: string | undefined) {
  const client = useApolloClient();
  const hasRefetched = useRef(false);

  /** A session may be marked in a program that the user has just left, or hasn't joined yet. */
  const isJoined = useCallback(
    (cache: ApolloCache) =>
      cache.readFragment({ id: `Program:${programId}`, fragment: ENROLL_TO_PROGRAM_FRAGMENT })?.myEnrollmentStatus ===
      ProgramEnrollmentStatus.Confirmed,
    [programId],
  );

  const updateInCache = useCallback(
    (cache: ApolloCache, action: 'move-to-top' | 'remove') => {
      for (const { variables } of findShownLists(client)) {
        cache.updateQuery({ query: GET_ENROLLED_PROGRAMS, variables }, data => {
          if (!data?.me) return undefined;
          const { enrolledPrograms } = data.me;
          const others = enrolledPrograms.filter(({ id }) => id !== programId);
          if (action === 'remove') return { ...data, me: { ...data.me, enrolledPrograms: others } };
          if (!isJoined(cache)) return undefined;
          const moved =
            enrolledPrograms.find(({ id }) => id === programId) ??
            cache.readFragment({
              id: `Program:${programId}`,
              fragment: EnrolledProgramsFragment,
              fragmentName: 'EnrolledPrograms',
              variables,
            });
          return moved ? { ...data, me: { ...data.me, enrolledPrograms: [moved, ...others] } } : undefined;
        });
      }
    },
    [client, programId, isJoined],
  );

  /** For a program of which the app doesn't know yet what those lists show. Once for each screen. */
  const refetchIfMissing = useCallback(() => {
    if (hasRefetched.current || !isJoined(client.cache)) return;
    for (const { query, variables } of findShownLists(client)) {
      const programs = client.readQuery({ query: GET_ENROLLED_PROGRAMS, variables })?.me?.enrolledPrograms;
      if (!programs || programs.some(({ id }) => id === programId)) continue;
      hasRefetched.current = true;
      // The client tells of a failure.
      query.refetch().catch(() => undefined);
    }
  }, [client, programId, isJoined]);

  return { updateInCache, refetchIfMissing };
}
