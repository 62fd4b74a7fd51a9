import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { findShownQueries } from '~/core/client/findShownQueries';
import { refetchAfterChange } from '~/core/client/refetchAfterChange';
import { updatePlannerNotificationsForDays } from '~/notifications/plannerReminders';
import { GET_PLANNED_EVENTS_WITHOUT_CONTENTS, type PlannedDay } from './documents';
import { keepHandledEvents } from './plannedDays';
import { notifSettingSelector } from './plannerEventsSlice';

/** The change itself has succeeded. */
const silently = { ignoreNetworkError: true, silentErrorHandling: true };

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
      const query = GET_PLANNED_EVENTS_WITHOUT_CONTENTS;
      for (const { variables } of findShownQueries(client, query)) {
        const { startDay, endDay } = variables;
        void refetchAfterChange(client, { query, variables: { startDay, endDay }, context: silently });
      }
    },
    [client, store],
  );
}
