/*
 * Answers GraphQL queries on a user's body measurements and saves what the user enters. The
 * records live in `user.body`: values by day, one objective and one starting point. Queries turn
 * the days into a list, newest first, which is paged, cut to seven days or averaged by week or
 * month. Mutations merge the input into the known values with `change` and assign the result only
 * afterwards, so a refused value leaves the record as it was.
 */
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { isRealDay } from '../graphql/scalars';
import type { BodyMeasurementInput } from '../graphql/schemaTypes';
import { page } from '../paging';
import { type BodyValues, bodyParts } from './records';

const DAY = 86_400_000;
/**
 * Holds for kilograms and centimetres alike, and is itself still accepted.
 */
const HIGHEST_VALUE = 999.9;

export const bodyResolvers: Resolvers = {
  User: {
    bodyMeasurements: (user: User, paging) => page(listMeasurements(user), paging),
    // A day arrives as its midnight in UTC, wherever the user is.
    sevenDaysBodyMeasurements: (user: User, { endDate }) => {
      // Both ends count, so 2026-07-07 gives 2026-07-01 to 2026-07-07. Days written as yyyy-MM-dd
      // compare as text in the order of the calendar.
      const [first, last] = [endDate.getTime() - 6 * DAY, endDate.getTime()].map(textOf);
      return listMeasurements(user).filter(({ measurementCalendarDate: day }) => first <= day && day <= last);
    },
    weeklyBodyMeasurements: (user: User) => listPeriods(user, mondayOf),
    monthlyBodyMeasurements: (user: User) => listPeriods(user, day => `${day.slice(0, 7)}-01`),
    bodyObjective: (user: User) => describe(user, 'objective', user.body.objective),
    bodyStartingPoint: (user: User) => describe(user, 'startingPoint', user.body.startingPoint),
  },

  Mutation: {
    saveMyBodyMeasurement(_, { bodyMeasurement, measurementCalendarDate: day }, context) {
      const user = requireUser(context);
      if (!isRealDay(day)) throw badInput(`INVALID_DAY: ${day}`);
      const { [day]: known = {}, ...others } = user.body.measurements;
      const values = change(known, bodyMeasurement);
      // A day whose last value was cleared goes altogether, otherwise it would stay in the lists
      // without any value.
      user.body.measurements = isEmpty(values) ? others : { ...others, [day]: values };
      return user;
    },
    setMyBodyObjective(_, { bodyMeasurement }, context) {
      const user = requireUser(context);
      user.body.objective = change(user.body.objective, bodyMeasurement);
      return user;
    },
    setMyBodyStartingPoint(_, { bodyMeasurement }, context) {
      const user = requireUser(context);
      user.body.startingPoint = change(user.body.startingPoint, bodyMeasurement);
      return user;
    },
  },
};

/** What the input leaves out stays, null clears. */
function change(known: BodyValues, input: BodyMeasurementInput) {
  // The copy matters: the demo user's objective and starting point are shared constants, and an
  // error halfway through the loop must not leave half a change.
  const values = { ...known };
  for (const part of bodyParts) {
    const value = input[part];
    if (value === undefined) continue;
    // Null has to be caught before the range check, because in JavaScript `null >= 0` is true and
    // null would be stored.
    if (value === null) delete values[part];
    else if (value >= 0 && value <= HIGHEST_VALUE) values[part] = value;
    else throw badInput(`INVALID_MEASUREMENT: ${part} ${value}`);
  }
  return values;
}

const isEmpty = (values: BodyValues) => Object.keys(values).length === 0;

/** Its id tells an objective from a day's record: the app keeps one object for each id. */
const describe = ({ id }: User, name: string, values: BodyValues) =>
  isEmpty(values) ? null : { id: `${id}-${name}`, ...values };

/** Newest first. */
const listMeasurements = ({ id, body }: User) =>
  Object.entries(body.measurements)
    .sort(([one], [other]) => (one < other ? 1 : -1))
    .map(([day, values]) => ({ id: `${id}-${day}`, measurementCalendarDate: day, ...values }));

/** For each period with measurements the mean of each value, newest first. */
function listPeriods(user: User, startOf: (day: string) => string) {
  const days = listMeasurements(user);
  // A Set keeps the order of insertion, so the periods come out newest first like the days.
  const starts = [...new Set(days.map(({ measurementCalendarDate }) => startOf(measurementCalendarDate)))];
  return starts.map(start => {
    const inPeriod = days.filter(({ measurementCalendarDate }) => startOf(measurementCalendarDate) === start);
    // Days without this part drop out instead of counting as zero. A part that was not measured in
    // the whole period gets null.
    const means = bodyParts.map(part => [part, meanOf(inPeriod.flatMap(day => day[part] ?? []))]);
    return { periodStartCalendarDate: start, ...Object.fromEntries(means) };
  });
}

/**
 * To one decimal: 70, 71 and 71 give 70.7.
 */
const meanOf = (values: number[]) =>
  values.length > 0 ? Math.round((values.reduce((sum, value) => sum + value, 0) / values.length) * 10) / 10 : null;

const textOf = (time: number) => new Date(time).toISOString().slice(0, 10);

/**
 * `getUTCDay` counts from Sunday as 0, so adding 6 modulo 7 gives the days since Monday: 0 for a
 * Monday, 6 for a Sunday. Wednesday 2026-07-01 goes back 2 days to 2026-06-29.
 */
function mondayOf(day: string) {
  const time = Date.parse(day);
  return textOf(time - ((new Date(time).getUTCDay() + 6) % 7) * DAY);
}
