import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { makeSure } from '~/core/client/askAgain';
import { isWithoutAnswer } from '~/core/client/storedRequests';
import { useChange } from '~/core/client/useChange';
import { getGraphQLSpecificErrors } from '~/core/errors/errorCatalogue';
import type { ActivityKind, ActivitySource } from '~/core/schemaEnums';
import { LOG_ACTIVE_TIME } from './documents';
import { showActiveTimeChanges } from './showActiveTimeChanges';

export type LogActiveTimeInput = {
  activeTimeInSeconds: number;
  activitySource: ActivitySource;
  activityKind: ActivityKind;
  /** Now unless given. */
  date?: Date;
  /** A new one unless given. The same entry that is sent again under its key counts once. */
  idempotencyKey?: string;
};

/** Not worth a request. */
export const LONGEST_IGNORED_TIME = 5;

/** Records active time for a user who waits for it. What is watched goes through the queue instead. */
export function useLogActiveTime() {
  const client = useApolloClient();
  const [sendActiveTime, { isLoading }] = useChange(LOG_ACTIVE_TIME);

  /** Rejects with the error of the request. */
  const logActiveTime = useCallback(
    async ({ date = new Date(), idempotencyKey, ...entry }: LogActiveTimeInput) => {
      const { activeTimeInSeconds: addedTime, activityKind } = entry;
      if (addedTime <= LONGEST_IGNORED_TIME) return;
      const variables = { ...entry, date: date.toISOString() };
      // The form tells them.
      const alreadyHandledErrors = Object.keys(getGraphQLSpecificErrors());
      const context = { ignoreNetworkError: true, alreadyHandledErrors, idempotencyKey };
      const { data, error } = await sendActiveTime(variables, { context });
      if (error) {
        if (isWithoutAnswer(error)) void makeSure(client);
        throw error;
      }
      // Otherwise the user has gone meanwhile.
      if (data) {
        await showActiveTimeChanges(client.cache, [{ addedTime, date, activityKind }]);
      }
    },
    [client, sendActiveTime],
  );

  return { logActiveTime, loading: isLoading };
}
