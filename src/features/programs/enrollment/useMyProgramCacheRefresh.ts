import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { keepOverOlderAnswers } from '~/core/client/keepOverOlderAnswers';
import { MY_PROGRAM_PROGRESS } from '../progressDocuments';
import { GET_PROGRAM_DONE_SESSIONS } from './documents';

/** By program. Who marks one session after the other must not see an older answer take back the last mark. */
const latestRequests = new Map<string, object>();

/** What a change of the user's enrolment or done marks means for what the app knows of the program. */
export function useMyProgramCacheRefresh() {
  const client = useApolloClient();

  return useMemo(
    () => ({
      /** A failure has been told by the client, and the progress stays as it was. */
      async refetchMyProgramProgress(programId: string) {
        const request = { query: MY_PROGRAM_PROGRESS, variables: { id: programId } };
        latestRequests.set(programId, request);
        const answer = await client.query({ ...request, fetchPolicy: 'no-cache' }).catch(() => undefined);
        const data = answer?.data;
        if (!data) return;
        const write = () => {
          if (latestRequests.get(programId) === request) client.writeQuery({ ...request, data });
        };
        write();
        keepOverOlderAnswers(client, write);
      },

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
