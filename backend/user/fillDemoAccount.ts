/*
 * Fills a new user with an invented past and a planned fortnight. It walks day by day up to now,
 * lets moodOf and chance decide what was done, and records sessions and habits through logSession
 * and watch. The walk must come first, because joinPrograms and the planner build on the program
 * it ends in and on those it finished. Chance depends on its seed alone, so the same moment and
 * time zone give the same pattern of activity.
 */
import { randomUUID } from 'node:crypto';
import { fillDemoBody } from '../body/fillDemoBody';
import { cardOf } from '../catalogue/cards';
import { mealPlans } from '../catalogue/mealPlans';
import { type Program, programs, type Session } from '../catalogue/programs';
import { type Video, videos } from '../catalogue/videos';
import { FAVORITES, HABITS, PLANNED_WEEK, PROGRAMS, SESSION_HOURS } from '../content/demoAccount';
import type { PlannerEvent, User } from '../database';
import { fillDemoPhotos } from '../photos/fillDemoPhotos';
import { chooseSubsequentPrograms } from '../programs/chooseSubsequentPrograms';
import { fillDemoReferral } from '../referral/fillDemoReferral';
import { dayOf, timeOfDay, timeZoneOf } from '../timeZones';

const DAY = 86_400_000;
const DAYS_OF_HISTORY = 550;

/** A year and a half of training that ends now, and plans for this week and the next. */
export function fillDemoAccount(user: User, now: number) {
  const timeZone = timeZoneOf(user);
  // The user's calendar day, held as midnight UTC. Steps of DAY then stay on midnights whatever
  // the local clock changes, and the UTC getters give the right weekday.
  const today = Date.parse(dayOf(new Date(now), timeZone));
  const thisWeek = weekOf(today);
  let programCount = 0;
  let program = programs.get(PROGRAMS[0]);

  // Does the first session not yet done. After the last one the program is finished and the next
  // in PROGRAMS begins, starting over at the end of the list.
  function train(date: Date) {
    const session = program.sessions.find(({ id }) => !user.doneSessionIds.includes(id));
    if (!session) return;
    logSession(user, session, date);
    if (session !== program.sessions.at(-1)) return;
    user.finishedPrograms.push({ programId: program.id, date: date.toISOString() });
    programCount++;
    program = programs.get(PROGRAMS[programCount % PROGRAMS.length]);
    // A program can come round again. Were its ids still marked as done, train would find no
    // session and the history would stop there.
    user.doneSessionIds = user.doneSessionIds.filter(doneId => !program.sessions.some(({ id }) => id === doneId));
  }

  for (let day = today - DAYS_OF_HISTORY * DAY; day <= today; day += DAY) {
    const mood = moodOf(day, thisWeek - weekOf(day));
    const weekday = new Date(day).getUTCDay();
    const at = (hour: number) => timeOfDay(textOf(day), hour, timeZone);
    // Keeps out what today still has to come: at noon, a habit meant for 18 is not recorded.
    const isPast = (hour: number) => at(hour).getTime() < now;

    const sessionHour = SESSION_HOURS.get(weekday);
    // Chance stays below 1, so a mood of 1 means training for certain and a mood of 0 means none.
    if (sessionHour && isPast(sessionHour) && chance(day) < mood.training) train(at(sessionHour));

    for (const habit of HABITS) {
      const isMeant = habit.weekday === weekday && (!habit.season || habit.season === seasonOf(day));
      // Whole hours lie 10 apart in the seed, which leaves seed + 1 free for the duration drawn
      // below.
      const seed = day + habit.hour * 10;
      if (!isMeant || !isPast(habit.hour) || chance(seed) >= mood.leisure) continue;
      if ('video' in habit) watch(user, [videos.get(habit.video)], at(habit.hour));
      else {
        // Between 0.7 and 1.3 times the usual length, in whole minutes: 40 minutes become 28 to
        // 52, stored as 1680 to 3120 seconds.
        const seconds = Math.round(habit.minutes * (0.7 + 0.6 * chance(seed + 1))) * 60;
        const date = at(habit.hour).toISOString();
        user.activeTimes.push({ date, seconds, kind: habit.kind, source: 'MANUAL_INPUT' });
      }
    }
  }

  user.createdAt = new Date(now - DAYS_OF_HISTORY * DAY).toISOString();
  user.favoriteContentIds = FAVORITES.map(([kind, key]) => cardOf(kind, key).id);
  // Needs the program that the loop ended in, and the finished ones in the order in which it added
  // them.
  joinPrograms(user, program);
  const [mealPlan] = mealPlans.all;
  user.mealPlanEnrollments = { [mealPlan.id]: 'CONFIRMED' };
  user.doneMealPlanDayIds = mealPlan.days.slice(0, 2).map(({ id }) => id);
  fillDemoBody(user, now);
  fillDemoPhotos(user, now);
  fillDemoReferral(user, now);

  // Adding 6 modulo 7 counts days from Monday: Monday gives 0, and Sunday, which is 0 in
  // JavaScript, gives 6 days to go back.
  const monday = today - ((new Date(today).getUTCDay() + 6) % 7) * DAY;
  user.plannerEvents = [0, 7].flatMap(offset =>
    PLANNED_WEEK.map(({ weekday, type, key = program.id }): PlannerEvent => {
      // The same shift for the planned weekday: Wednesday is 3 and becomes 2, so it falls 2 and 9
      // days after this Monday.
      const day = textOf(monday + (offset + ((weekday + 6) % 7)) * DAY);
      return { id: randomUUID(), type, day, contentId: cardOf(type, key).id };
    }),
  );
}

