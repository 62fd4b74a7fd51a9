import { cards } from '../catalogue/cards';
import { programs } from '../catalogue/programs';
import type { PlannerEvent, User } from '../database';
import { dayOf, timeZoneOf } from '../timeZones';

/** Whether the user did on the day what was planned: saw the video, or did a session of the program. */
export function isValidated(user: User, { type, day, contentId, sessionId }: PlannerEvent) {
  const { key } = cards.get(contentId);
  const timeZone = timeZoneOf(user);
  const isThatDay = ({ date }: { date: string }) => dayOf(new Date(date), timeZone) === day;
  const hasDone = (sessionIds: (string | null | undefined)[]) =>
    user.doneSessions.some(done => sessionIds.includes(done.sessionId) && isThatDay(done));

  if (type === 'PROGRAM') return hasDone(programs.get(key).sessions.map(({ id }) => id));
  return hasDone([sessionId]) || user.seenVideos.some(seen => seen.videoId === key && isThatDay(seen));
}
