import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { onAnswer } from '~/core/client/outbox';
import { dateService } from '~/core/dates/dateService';
import { recordSilently } from '~/core/errors/recordSilently';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { REPLACE_ALL_MEAL_PLAN_ENROLLMENTS } from '~/features/mealPlans/enrollment/documents';
import { useTodayValidation } from '~/features/planner/useTodayValidation';
import { LOG_DONE_SESSION_ACTIVITY, LOG_FINISHED_PROGRAM_ACTIVITY } from '~/features/programs/done/documents';
import { ENROLL_TO_PROGRAM } from '~/features/programs/enrollment/documents';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { identity } from '~/platform/identity';
import { BATCH_ACTIVE_TIME, LOG_ACTIVE_TIME, LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES } from './documents';
import { myActivityCopy } from './myActivityCopy';
import { type PendingActivitiesState, savePendingActivities } from './savePendingActivities';
import { showActiveTimeChanges } from './showActiveTimeChanges';
import { showNewCounts } from './showNewCounts';

const context = 'Saving pending activity';

/** Sends what waits in the queue, at once and whenever the app comes back to the foreground, and shows what came of it. */
export function useSavePendingActivity() {
  const client = useApolloClient();
  const store = useStore<PendingActivitiesState>();
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const { refreshTodayValidation } = useTodayValidation();
  const markMySpaceFilled = useMarkMySpaceFilled();

  useEffect(() => {
    const onLateAnswer = <Variables extends OperationVariables>(document: TypedDocumentNode<unknown, Variables>) =>
      onAnswer(document, ({ data, isRepeated }) => data && isRepeated && showNewCounts(client));
    const save = () => void savePendingActivities(client, store).catch(recordSilently(context));
    const subscription = AppState.addEventListener('change', state => state === 'active' && save());
    const stops = [
      () => subscription.remove(),
      // Without a network it is the identity service alone that knows who is there.
      identity.onStateChange(save),
      onAnswer(BATCH_ACTIVE_TIME, async ({ variables: { input }, data, isRepeated }) => {
        save();
        // What was fetched since an earlier attempt may hold the time already: the figures are then asked for again.
        if (isRepeated || !data?.batchAddActiveTimes.success) return;
        const changes = input.activeTimes.map(({ seconds: addedTime, date, kind: activityKind }) => ({
          addedTime,
          date: dateService.parseDate(date),
          activityKind,
        }));
        await showActiveTimeChanges(client.cache, changes);
      }),
      onAnswer(LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES, async ({ data }) => {
        save();
        if (!data) return;
        await refreshTodayValidation();
        await showNewCounts(client);
      }),
      onAnswer(ENROLL_TO_PROGRAM, ({ variables: { status }, data }) => {
        if (data && status === ProgramEnrollmentStatus.Confirmed) markMySpaceFilled();
      }),
      onAnswer(REPLACE_ALL_MEAL_PLAN_ENROLLMENTS, ({ data }) => data && markMySpaceFilled()),
      // What followed a session's mark, and found no network then.
      onLateAnswer(LOG_ACTIVE_TIME),
      onLateAnswer(LOG_DONE_SESSION_ACTIVITY),
      onLateAnswer(LOG_FINISHED_PROGRAM_ACTIVITY),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [client, store, refreshTodayValidation, markMySpaceFilled]);

  useEffect(() => {
    if (isAuthenticated) savePendingActivities(client, store).catch(recordSilently(context));
    // What was being written when the user left may have brought their statistics back.
    return () => {
      if (isAuthenticated && !isAuthenticatedSelector(store.getState())) {
        myActivityCopy.remove().catch(recordSilently('Removing the activity of a user who left'));
      }
    };
  }, [client, store, isAuthenticated]);
}
