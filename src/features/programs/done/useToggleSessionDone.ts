import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { analytics } from '~/analytics/analytics';
import { fetchAnew } from '~/core/client/askAgain';
import { onNextChance } from '~/core/client/onNextChance';
import { sendStored } from '~/core/client/outbox';
import {
  createRequest,
  getStoredRequests,
  isAnswered,
  type StoredRequest,
  storeRequests,
} from '~/core/client/storedRequests';
import { useToggle } from '~/core/client/useToggle';
import { MAX_TIME_VALUE_ALLOWED_IN_HOURS } from '~/core/errors/errorCatalogue';
import { recordSilently } from '~/core/errors/recordSilently';
import { ActivityKind, ActivitySource, ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { useGetTimerSeconds } from '~/core/timers/useGetTimerSeconds';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { LOG_ACTIVE_TIME } from '~/features/activity/documents';
import { showNewCounts } from '~/features/activity/showNewCounts';
import { LONGEST_IGNORED_TIME } from '~/features/activity/useLogActiveTime';
import { useTodayValidation } from '~/features/planner/useTodayValidation';
import { PageName } from '~/navigation/NavigationTabRef';
import { writeCachedMark } from '../cachedMarks';
import { ENROLL_TO_PROGRAM } from '../enrollment/documents';
import { getEnrollmentPlace, useEnrollToProgramOnApp } from '../enrollment/useEnrollToProgramOnApp';
import { useMyProgramCacheRefresh } from '../enrollment/useMyProgramCacheRefresh';
import { useUpdateEnrolledProgramInCache } from '../enrollment/useUpdateEnrolledProgramInCache';
import { useProgramContext } from '../ProgramContext';
import { SessionContentType, useSessionContext } from '../SessionContext';
import { useSessionTimerId } from '../session/useSessionTimerId';
import { decidesProgramsEnd } from './decidesProgramsEnd';
import {
  GET_SESSION_MARK,
  LOG_DONE_SESSION_ACTIVITY,
  LOG_FINISHED_PROGRAM_ACTIVITY,
  MARK_SESSION_DONE,
} from './documents';

/** "none": watching its videos counts by itself. "manual": the user knows how long it took. */
type LoggedActiveTime = 'none' | 'manual' | 'sent' | 'failed';

type Options = {
  /** On the session's own page its stopwatch is shown, and counts by itself. */
  isTimed: boolean;
  /** The session shows as done. What is to follow at once: later on the user may be watching something else. */
  onPress?: (isProgramFinished: boolean) => void;
  /** The session is done, and what follows from it is with the server or will be. */
  onDone: (end: DoneSession) => void;
};

export type DoneSession = { loggedActiveTime: LoggedActiveTime; measuredSeconds: number; isProgramFinished: boolean };

/** All that a press on "done" has to bring to the server after the mark. */
type Press = {
  seconds: number;
  /** Whether the time needs no question to the user. */
  isSure: boolean;
  requests: Partial<Record<'time' | 'enrollment' | 'finishedProgram', StoredRequest>> & { doneSession: StoredRequest };
};

type LastPress = {
  /** Lists, activity and success page all follow what was decided at the press. */
  endsProgram?: boolean;
  /** None when it took the mark back. */
  press?: Press;
};

const lastPressesByClient = new WeakMap<ApolloClient, Map<string, LastPress>>();

/** By stopwatch, the last press of this run of the app, on whichever of a session's buttons. */
function getLastPresses(client: ApolloClient) {
  const presses = lastPressesByClient.get(client) ?? new Map<string, LastPress>();
  lastPressesByClient.set(client, presses);
  return presses;
}

/** The sessions whose time is on its way to the server. */
const sessionIdsBeingTimed = new Set<string>();

/** It lies on the device, and is sent again later. */
const isKept = async ({ key }: StoredRequest) => (await getStoredRequests()).some(stored => stored.key === key);

const LONGEST_TIME = MAX_TIME_VALUE_ALLOWED_IN_HOURS * 3600;

/**
 * Marks the session around it as done, or takes that back. Doing a session joins its program, and counts as activity:
 * all of that is stored with the press, so that the server learns it even if the app ends before. When the server refuses
 * the mark, nothing else happens.
 */
export function useToggleSessionDone({ isTimed, onPress, onDone }: Options) {
  const { program } = useProgramContext();
  const { session, sessionContentType } = useSessionContext();
  const client = useApolloClient();
  const timerId = useSessionTimerId(session.id);
  const stopwatch = useStopwatchTimer(timerId);
  const getSeconds = useGetTimerSeconds({ timerId });
  /**
   * There from a press that has failed until the server says whether it has the mark all the same. It measures nothing: it
   * is a timer because those outlive the app.
   */
  const doubt = useStopwatchTimer(`${timerId}_doubt`);
  const { updateInCache, refetchIfMissing } = useUpdateEnrolledProgramInCache(program.id);
  const { refetchMyProgramProgress } = useMyProgramCacheRefresh();
  const { refreshTodayValidation } = useTodayValidation();
  const { enrollToProgram } = useEnrollToProgramOnApp({
    programId: program.id,
    programTitle: program.title,
    myEnrollmentStatus: program.myEnrollmentStatus,
    isEnrollmentAfterFirstDoneSession: true,
  });
  const programName = program.title.localized;

  const lastPresses = getLastPresses(client);
  const decideEnd = () => decidesProgramsEnd(client.cache, program, session);

  function measurePress(endsProgram: boolean): Press {
    const earlierEnd = stopwatch.end?.hasFailed ? stopwatch.end : undefined;
    const seconds = earlierEnd?.seconds ?? getSeconds();
    const time = {
      activeTimeInSeconds: seconds,
      activityKind: ActivityKind.Qrn,
      activitySource: ActivitySource.SessionStopwatch,
      date: new Date().toISOString(),
    };
    const { Confirmed } = ProgramEnrollmentStatus;
    const enrollment = { programId: program.id, isEnrolled: true, status: Confirmed };
    // After a failed press only the user knows how long they went on, and nobody trains for days.
    const isSure = isTimed && !earlierEnd && seconds <= LONGEST_TIME;
    return {
      seconds: seconds <= LONGEST_TIME ? seconds : 0,
      isSure,
      requests: {
        time:
          isSure && seconds > LONGEST_IGNORED_TIME && sessionContentType === SessionContentType.ExerciseList
            ? createRequest(LOG_ACTIVE_TIME, time)
            : undefined,
        enrollment:
          program.myEnrollmentStatus === Confirmed
            ? undefined
            : createRequest(ENROLL_TO_PROGRAM, enrollment, { place: getEnrollmentPlace(program.id) }),
        doneSession: createRequest(LOG_DONE_SESSION_ACTIVITY, { sessionId: session.id }),
        finishedProgram: endsProgram
          ? createRequest(LOG_FINISHED_PROGRAM_ACTIVITY, { programId: program.id })
          : undefined,
      },
    };
  }

  const { toggle } = useToggle(MARK_SESSION_DONE, {
    isOn: session.isDone,
    getVariables: isDone => ({ isDone, sessionId: session.id }),
    update(cache, isDone) {
      writeCachedMark(cache, session.id, isDone);
      const endsProgram = lastPresses.get(timerId)?.endsProgram;
      // A finished program is no longer in progress, until its end is taken back.
      if (isDone && endsProgram) updateInCache(cache, 'remove');
      else if (isDone || endsProgram) updateInCache(cache, 'move-to-top');
    },
    getFollowing(isDone) {
      const last = lastPresses.get(timerId);
      const press = isDone ? measurePress(!!last?.endsProgram) : undefined;
      lastPresses.set(timerId, { ...last, press });
      const { time, ...others } = press?.requests ?? {};
      if (time) stopwatch.setEnd({ seconds: press?.seconds ?? 0 });
      else if (!isDone) stopwatch.setEnd(undefined);
      return [time, ...Object.values(others)].filter(request => request !== undefined);
    },
  });

  async function saveActiveTime({ isSure, seconds, requests: { time } }: Press): Promise<LoggedActiveTime> {
    // Who takes the mark back and sets it again meanwhile must not have the same time counted twice.
    if (sessionContentType === SessionContentType.Videos || sessionIdsBeingTimed.has(session.id)) return 'none';
    if (!isSure || seconds === 0) return 'manual';
    // Too short to count.
    if (!time) return 'sent';
    sessionIdsBeingTimed.add(session.id);
    try {
      const result = await sendStored(client, time, { context: { silentErrorHandling: true } });
      if (isAnswered(result)) return result.data ? 'sent' : 'failed';
      // Asked for what is sent again later, the user would have it counted twice.
      return (await isKept(time)) ? 'sent' : 'failed';
    } finally {
      sessionIdsBeingTimed.delete(session.id);
    }
  }

  function saveDoneSession({ seconds, requests }: Press) {
    void analytics.logSessionDone({
      programId: program.id,
      programName,
      sessionId: session.id,
      sessionName: session.name.localized,
      timeInSeconds: isTimed ? seconds : 0,
    });
    return sendStored(client, requests.doneSession);
  }

  function saveFinishedProgram(request: StoredRequest) {
    void analytics.logProgramFinished({ programId: program.id, programName, pageName: PageName.Training });
    return sendStored(client, request);
  }

  async function finish(press: Press) {
    const { enrollment, finishedProgram } = press.requests;
    // From here on the server will learn the time, and a new stopwatch may run.
    stopwatch.cancel();
    const [loggedActiveTime, { didEnrollTo }] = await Promise.all([
      saveActiveTime(press),
      enrollToProgram('session_done', ProgramEnrollmentStatus.Confirmed, enrollment),
      saveDoneSession(press),
      finishedProgram && saveFinishedProgram(finishedProgram),
    ]);
    void showNewCounts(client).catch(recordSilently('Showing that a session was counted'));
    // Joining has brought the progress already.
    if (!didEnrollTo) void refetchMyProgramProgress(program.id);
    await refreshTodayValidation();
    onDone({ loggedActiveTime, measuredSeconds: press.seconds, isProgramFinished: !!finishedProgram });
  }

  async function settleDoubt() {
    // After a restart of the app only the stopwatches know of the press.
    const last = lastPresses.get(timerId) ?? { press: measurePress(decideEnd()) };
    lastPresses.set(timerId, last);
    const answer = await fetchAnew(client, GET_SESSION_MARK, { id: session.id });
    // Another press may have followed, or another of the session's buttons has heard of it first.
    if (!answer?.session || !last.press || lastPresses.get(timerId) !== last) return;
    lastPresses.set(timerId, {});
    doubt.cancel();
    if (!answer.session.isDone) return;
    // Only the answers were lost, and what follows the mark is still due.
    const following = Object.values(last.press.requests).filter(request => request !== undefined);
    await storeRequests(following).catch(recordSilently('Storing what follows a mark'));
    await finish(last.press);
  }
  const onChance = useEffectEvent(() => void settleDoubt());
  const isInDoubt = !!doubt.status;
  useEffect(() => {
    if (!isInDoubt) return;
    onChance();
    return onNextChance(() => onChance());
  }, [isInDoubt]);

  return async () => {
    lastPresses.set(timerId, { endsProgram: decideEnd() });
    doubt.cancel();
    // Before it returns, it calls `update` and `getFollowing`, which notes the press.
    const end = toggle();
    const last = lastPresses.get(timerId);
    const press = last?.press;
    if (press) onPress?.(!!last?.endsProgram);
    const isDone = await end;
    if (isDone === undefined) {
      if (!press) return;
      // The user has gone or must update the app: the mark is sent later, and all that follows it.
      if (await isKept(press.requests.doneSession)) return stopwatch.cancel();
      // Unless another press has taken it back.
      if (lastPresses.get(timerId) !== last) return;
      stopwatch.setEnd({ seconds: press.seconds, hasFailed: true });
      doubt.create({ startDate: new Date(), persist: true });
      // Its page may have been left: then nothing else would ask.
      return settleDoubt();
    }
    if (isDone !== last?.endsProgram) refetchIfMissing();
    if (isDone && press) return finish(press);
    void refetchMyProgramProgress(program.id);
    void refreshTodayValidation();
  };
}
