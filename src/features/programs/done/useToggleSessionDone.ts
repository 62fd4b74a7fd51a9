import { useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { useToggle } from '~/core/client/useToggle';
import { ActivityKind, ActivitySource, ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { useLogActiveTime } from '~/features/activity/useLogActiveTime';
import { useTodayValidation } from '~/features/planner/useTodayValidation';
import { PageName } from '~/navigation/NavigationTabRef';
import { useEnrollToProgramOnApp } from '../enrollment/useEnrollToProgramOnApp';
import { useMyProgramCacheRefresh } from '../enrollment/useMyProgramCacheRefresh';
import { useUpdateEnrolledProgramInCache } from '../enrollment/useUpdateEnrolledProgramInCache';
import { useProgramContext } from '../ProgramContext';
import { SessionContentType, useSessionContext } from '../SessionContext';
import {
  DONE_SESSION_FRAGMENT,
  LOG_DONE_SESSION_ACTIVITY,
  LOG_FINISHED_PROGRAM_ACTIVITY,
  MARK_SESSION_DONE,
} from './documents';

/** "none": watching its videos counts by itself. "manual": the user knows how long it took. */
export type LoggedActiveTime = 'none' | 'manual' | 'sent' | 'failed';

type Options = {
  getSessionActiveTimeInSeconds: () => number;
  stopSessionActiveTime: () => void;
  /** The session is done, and all that follows from it is with the server. */
  onDone: (loggedActiveTime: LoggedActiveTime) => void;
};

/** The sessions whose time is on its way to the server. */
const sessionIdsBeingTimed = new Set<string>();

/**
 * Marks the session around it as done, or takes that back. Doing a session joins its program, and counts as activity.
 * When the server refuses the mark, nothing else happens.
 */
export function useToggleSessionDone({ getSessionActiveTimeInSeconds, stopSessionActiveTime, onDone }: Options) {
  const { program } = useProgramContext();
  const { session, sessionContentType, isProgramsFinalSession: isFinal = false } = useSessionContext();
  const { updateInCache, refetchIfMissing } = useUpdateEnrolledProgramInCache(program.id);
  const { refetchMyProgramProgress } = useMyProgramCacheRefresh();
  const { refreshTodayValidation } = useTodayValidation();
  const { logActiveTime } = useLogActiveTime();
  const [logDoneSession] = useChange(LOG_DONE_SESSION_ACTIVITY);
  const [logFinishedProgram] = useChange(LOG_FINISHED_PROGRAM_ACTIVITY);
  const { enrollToProgram } = useEnrollToProgramOnApp({
    programId: program.id,
    programTitle: program.title,
    myEnrollmentStatus: program.myEnrollmentStatus,
    isEnrollmentAfterFirstDoneSession: true,
  });
  const { toggle } = useToggle(MARK_SESSION_DONE, {
    isOn: session.isDone,
    getVariables: isDone => ({ isDone, sessionId: session.id }),
    update(cache, isDone) {
      cache.writeFragment({
        id: `Session:${session.id}`,
        fragment: DONE_SESSION_FRAGMENT,
        data: { __typename: 'Session', id: session.id, isDone },
      });
      // A finished program is no longer in progress, until its end is taken back.
      if (isDone && isFinal) updateInCache(cache, 'remove');
      else if (isDone || isFinal) updateInCache(cache, 'move-to-top');
    },
  });

  const programName = program.title.localized;

  /** That of now, not of the press: the stopwatch may have been stopped since. */
  const getActiveTime = useRef(getSessionActiveTimeInSeconds);
  getActiveTime.current = getSessionActiveTimeInSeconds;

  async function saveActiveTime(): Promise<LoggedActiveTime> {
    // Who takes the mark back and sets it again meanwhile must not have the same time counted twice.
    if (sessionContentType === SessionContentType.Videos || sessionIdsBeingTimed.has(session.id)) return 'none';
    const activeTimeInSeconds = getActiveTime.current();
    if (activeTimeInSeconds === 0) return 'manual';
    sessionIdsBeingTimed.add(session.id);
    try {
      await logActiveTime({
        activeTimeInSeconds,
        activityKind: ActivityKind.Qrn,
        activitySource: ActivitySource.SessionStopwatch,
        skipOfflineFallback: true,
        silentErrorHandling: true,
      });
      stopSessionActiveTime();
      return 'sent';
    } catch {
      return 'failed';
    } finally {
      sessionIdsBeingTimed.delete(session.id);
    }
  }

  function saveDoneSession() {
    void analytics.logSessionDone({
      programId: program.id,
      programName,
      sessionId: session.id,
      sessionName: session.name.localized,
      timeInSeconds: getSessionActiveTimeInSeconds(),
    });
    return logDoneSession({ sessionId: session.id });
  }

  function saveFinishedProgram() {
    void analytics.logProgramFinished({ programId: program.id, programName, pageName: PageName.Training });
    return logFinishedProgram({ programId: program.id });
  }

  return async () => {
    const isDone = await toggle();
    if (isDone === undefined) return;
    if (isDone !== isFinal) refetchIfMissing();
    if (!isDone) {
      void refetchMyProgramProgress(program.id);
      return;
    }

    const [loggedActiveTime, { didEnrollTo }] = await Promise.all([
      saveActiveTime(),
      enrollToProgram('session_done', ProgramEnrollmentStatus.Confirmed),
      saveDoneSession(),
      isFinal && saveFinishedProgram(),
    ]);
    // Joining has brought the progress already.
    if (!didEnrollTo) void refetchMyProgramProgress(program.id);
    // The client has told of a failure, and the session is done all the same.
    await refreshTodayValidation()?.catch(() => undefined);
    // Once its time was sent it has been stopped, and a new one may run.
    if (loggedActiveTime !== 'sent') stopSessionActiveTime();
    onDone(loggedActiveTime);
  };
}
