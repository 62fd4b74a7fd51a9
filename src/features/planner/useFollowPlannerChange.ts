import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { askAgain } from '~/core/client/askAgain';
import { updatePlannerNotificationsForDays } from '~/notifications/plannerReminders';
import { GET_PLANNED_EVENTS_WITHOUT_CONTENTS, type PlannedDay } from './documents';
import { keepHandledEvents } from './plannedDays';
import { notifSettingSelector } from './plannerEventsSlice';

/**
 * Gives the function that takes the days that a change has answered with. Their reminders follow, also where no screen
 * shows them. Screens ask again: answers to two changes may come in the other order, and the older one stays.
 */
export function useFollowPlannerChange() {
  const client = useApolloClient();
  const store = useStore<Parameters<typeof notifSettingSelector>[0]>();
  return useCallback(
    (updatedDays: readonly PlannedDay[]) => {
      void updatePlannerNotificationsForDays(
        updatedDays.map(keepHandledEvents),
        notifSettingSelector(store.getState()),
      );
      void askAgain(client, [GET_PLANNED_EVENTS_WITHOUT_CONTENTS]);
    },
    [client, store],
  );
}
