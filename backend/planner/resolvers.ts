/*
 * Answers a user's plan day by day and changes it. The plan is one flat list of events on the
 * user, and days are never stored: plannedDay builds them from that list at each read. Every
 * mutation finds the user, replaces the list with a new array and then hands the events concerned
 * to updatedDays, which reads the user again, so the list has to be replaced first. Refused input
 * throws before anything is assigned.
 */
import { randomUUID } from 'node:crypto';
import { addDays, differenceInCalendarDays, formatISO, parseISO } from 'date-fns';
import { cards } from '../catalogue/cards';
import type { PlannerEvent, User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import type { CreatePlannerEventInput, PlannerEventType } from '../graphql/schemaTypes';
import { isValidated } from './isValidated';

/**
 * Counts both ends: 400 days are answered, 401 are refused. It bounds the work, as each day goes
 * through all of the user's events.
 */
const LONGEST_RANGE = 400;

/**
 * Typed as a full Record, so a new event type doesn't compile until it has its name here.
 */
const TYPENAMES: Record<PlannerEventType, string> = {
  PROGRAM: 'PlannerProgramEvent',
  RECIPE: 'PlannerRecipeEvent',
  VIDEO: 'PlannerVideoEvent',
};

export const plannerResolvers: Resolvers = {
  User: {
    plannedEvents: (user: User, { startDay, endDay, type }) => ({
      plannedDays: listDays(startDay, endDay).map(day => plannedDay(user, day, type)),
    }),
  },
  PlannerRecipeEvent: {
    content: ({ contentId }: PlannerEvent) => cards.get(contentId),
  },

  Mutation: {
    createPlannerEvents(_, { input }, context) {
      const user = requireUser(context);
      // All events are read before the list is touched, so one bad event keeps the whole batch
      // out.
      const created = input.events.map(readEvent);
      user.plannerEvents = [...user.plannerEvents, ...created];
      return updatedDays(user, created);
    },
    updatePlannerEvent(_, { input: { eventId, day } }, context) {
      const user = requireUser(context);
      const before = findEvent(user, eventId);
      // The copy keeps the id but is a new object, and the old one keeps its old day. Both are
      // needed below: the filter compares by identity, and updatedDays answers the day left as
      // well as the day reached.
      const after = { ...before, day };
      user.plannerEvents = [...user.plannerEvents.filter(event => event !== before), after];
      return updatedDays(user, [before, after]);
    },
    deletePlannerEvent(_, { input }, context) {
      const user = requireUser(context);
      const deleted = findEvent(user, input.eventId);
      user.plannerEvents = user.plannerEvents.filter(event => event !== deleted);
      return updatedDays(user, [deleted]);
    },
  },
};

function readEvent({ program, recipe, video }: CreatePlannerEventInput): PlannerEvent {
  const planned = { PROGRAM: program, RECIPE: recipe, VIDEO: video };
  const types = (['PROGRAM', 'RECIPE', 'VIDEO'] as const).filter(type => planned[type]);
  // With nothing planned, type and details are undefined, and with two kinds planned the first is
  // taken. The next line refuses both cases.
  const [type] = types;
  const details = planned[type];
  if (types.length !== 1 || !details) throw badInput('Plan one of a program, a recipe and a video');
  // An id without a card has no kind, so it is refused with the same message as a card of another
  // kind.
  if (cards.find(details.contentId)?.kind !== type) throw badInput(`Not a ${type}: ${details.contentId}`);
  return { id: randomUUID(), type, ...details };
}

function findEvent({ plannerEvents }: User, eventId: string) {
  const event = plannerEvents.find(({ id }) => id === eventId);
  if (!event) throw badInput(`Unknown event: ${eventId}`);
  return event;
}

function updatedDays(user: User, changed: PlannerEvent[]) {
  // A move within one day gives that day twice, and the Set keeps it once.
  const days = [...new Set(changed.map(({ day }) => day))];
  return { updatedDays: days.map(day => plannedDay(user, day)) };
}

/** The id is the same whenever the day is read, so that a change of it reaches every page that shows it. */
function plannedDay(user: User, day: string, type?: PlannerEventType | null) {
  // Without a type, events of every type are kept. Those whose card can't be found are dropped
  // here, before isValidated looks the card up.
  const events = user.plannerEvents.filter(
    event => event.day === day && (!type || event.type === type) && cards.find(event.contentId),
  );
  return {
    id: `${user.id}-${day}`,
    day,
    eventsList: events.map(event => ({
      ...event,
      __typename: TYPENAMES[event.type],
      isValidated: isValidated(user, event),
    })),
  };
}

/** Every day from the first to the last, both included. */
function listDays(startDay: string, endDay: string) {
  const start = parseISO(startDay);
  // From the 28th to the 30th the difference is 2, so the length is 3. An end before the start
  // gives zero or less, which becomes an empty list below.
  const length = differenceInCalendarDays(parseISO(endDay), start) + 1;
  if (length > LONGEST_RANGE) throw badInput(`TOO_MANY_DAYS: at most ${LONGEST_RANGE}`);
  return Array.from({ length: Math.max(length, 0) }, (_, index) =>
    formatISO(addDays(start, index), { representation: 'date' }),
  );
}
