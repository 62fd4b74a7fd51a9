import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { randomUUID } from 'expo-crypto';
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange } from '~/core/client/useChange';
import { dateService } from '~/core/dates/dateService';
import type { ActivityKind, ActivitySource } from '~/core/schemaEnums';
import { userSelector } from '~/features/user/userSlice';
import { LOG_ACTIVE_TIME } from './documents';
import { addActiveTime } from './pendingActivitiesSlice';
import { showActiveTimeChanges } from './showActiveTimeChanges';

export type LogActiveTimeInput = {
  activeTimeInSeconds: number;
  activitySource: ActivitySource;
  activityKind: ActivityKind;
  /** Now unless given. */
  date?: Date | string;
  /** The caller takes care of what could not be sent. */
  skipOfflineFallback?: boolean;
  /** The user is told nothing of a refusal. */
  silentErrorHandling?: boolean;
};

/** Not worth a request. */
const LONGEST_IGNORED_TIME = 5;

/** The user waits for the end of a second attempt. */
const LONGEST_SECOND_ATTEMPT = 5000;

type Options = { onActivityTimeRecorded?: (activeTimeInSeconds: number, activityKind: ActivityKind) => void };

/** The one way to record active time. */
export function useLogActiveTime({ onActivityTimeRecorded }: Options = {}) {
  const { cache } = useApolloClient();
  const dispatch = useDispatch();
  const userId = useSelector(userSelector)?.id;
  const [sendActiveTime, { isLoading }] = useChange(LOG_ACTIVE_TIME);

  /** Rejects with the error of the request. Time that could not be sent is in the queue by then. */
  const logActiveTime = useCallback(
    async ({ date, skipOfflineFallback, silentErrorHandling = false, ...entry }: LogActiveTimeInput) => {
      const { activeTimeInSeconds, activityKind } = entry;
      if (activeTimeInSeconds > LONGEST_IGNORED_TIME) {
        const variables = { ...entry, date: date instanceof Date ? date.toISOString() : date };
        const context = { ignoreNetworkError: true, silentErrorHandling, idempotencyKey: randomUUID() };
        let { data, error } = await sendActiveTime(variables, { context });
        // Perhaps only the answer was lost: with the same key the time still counts once.
        if (hasNoAnswer(error)) {
          ({ data, error } = await sendActiveTime(variables, {
            context: { ...context, timeout: LONGEST_SECOND_ATTEMPT },
          }));
        }
        if (hasNoAnswer(error) && !skipOfflineFallback) {
          dispatch(addActiveTime(activeTimeInSeconds, activityKind, userId));
        }
        if (error) throw error;
        // The user has gone meanwhile.
        if (!data) return;
        await showActiveTimeChanges(cache, [
          { addedTime: activeTimeInSeconds, date: dateService.parseDate(date ?? new Date()), activityKind },
        ]);
      }
      onActivityTimeRecorded?.(activeTimeInSeconds, activityKind);
    },
    [cache, dispatch, userId, sendActiveTime, onActivityTimeRecorded],
  );

  return { logActiveTime, loading: isLoading };
}

const hasNoAnswer = (error: unknown) => error !== undefined && !CombinedGraphQLErrors.is(error);
