import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { dateService } from '~/core/dates/dateService';
import { GET_PLANNED_EVENTS_WITHOUT_CONTENTS } from './documents';

type StoredDay = { day: string; eventsList: readonly unknown[] };

/** The planned days that the app has asked for, whatever for. */
export function getPlannedDaysFromCache(cache: ApolloCache): StoredDay[] {
  const entities = cache.extract() as Record<string, StoredDay>;
  return Object.entries(entities).flatMap(([id, entity]) => (id.startsWith('PlannedDay:') ? entity : []));
}

/** Gives the function to call when the server may have ticked off something that was planned for today. */
export function useTodayValidation() {
  const client = useApolloClient();

  const refreshTodayValidation = useCallback(async () => {
    const today = dateService.getToday();
    const plannedToday = getPlannedDaysFromCache(client.cache).find(({ day }) => day === today);
    if (!plannedToday?.eventsList.length) return;
    try {
      await client.query({
        query: GET_PLANNED_EVENTS_WITHOUT_CONTENTS,
        variables: { startDay: today, endDay: today },
        fetchPolicy: 'network-only',
      });
    } catch {
      // The client has told the user, and what was done is done all the same.
    }
  }, [client]);

  return { refreshTodayValidation };
}
