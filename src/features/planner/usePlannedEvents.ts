import { useQuery } from '@apollo/client/react';
import { endOfMonth, startOfMonth } from 'date-fns';
import { useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { dateService } from '~/core/dates/dateService';
import { updatePlannerNotificationsForDays } from '~/notifications/plannerReminders';
import { useUpToDatePlannerNotifications } from '~/notifications/useUpToDatePlannerNotifications';
import { GET_PLANNED_EVENTS_WITHOUT_CONTENTS } from './documents';
import { type EventsListByDay, hasMissedEvent, hasValidatedEvent, keepHandledEvents } from './plannedDays';
import { notifSettingSelector } from './plannerEventsSlice';

type Options = Pick<useQuery.Options, 'fetchPolicy'>;

/** What is planned from one day to another, both included ("yyyy-MM-dd"). */
export function usePlannedEvents(startDay: string, endDay: string, options?: Options) {
  const { data, loading, error, refetch } = useQuery(GET_PLANNED_EVENTS_WITHOUT_CONTENTS, {
    ...options,
    variables: { startDay, endDay },
  });
  const plannedDays = data?.me?.plannedEvents.plannedDays;
  const today = dateService.getToday();

  const rawHandledPlannedDays = useMemo(() => plannedDays?.map(keepHandledEvents), [plannedDays]);
  const derived = useMemo(() => {
    const days = rawHandledPlannedDays?.filter(({ eventsList }) => eventsList.length > 0);
    const eventsListByDay: EventsListByDay = Object.fromEntries(
      (days ?? []).map(({ day, eventsList }) => [day, eventsList]),
    );
    const validatedDays = (days ?? []).filter(hasValidatedEvent).map(({ day }) => day);
    return { days, eventsListByDay, validatedDays, daysWithEvent: days?.map(({ day }) => day) };
  }, [rawHandledPlannedDays]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: at midnight a day becomes a missed one
  const notValidatedDays = useMemo(
    () => (derived.days ?? []).filter(hasMissedEvent).map(({ day }) => day),
    [derived, today],
  );

  const { eventsListByDay, validatedDays, daysWithEvent } = derived;
  return {
    rawHandledPlannedDays,
    eventsListByDay,
    validatedDays,
    notValidatedDays,
    daysWithEvent,
    hasData: rawHandledPlannedDays !== undefined,
    loading,
    error,
    refetch,
  };
}

/** The same for the screens of the app: it also keeps the reminders in step with what is planned. */
export function useAppPlannedEvents(startDay: string, endDay: string, options?: Options) {
  const plannedEvents = usePlannedEvents(startDay, endDay, options);
  const { rawHandledPlannedDays } = plannedEvents;
  const settings = useSelector(notifSettingSelector);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the hook below answers changed settings
  useEffect(() => {
    if (rawHandledPlannedDays) void updatePlannerNotificationsForDays(rawHandledPlannedDays, settings);
  }, [rawHandledPlannedDays]);
  useUpToDatePlannerNotifications(rawHandledPlannedDays);
  return plannedEvents;
}

/** The days to ask for while a month calendar is shown: those of the month that it shows. */
export function usePlannerPlannedEventsConfig(focusedDay?: string) {
  const [focusedDate, setFocusedMonthStartDate] = useState(() =>
    focusedDay ? dateService.parseDate(focusedDay) : new Date(),
  );
  return {
    plannerEventsMinDay: dateService.formatToCalendarDate(startOfMonth(focusedDate)),
    plannerEventsMaxDay: dateService.formatToCalendarDate(endOfMonth(focusedDate)),
    setFocusedMonthStartDate,
  };
}
