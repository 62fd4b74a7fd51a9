import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { fetchAnew } from '~/core/client/askAgain';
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
    await fetchAnew(client, GET_PLANNED_EVENTS_WITHOUT_CONTENTS, { startDay: today, endDay: today });
  }, [client]);

  return { refreshTodayValidation };
}
