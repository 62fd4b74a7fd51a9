/*
 * Narrows the planner's events to the kinds handled here and works out how a day or an event
 * stands. Days go through keepHandledEvents first, which also gives each event its type; the other
 * functions take the result. Each status comes from two facts: the isValidated flag, if the event
 * has one, and whether the day lies before today.
 */
import { dateService } from '~/core/dates/dateService';
import { PlannerEventType } from '~/core/schemaEnums';
import type { PlannedDay } from './documents';

/**
 * Serves as the filter as well as the translation: a kind added here is kept by keepHandledEvents
 * and becomes part of PlannerEventTypename.
 */
const typesByTypename = {
  PlannerProgramEvent: PlannerEventType.Program,
  PlannerVideoEvent: PlannerEventType.Video,
  PlannerRecipeEvent: PlannerEventType.Recipe,
} as const;

export type PlannerEventTypename = keyof typeof typesByTypename;

export type HandledPlannerEvent = PlannedDay['eventsList'][number] & { type: PlannerEventType };
export type HandledPlannedDay = Omit<PlannedDay, 'eventsList'> & { eventsList: HandledPlannerEvent[] };

/** "yyyy-MM-dd" → what is planned. Days without events have no entry. */
export type EventsListByDay = { [day: string]: HandledPlannerEvent[] | undefined };

/** Events of any other kind are of a newer server. */
export const keepHandledEvents = (plannedDay: PlannedDay): HandledPlannedDay => ({
  ...plannedDay,
  eventsList: plannedDay.eventsList
    .filter(event => Object.hasOwn(typesByTypename, event.__typename))
    .map(event => ({ ...event, type: typesByTypename[event.__typename] })),
});

/** Recipes are planned, but nobody checks whether they were eaten. */
const isValidatable = (event: HandledPlannerEvent) => 'isValidated' in event;
const isValidated = (event: HandledPlannerEvent) => 'isValidated' in event && event.isValidated;
/**
 * A recipe is neither validated nor missing, so this isn't simply the opposite of isValidated.
 */
const isMissing = (event: HandledPlannerEvent) => isValidatable(event) && !isValidated(event);

/**
 * Comparing text works because "yyyy-MM-dd" sorts like the dates: "2026-03-10" < "2026-03-11".
 * Today itself isn't past.
 */
const isPast = (day: string) => day < dateService.getToday();

export const hasValidatedEvent = ({ eventsList }: HandledPlannedDay) => eventsList.some(isValidated);
/**
 * Can be true together with hasValidatedEvent, when only some of a past day's events were done.
 */
export const hasMissedEvent = ({ day, eventsList }: HandledPlannedDay) => isPast(day) && eventsList.some(isMissing);

export type PlannedDayValidationStatus =
  'DAY_IS_EMPTY' | 'DAY_VALIDATED' | 'DAY_MISSED' | 'DAY_NOT_YET_VALIDATED' | 'DAY_NOT_VALIDATABLE';

/** One validated event is enough for the day. */
export function getPlannedDayValidationStatus(
  day: string,
  eventsListByDay: EventsListByDay,
): PlannedDayValidationStatus {
  const events = eventsListByDay[day];
  if (!events?.length) return 'DAY_IS_EMPTY';
  if (events.some(isValidated)) return 'DAY_VALIDATED';
  // No event is validated at this point, so if none is missing either, only recipes are left.
  if (!events.some(isMissing)) return 'DAY_NOT_VALIDATABLE';
  return isPast(day) ? 'DAY_MISSED' : 'DAY_NOT_YET_VALIDATED';
}

export type EventValidationStatus =
  'EVENT_NOT_VALIDATABLE' | 'EVENT_VALIDATED' | 'EVENT_MISSED' | 'EVENT_NOT_YET_VALIDATED';

export function getEventValidationStatus(event: HandledPlannerEvent): EventValidationStatus {
  // Has to come first: a recipe would otherwise fall through to the last line and count as missed
  // once its day is over.
  if (!isValidatable(event)) return 'EVENT_NOT_VALIDATABLE';
  if (isValidated(event)) return 'EVENT_VALIDATED';
  return isPast(event.day) ? 'EVENT_MISSED' : 'EVENT_NOT_YET_VALIDATED';
}
