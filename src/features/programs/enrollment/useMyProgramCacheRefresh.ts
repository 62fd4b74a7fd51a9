import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { fetchAnew } from '~/core/client/askAgain';
import { MY_PROGRAM_PROGRESS } from '../progressDocuments';

/** What a change of the user's enrolment or done marks means for what the app knows of the program. */
export function useMyProgramCacheRefresh() {
  const client = useApolloClient();

  return useMemo(
    () => ({
      refetchMyProgramProgress: (id: string) => fetchAnew(client, MY_PROGRAM_PROGRESS, { id }),
    }),
    [client],
  );
}
