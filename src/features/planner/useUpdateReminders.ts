import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { updatePlannerNotificationsForDays } from '~/notifications/plannerReminders';
import type { PlannedDay } from './documents';
import { keepHandledEvents } from './plannedDays';
import { notifSettingSelector } from './plannerEventsSlice';

/** Gives the function that takes the days that a change has answered with: no screen may show them. */
export function useUpdateReminders() {
  const store = useStore<Parameters<typeof notifSettingSelector>[0]>();
  return useCallback(
    (updatedDays: readonly PlannedDay[]) =>
      void updatePlannerNotificationsForDays(
        updatedDays.map(keepHandledEvents),
        notifSettingSelector(store.getState()),
      ),
    [store],
  );
}
