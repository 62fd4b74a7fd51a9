/*
 * Keeps track of a user's programs: which are joined, which sessions are done, what has been
 * finished and what could come next. Marks in doneSessionIds say where the user stands and can be
 * cleared, while doneSessions and finishedPrograms are dated records that outlive a new start.
 * countedSessionIds links the two, holding the marks that already have a record. A session is
 * marked first and told afterwards, and the last regular mark adds the end by itself. Progress is
 * worked out from the marks at each read.
 */
import { type Program, programs, type Session } from '../catalogue/programs';
import { isPublished } from '../catalogue/publication';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { type Context, requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { page } from '../paging';
import { dayOf, timeZoneOf } from '../timeZones';
import { chooseSubsequentPrograms } from './chooseSubsequentPrograms';

export const userProgramResolvers: Resolvers = {
  Program: {
    // Read without requireUser, so a visitor who isn't signed in gets null and no error.
    myEnrollmentStatus: ({ id }: Program, _, { user }) => user?.programEnrollments[id] ?? null,
    myProgress: (program: Program, _, context) => progressOf(program, context),
  },
  Session: {
    isDone: (session: Session, _, { user }) => isDone(session, user),
  },

  User: {
    enrolledPrograms: (user: User, paging) => page(listProgramsInProgress(user), paging),
    recommendedSubsequentPrograms: (user: User, paging) => page(listSubsequentPrograms(user), paging),
    // Null both when nothing was generated and when the source program can no longer be found.
    recommendedSubsequentProgramsSourceProgram: ({ subsequentPrograms }: User) =>
      subsequentPrograms && (programs.find(subsequentPrograms.sourceProgramId) ?? null),
  },

  Mutation: {
    enrollToProgram(_, { isEnrolled, programId, status }, context) {
      const user = requireUser(context);
      const program = findProgram(programId);
      // Taken out and put back first, because the order of the keys is the order of the user's
      // programs, latest on top.
      const { [programId]: current, ...others } = user.programEnrollments;
      if (isEnrolled) {
        // A confirmed enrollment isn't lowered by a later PENDING. Without a status, joining
        // confirms.
        const next = current === 'CONFIRMED' ? current : (status ?? 'CONFIRMED');
        user.programEnrollments = { [programId]: next, ...others };
      } else {
        user.programEnrollments = others;
        // Joining again starts from zero, but the dated records stay.
        forgetDoneSessions(user, program);
      }
      return true;
    },
    markSessionAsDone(_, { isDone: isDoneNow, sessionId }, context) {
      const change = isDoneNow ? setMark : takeBack;
      change(requireUser(context), findProgramOf(sessionId), sessionId, context.now());
      return true;
    },
    // What two devices tell, or one tells late, counts once for each mark, and only while that is there.
    createUserDoneSessionActivity(_, { sessionId }, context) {
      const user = requireUser(context);
      // Called for its error alone, so that an unknown session is refused and not passed over like
      // one without a mark.
      findProgramOf(sessionId);
      if (!user.doneSessionIds.includes(sessionId) || user.countedSessionIds.includes(sessionId)) return true;
      user.countedSessionIds = [...user.countedSessionIds, sessionId];
      user.doneSessions = [...user.doneSessions, { sessionId, date: new Date(context.now()).toISOString() }];
      return true;
    },
    // It has been counted with the last mark, which may have come from another device.
    createUserFinishedProgramActivity(_, { programId }, context) {
      requireUser(context);
      findProgram(programId);
      return true;
    },
    resetProgramDoneSessions(_, { programId }, context) {
      forgetDoneSessions(requireUser(context), findProgram(programId));
      return true;
    },
    generateRecommendedSubsequentPrograms(_, { input }, context) {
      const user = requireUser(context);
      const previous = findProgram(input.previousProgramId);
      const chosen = chooseSubsequentPrograms(user, previous, input.previousProgramIntensityFeel);
      // Keeps ids and not programs, so that each read takes the programs from the catalogue and
      // can leave out those joined since.
      user.subsequentPrograms = { sourceProgramId: previous.id, programIds: chosen.map(({ id }) => id) };
      return { user };
    },
    deleteAllRecommendedSubsequentPrograms(_, __, context) {
      const user = requireUser(context);
      user.subsequentPrograms = null;
      return { user };
    },
  },
};

function findProgram(id: string) {
  const program = programs.find(id);
  if (!program) throw badInput(`Unknown program: ${id}`);
  return program;
}

function findProgramOf(sessionId: string) {
  // The first program that holds the session is taken, so a session id has to be unique across the
  // catalogue.
  const program = programs.all.find(({ sessions }) => sessions.some(({ id }) => id === sessionId));
  if (!program) throw badInput(`Unknown session: ${sessionId}`);
  return program;
}

function isDone({ id }: Session, user: User | undefined) {
  return user?.doneSessionIds.includes(id) ?? false;
}

function listRemaining({ sessions }: Program, user: User | undefined) {
  const remaining = sessions.filter(session => !isDone(session, user));
  return { remaining, remainingRegular: remaining.filter(({ type }) => type === 'REGULAR') };
}

/**
 * Introductions and bonuses don't count, so a program without regular sessions is finished from
 * the start.
 */
const isFinished = (program: Program, user: User) => listRemaining(program, user).remainingRegular.length === 0;

function progressOf(program: Program, context: Context) {
  const { remaining, remainingRegular } = listRemaining(program, context.user);
  // Unpublished sessions stay in both counts and are skipped for the next session alone. That one
  // may be an introduction or a bonus as long as a regular session is left.
  const available = remaining.filter(({ publication }) => isPublished(publication, context));
  return {
    remainingSessionsCount: remaining.length,
    remainingRegularSessionsCount: remainingRegular.length,
    // Introductions and bonuses left over don't keep a program from being finished.
    nextSession: remainingRegular.length > 0 ? available[0] : null,
  };
}

function isJoined({ programEnrollments }: User, { id }: Program) {
  return programEnrollments[id] === 'CONFIRMED';
}

/** A finished program comes back when it is started again. */
function listProgramsInProgress(user: User) {
  return programs
    .findAll(Object.keys(user.programEnrollments))
    .filter(program => isJoined(user, program) && !isFinished(program, user));
}

function listSubsequentPrograms(user: User) {
  return programs
    .findAll(user.subsequentPrograms?.programIds ?? [])
    .filter(program => !isJoined(user, program))
    .map(program => ({ id: `${user.id}-${program.id}`, program }));
}

function moveToTop(user: User, { id }: Program) {
  const { [id]: status, ...others } = user.programEnrollments;
  // Without an enrollment nothing changes: marking a session doesn't join its program.
  if (status) user.programEnrollments = { [id]: status, ...others };
}

function forgetDoneSessions(user: User, { sessions }: Program) {
  for (const { id } of sessions) forgetMark(user, id);
}

/**
 * Both lists are cleared together. An id left among the counted ones would keep the session from
 * being recorded when it is done again.
 */
function forgetMark(user: User, sessionId: string) {
  user.doneSessionIds = user.doneSessionIds.filter(id => id !== sessionId);
  user.countedSessionIds = user.countedSessionIds.filter(id => id !== sessionId);
}

/** The last regular mark ends the program. */
function setMark(user: User, program: Program, sessionId: string, now: number) {
  // Read before the mark is added. Otherwise a bonus, or a session marked twice, would add a
  // second end to a program already finished.
  const wasFinished = isFinished(program, user);
  // The Set keeps a repeated mark from being listed twice.
  user.doneSessionIds = [...new Set([...user.doneSessionIds, sessionId])];
  moveToTop(user, program);
  if (wasFinished || !isFinished(program, user)) return;
  user.finishedPrograms = [...user.finishedPrograms, { programId: program.id, date: new Date(now).toISOString() }];
}

/** A session marked by mistake counts neither in today's figures nor, if it is regular, as the end of its program. */
function takeBack(user: User, program: Program, sessionId: string, now: number) {
  // This and isCounted have to be read before forgetMark, which clears what they look at.
  const wasFinished = isFinished(program, user);
  const isCounted = user.countedSessionIds.includes(sessionId);
  forgetMark(user, sessionId);
  const timeZone = timeZoneOf(user);
  const today = dayOf(new Date(now), timeZone);
  const isToday = ({ date }: { date: string }) => dayOf(new Date(date), timeZone) === today;
  // Gives false or undefined when there is no record of today to remove, and the filter below then
  // keeps them all. A session told yesterday keeps its record even when its mark is taken back.
  const doneSession = isCounted && user.doneSessions.findLast(done => done.sessionId === sessionId && isToday(done));
  user.doneSessions = user.doneSessions.filter(done => done !== doneSession);
  // The end goes only if this very mark held it up. Taking back a bonus leaves the program
  // finished, and after a new start it wasn't finished to begin with.
  if (!wasFinished || isFinished(program, user)) return;
  // An end from before a new start stays.
  const end = user.finishedPrograms.findLast(done => done.programId === program.id && isToday(done));
  // At most one end goes, the latest of today: with two full runs today, taking back a mark of the
  // second leaves one. An end from an earlier day isn't found, so it stays.
  user.finishedPrograms = user.finishedPrograms.filter(done => done !== end);
}
