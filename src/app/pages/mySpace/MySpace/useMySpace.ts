/*
 * Collects the planned events of the current week, the programs, the meal plans and the favorite
 * videos, and derives common loading, error and filled states from them. The planner counts toward
 * isFilled and is refetched with the rest, but its loading and errors are left to the caller.
 */
import { endOfWeek, startOfWeek } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { useMyAppFavoriteVideoContents } from '~/features/favorites/lists/useMyAppFavoriteContents';
import { useMyMealPlansInProgressData } from '~/features/mealPlans/inProgress/useMyMealPlansInProgressData';
import { useAppPlannedEvents } from '~/features/planner/usePlannedEvents';
import { useMyProgramsInProgressData } from '~/features/programs/inProgress/useMyProgramsInProgressData';

/** The current week, as "yyyy-MM-dd". */
export function getMySpacePlannerDates(today: string) {
  const date = dateService.parseDate(today);
  // Weeks run from Monday to Sunday. A Wednesday gives the Monday two days before and the Sunday
  // four days after; a Sunday ends its own week and starts it six days earlier.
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
  const programs = useMyProgramsInProgressData();
  const mealPlans = useMyMealPlansInProgressData();
  const favorites = useMyAppFavoriteVideoContents();
  const lists = [programs.myProgramsInProgress, mealPlans.myMealPlansInProgress, favorites.myFavoriteContents];
  // An empty list is an answer and isn't missing; an undefined one is. Once all three lists are
  // there, neither a refetch nor its failure hides them.
  const isMissing = lists.some(list => !list);

  return {
    planner,
    programs,
    mealPlans,
    favorites,
    isLoading: isMissing && (programs.isLoading || mealPlans.isLoading || favorites.loading),
    // What was seen before is there without a connection, too.
    hasError: isMissing && Boolean(programs.error || mealPlans.error || favorites.error),
    isFilled: [planner.daysWithEvent, ...lists].some(list => list && list.length > 0),
    // Resolves when all four have finished, and rejects as soon as one of them does.
    refetch: () => Promise.all([planner.refetch(), programs.refetch(), mealPlans.refetch(), favorites.refetch()]),
  };
}
