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

type Week = { sessions: readonly { type: SessionType }[] };

/** A program may be published week by week. */
export function areAllSessionsAvailable(weeks: readonly Week[], expectedRegularSessionCount: number) {
  const required = weeks.flatMap(({ sessions }) => sessions).filter(getIsSessionRequired);
  return required.length > 0 && required.length === expectedRegularSessionCount;
}
