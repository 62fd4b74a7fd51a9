import { SessionType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import type { ProgramProgress } from './progressDocuments';

export type ProgramState = 'unenrolled' | 'nextSessionAvailable' | 'waitingForNextSession' | 'finished';

export type ProgramProgression = {
  programState: ProgramState;
  nextSession?: ProgramProgress['nextSession'];
  remainingRegularSessionsCount?: number;
  /** A whole number. */
  progressionPercentage?: number;
};

/** Only users who have joined the program make progress. */
export function getProgramProgression(
  expectedRegularSessionCount: number,
  isEnrolled: boolean,
  myProgress: ProgramProgress,
): ProgramProgression {
  if (!isEnrolled) return { programState: 'unenrolled' };
  const { remainingRegularSessionsCount, nextSession } = myProgress;
  const share = expectedRegularSessionCount > 0 ? 1 - remainingRegularSessionsCount / expectedRegularSessionCount : 0;
  const known = { remainingRegularSessionsCount, progressionPercentage: Math.round(share * 100) };
  if (nextSession) return { programState: 'nextSessionAvailable', nextSession, ...known };
  return { programState: remainingRegularSessionsCount === 0 ? 'finished' : 'waitingForNextSession', ...known };
}

const buttonLabels: Record<ProgramState, () => string> = {
  unenrolled: () => i18n._('Join'),
  nextSessionAvailable: () => i18n._('Resume'),
  waitingForNextSession: () => i18n._('Resume'),
  finished: () => i18n._('Restart'),
};

export const getBannerProgramButtonLabel = (programState: ProgramState) => buttonLabels[programState]();

/** Introductions and bonuses don't count toward a program's progress. */
export const getIsSessionRequired = ({ type }: { type: SessionType }) => type === SessionType.Regular;

type Week = {
  sessions: { id: string; type: SessionType; isDone: boolean; name: { localized: string } }[];
};

export type RequiredSession = {
  sessionId: string;
  name: string;
  type: SessionType;
  isDone: boolean;
  /** From 1. */
  weekNumber: number;
  /** Among all required sessions of the program, from 1. */
  regularSessionGlobalNumber: number;
};

export const getRequiredSessionsWithWeekNumber = (weeks: readonly Week[]): RequiredSession[] =>
  weeks
    .flatMap(({ sessions }, index) => sessions.map(session => ({ ...session, weekNumber: index + 1 })))
    .filter(getIsSessionRequired)
    .map(({ id, name, type, isDone, weekNumber }, index) => ({
      sessionId: id,
      name: name.localized,
      type,
      isDone,
      weekNumber,
      regularSessionGlobalNumber: index + 1,
    }));

/** The session that ends the program. There is none while the program isn't published as a whole. */
export function getProgramFinalSessionId(weeks: readonly Week[], expectedRegularSessionCount: number) {
  const last = getRequiredSessionsWithWeekNumber(weeks).at(-1);
  const isComplete = last?.regularSessionGlobalNumber === expectedRegularSessionCount;
  return { programFinalSessionId: isComplete ? last.sessionId : undefined };
}

export const areAllSessionsAvailable = (weeks: readonly Week[], expectedRegularSessionCount: number) =>
  getProgramFinalSessionId(weeks, expectedRegularSessionCount).programFinalSessionId !== undefined;