/** How likely the user does what is meant for the day. */
function moodOf(day: number, weeksAgo: number) {
  // Months count from 0, so the holidays are 1 to 18 August and 22 to 31 December. The order of
  // the checks matters: the latest four weeks ignore holidays, and holidays come before colds.
  const month = new Date(day).getUTCMonth();
  const date = new Date(day).getUTCDate();
  const isHoliday = (month === 7 && date <= 18) || (month === 11 && date >= 22);
  if (weeksAgo === 0) return { training: 1, leisure: 1 };
  if (weeksAgo < 4) return { training: 0.9, leisure: 0.7 };
  if (isHoliday) return { training: 0, leisure: 0.9 };
  // Down with a cold, then a week of new energy.
  if (weeksAgo % 11 === 8) return { training: 0, leisure: 0.1 };
  // Weeks ago shrink as time goes on, so remainder 7 follows remainder 8: a cold 19 weeks ago, new
  // energy 18 weeks ago.
  if (weeksAgo % 11 === 7) return { training: 1, leisure: 1 };
  return { training: 0.75, leisure: 0.45 };
}

function logSession(user: User, { id, videos }: Session, date: Date) {
  const start = date.toISOString();
  user.doneSessionIds.push(id);
  user.doneSessions.push({ sessionId: id, date: start });
  const watched = videos.map(({ video }) => video);
  if (watched.length > 0) watch(user, watched, date);
  else {
    // Only for a session without videos, from 28 to 48 minutes. Otherwise watch adds the active
    // time, and both together would count it twice.
    const seconds = Math.round(28 + 20 * chance(date.getTime())) * 60;
    user.activeTimes.push({ date: start, seconds, kind: 'QRN', source: 'SESSION_STOPWATCH' });
  }
}

function watch(user: User, watched: Video[], start: Date) {
  // All videos of one session carry its start, not the moment each began.
  const date = start.toISOString();
  for (const { id, durationInSeconds } of watched) {
    user.seenVideos.push({ id: randomUUID(), videoId: id, date });
    user.activeTimes.push({ date, seconds: durationInSeconds, kind: 'QRN', source: 'VIEWING_TIME' });
  }
}

/** The current program, one begun beside it, and those finished before. */
function joinPrograms(user: User, current: Program) {
  const beside = programs.get('move-freely');
  user.doneSessionIds.push(...beside.sessions.slice(0, 4).map(({ id }) => id));
  // Latest first, so finished[0] below is the program finished last. The history has to have
  // completed at least one.
  const finished = user.finishedPrograms.map(({ programId }) => programId).reverse();
  // The set drops programs finished more than once and keeps the current one in front.
  const joined = new Set([current.id, beside.id, ...finished]);
  user.programEnrollments = Object.fromEntries([...joined].map(id => [id, 'CONFIRMED']));

  const previous = programs.get(finished[0]);
  const next = chooseSubsequentPrograms(user, previous, 'EASY');
  user.subsequentPrograms = { sourceProgramId: previous.id, programIds: next.map(({ id }) => id) };
}

/**
 * Reads the day in UTC, which fits because days are held as midnights UTC.
 */
const textOf = (day: number) => new Date(day).toISOString().slice(0, 10);

/** Counts weeks that begin on Monday. */
const weekOf = (day: number) => Math.floor((day / DAY + 3) / 7);

/**
 * Months count from 0, so April to September are warm.
 */
const seasonOf = (day: number) => ([3, 4, 5, 6, 7, 8].includes(new Date(day).getUTCMonth()) ? 'warm' : 'cold');

/** From 0 to 1, spread evenly, and the same whenever asked. */
const chance = (seed: number) => (Math.imul(seed % 1_000_003, 2_654_435_761) >>> 0) / 2 ** 32;
