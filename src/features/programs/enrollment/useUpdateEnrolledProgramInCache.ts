import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { EnrolledProgramsFragment, GET_ENROLLED_PROGRAMS } from '../progressDocuments';

/** Keeps the lists of programs in progress that screens are showing in step with what the user does. */
export function useUpdateEnrolledProgramInCache(programId: string | undefined) {
  const client = useApolloClient();
  const hasRefetched = useRef(false);

  const updateInCache = useCallback(
    (cache: ApolloCache, action: 'move-to-top' | 'remove') => {
      for (const { variables } of client.getObservableQueries([GET_ENROLLED_PROGRAMS])) {
        const { limit, includeEnrolledUserCount = false } = variables as {
          limit: number;
          includeEnrolledUserCount?: boolean;
        };
        const shown = { limit, offset: 0, includeEnrolledUserCount };
        cache.updateQuery({ query: GET_ENROLLED_PROGRAMS, variables: shown }, data => {
          if (!data?.me) return undefined;
          const { enrolledPrograms } = data.me;
          const others = enrolledPrograms.filter(({ id }) => id !== programId);
          if (action === 'remove') return { ...data, me: { ...data.me, enrolledPrograms: others } };
          const moved =
            enrolledPrograms.find(({ id }) => id === programId) ??
            cache.readFragment({
              id: `Program:${programId}`,
              fragment: EnrolledProgramsFragment,
              fragmentName: 'EnrolledPrograms',
              variables: { includeEnrolledUserCount },
            });
          return moved ? { ...data, me: { ...data.me, enrolledPrograms: [moved, ...others] } } : undefined;
        });
      }
    },
    [client, programId],
  );

  /** For a program of which the app doesn't know yet what those lists show. Once for each screen. */
  const refetchIfMissing = useCallback(() => {
    const lists = [...client.getObservableQueries([GET_ENROLLED_PROGRAMS])];
    const isMissing = lists.some(list => {
      const data = list.getCurrentResult().data as { me?: { enrolledPrograms?: { id: string }[] } | null } | undefined;
      return data?.me?.enrolledPrograms && !data.me.enrolledPrograms.some(({ id }) => id === programId);
    });
    if (!isMissing || hasRefetched.current) return;
    hasRefetched.current = true;
    void client.refetchQueries({ include: [GET_ENROLLED_PROGRAMS] });
  }, [client, programId]);

  return { updateInCache, refetchIfMissing };
}
