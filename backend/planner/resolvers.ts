import { addDays, differenceInCalendarDays, formatISO, parseISO } from 'date-fns';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import type { Resolvers } from '../graphql/resolverTypes';

const LONGEST_RANGE = 400;

export const plannerResolvers: Resolvers = {
  User: {
    plannedEvents: (user: User, { startDay, endDay }: { startDay: string; endDay: string }) => ({
      plannedDays: listDays(startDay, endDay).map(day => plannedDay(user, day)),
    }),
  },
};

/** The id is the same whenever the day is read, so that a change of it reaches every page that shows it. */
function plannedDay(user: User, day: string) {
  return { id: `${user.id}-${day}`, day, eventsList: [] };
}

/** Every day from the first to the last, both included. */
function listDays(startDay: string, endDay: string) {
  const start = parseISO(startDay);
  const length = differenceInCalendarDays(parseISO(endDay), start) + 1;
  if (length > LONGEST_RANGE) throw badInput(`TOO_MANY_DAYS: at most ${LONGEST_RANGE}`);
  return Array.from({ length: Math.max(length, 0) }, (_, index) =>
    formatISO(addDays(start, index), { representation: 'date' }),
  );
}
