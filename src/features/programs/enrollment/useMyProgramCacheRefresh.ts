import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { fetchAnew } from '~/core/client/askAgain';
import { MY_PROGRAM_PROGRESS } from '../progressDocuments';
import { GET_PROGRAM_DONE_SESSIONS } from './documents';

/** What a change of the user's enrolment or done marks means for what the app knows of the program. */
export function useMyProgramCacheRefresh() {
  const client = useApolloClient();

  return useMemo(
    () => ({
      refetchMyProgramProgress: (id: string) => fetchAnew(client, MY_PROGRAM_PROGRESS, { id }),

      markCachedSessionsUndone(programId: string) {
        client.cache.updateQuery(
          { query: GET_PROGRAM_DONE_SESSIONS, variables: { programId } },
          data =>
            data?.program && {
              ...data,
              program: {
                ...data.program,
                weeks: data.program.weeks.map(week => ({
                  ...week,
                  sessions: week.sessions.map(session => ({ ...session, isDone: false })),
                })),
              },
            },
        );
      },
    }),
    [client],
  );
}
