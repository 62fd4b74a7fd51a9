import type { ApolloCache, ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { askAgain } from '~/core/client/askAgain';
import { findShownQueries } from '~/core/client/findShownQueries';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { EnrolledProgramsFragment, GET_ENROLLED_PROGRAMS } from '../progressDocuments';
import { ENROLL_TO_PROGRAM_FRAGMENT } from './documents';

/** What the lists that screens are showing have asked for: the cache knows them by that. */
const findShownLists = (client: ApolloClient) =>
  findShownQueries(client, GET_ENROLLED_PROGRAMS).map(({ variables: { limit, includeEnrolledUserCount = false } }) => ({
    limit,
    offset: 0,
    includeEnrolledUserCount,
  }));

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
      for (const variables of findShownLists(client)) {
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
    const isMissing = findShownLists(client).some(variables => {
      const programs = client.readQuery({ query: GET_ENROLLED_PROGRAMS, variables })?.me?.enrolledPrograms;
      return programs?.every(({ id }) => id !== programId);
    });
    if (!isMissing) return;
    hasRefetched.current = true;
    void askAgain(client, [GET_ENROLLED_PROGRAMS]);
  }, [client, programId, isJoined]);

  return { updateInCache, refetchIfMissing };
}
