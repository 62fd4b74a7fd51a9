import { endOfWeek, startOfWeek } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { useAppPlannedEvents } from '~/features/planner/usePlannedEvents';

/** The current week, as "yyyy-MM-dd". */
export function getMySpacePlannerDates(today: string) {
  const date = dateService.parseDate(today);
  const options = { weekStartsOn: 1 } as const;
  return {
    startDay: dateService.formatToCalendarDate(startOfWeek(date, options)),
    endDay: dateService.formatToCalendarDate(endOfWeek(date, options)),
  };
}

/** All that the user has going on. */
export function useMySpace() {
  const today = useRerenderOnDayChange();
  const { startDay, endDay } = getMySpacePlannerDates(today);
  const planner = useAppPlannedEvents(startDay, endDay);

  return {
    planner,
    isFilled: Boolean(planner.daysWithEvent?.length),
    refetch: () => Promise.all([planner.refetch()]),
  };
}
