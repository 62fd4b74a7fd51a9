/*
 * Turns a publication, which is a number of days from today or "NEXT_YEAR", into a date for one
 * user. The numbers are relative to the current day, so a content with 0 appears at 20:00 today,
 * whatever day it is. The other checks build on publicationDateOf, except isOut, which needs no
 * clock.
 */
import type { Publication } from '../content/types';
import type { Context } from '../graphql/context';
import { addCalendarTime, dayOf, timeOfDay, timeZoneOf } from '../timeZones';

/** Contents appear in the evening, when people plan their next day. */
const HOUR = 20;
const FIRST_DAY_OF_YEAR = '01-04';
const DAYS_OF_NEWNESS = 14;

type Clock = Pick<Context, 'now' | 'user'>;

export function publicationDateOf(publication: Publication | undefined, { now, user }: Clock) {
  if (publication === undefined) return null;
  const timeZone = timeZoneOf({ timezone: user?.timezone ?? null });
  // The day is taken in the user's time zone, since one instant can fall on two dates around the
  // world.
  const today = dayOf(new Date(now()), timeZone);
  if (publication !== 'NEXT_YEAR') {
    return addCalendarTime(timeOfDay(today, HOUR, timeZone), timeZone, { days: publication });
  }
  // When today's date starts with 2030, this gives 2031-01-04 at 20:00 in the user's time zone.
  return timeOfDay(`${Number(today.slice(0, 4)) + 1}-${FIRST_DAY_OF_YEAR}`, HOUR, timeZone);
}

export function isPublished(publication: Publication | undefined, clock: Clock) {
  const date = publicationDateOf(publication, clock);
  // No date means no restriction, so it counts as published. The exact moment of publication
  // counts too.
  return !date || date.getTime() <= clock.now();
}

/** Whether it has been there since yesterday, wherever the user's day begins. */
export const isOut = ({ publication }: { publication: Publication | undefined }) =>
  publication === undefined || (typeof publication === 'number' && publication < 0);

/**
 * Today's content (0) is new from 20:00 on, -13 is still new and -14 no longer is.
 */
export function isNew(publication: Publication | undefined, clock: Clock) {
  return typeof publication === 'number' && publication > -DAYS_OF_NEWNESS && isPublished(publication, clock);
}
