import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useStore } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { errorReporting } from '~/core/errors/errorReporting';
import { recordSilently } from '~/core/errors/recordSilently';
import { subscribeToAppState } from '~/core/hooks/useAppState';
import { ActivityKind } from '~/core/schemaEnums';
import { addActiveTime } from '~/features/activity/pendingActivitiesSlice';
import { type PendingActivitiesState, savePendingActivities } from '~/features/activity/savePendingActivities';
import { SessionContentType, useNullableSessionContext } from '~/features/programs/SessionContext';
import { identity } from '~/platform/identity';
import type { BaseVideo } from '../documents';
import { displaySavedActiveTimeForDebug } from './displaySavedActiveTimeForDebug';
import { divideByDay, type SpentTime } from './divideByDay';
import { useSeenVideoActivity } from './useSeenVideoActivity';
import { useWatchedVideo } from './useWatchedVideo';

/** In seconds. */
const SHORTEST_START = 5;
const LONGEST_USUAL_TIME = 3600;
/** It waits for more to come. */
const LONGEST_IGNORED_TIME = 5;

/** No more than this is lost when the app is killed. */
const STORE_INTERVAL_MS = 10_000;

const log = (text: string) => errorReporting.recordLog(text, { context: 'useVideoActivity' });

type Options = {
  isPlaying: boolean;
  skip: boolean;
  /** It plays on elsewhere when the user leaves the app. */
  playsInBackground?: boolean;
  onVideoSeen?: () => void;
};

/**
 * Counts what is watched as training. It is measured by the clock, from each start to the pause, the end, the player's
 * closing or the user's leaving, and counts from a minute and a half on. What counts is on the device at once, and with
 * the server when it can be.
 */
export function useVideoActivity(
  video: BaseVideo,
  { isPlaying, skip, playsInBackground = false, onVideoSeen }: Options,
) {
  const { id, durationInSeconds } = video;
  const { VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY, MINIMAL_CUMULATED_VIEWING_TIME_IN_SECONDS } =
    useEnvironmentContext();
  const client = useApolloClient();
  const store = useStore<PendingActivitiesState>();
  const { sessionContentType } = useNullableSessionContext();
  const watchedVideo = useWatchedVideo(id);
  const checkSeen = useSeenVideoActivity(video);
  const cumulatedSeconds = useRef(0);
  /** Not enough yet. */
  const waitingTimes = useRef<SpentTime[]>([]);
  const hasLoggedTime = useRef(false);
  const hasLoggedStart = useRef(false);
  const limit = durationInSeconds ? Math.round(durationInSeconds) : Number.POSITIVE_INFINITY;

  /** `earlierSeconds`: what was added before since the video plays. */
  function add({ date, seconds }: SpentTime, uid: string, earlierSeconds: number) {
    const before = cumulatedSeconds.current;
    cumulatedSeconds.current = Math.min(before + seconds, limit);
    // Such a session has a stopwatch of its own.
    if (sessionContentType === SessionContentType.ExerciseList) return;
    const counted = hasLoggedTime.current ? seconds : cumulatedSeconds.current - before;
    waitingTimes.current.push(...divideByDay({ date, seconds: counted }));
    if (cumulatedSeconds.current >= MINIMAL_CUMULATED_VIEWING_TIME_IN_SECONDS) logWaitingTimes(uid, earlierSeconds);
    if (cumulatedSeconds.current >= SHORTEST_START && !hasLoggedStart.current) {
      hasLoggedStart.current = true;
      void analytics.logVideoStarted(watchedVideo);
    }
    checkSeen(cumulatedSeconds.current, uid);
  }

  function logWaitingTimes(uid: string, earlierSeconds: number) {
    const times = waitingTimes.current;
    const sum = times.reduce((total, { seconds }) => total + seconds, 0);
    if (earlierSeconds + sum <= LONGEST_IGNORED_TIME) return;
    waitingTimes.current = [];
    hasLoggedTime.current = true;
    for (const { date, seconds } of times) store.dispatch(addActiveTime(seconds, ActivityKind.Qrn, uid, date));
    displaySavedActiveTimeForDebug(sum);
  }

  const addTime = useEffectEvent(add);
  const saveAfter = useEffectEvent((end: Promise<void>) => {
    savePendingActivities(client, store, end).catch(recordSilently('Saving viewing time'));
  });
  const tellSeen = useEffectEvent(() => onVideoSeen?.());
  const startSeenTimer = useEffectEvent(() => {
    if (!durationInSeconds || !onVideoSeen) return;
    const left = VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY * durationInSeconds - cumulatedSeconds.current;
    return left > 0 ? setTimeout(() => tellSeen(), Math.round(left * 1000)) : undefined;
  });

  // Public videos play before the user has signed in, too.
  const uid = skip ? undefined : identity.currentUser?.uid;

  const start = useEffectEvent((owner: string) => {
    const startTime = Date.now();
    // Nobody can set this clock. Beside a television the phone may sleep, and the clock sleeps with it.
    const getTime = playsInBackground ? Date.now : () => performance.now();
    const startOfStretch = getTime();
    log(`onVideoPlay: videoLatestPlayTimestamp=${startTime}`);
    const seenTimer = startSeenTimer();
    let end = () => {};
    saveAfter(
      new Promise(resolve => {
        end = resolve;
      }),
    );
    let addedSeconds = 0;

    function addNewTime() {
      const seconds = Math.min(Math.round((getTime() - startOfStretch) / 1000), limit);
      if (seconds <= 1 || seconds <= addedSeconds) return;
      addTime(
        { date: new Date(startTime + addedSeconds * 1000), seconds: seconds - addedSeconds },
        owner,
        addedSeconds,
      );
      addedSeconds = seconds;
    }
    const storeTimer = setInterval(addNewTime, STORE_INTERVAL_MS);

    return function stop() {
      clearTimeout(seenTimer);
      clearInterval(storeTimer);
      addNewTime();
      end();
      log(`onVideoStop: viewingTimeInSeconds=${addedSeconds} (between ${startTime} and ${Date.now()})`);
      if (addedSeconds === 0) return;
      log(
        `Adding ${addedSeconds}sec on app activity. videoId=${id} videoDurationInSeconds=${durationInSeconds || 'unset'}`,
      );
      if (addedSeconds > LONGEST_USUAL_TIME) {
        errorReporting.recordError(new Error('Adding more than 1h of active time'), { context: 'useVideoActivity' });
      }
    };
  });

  useEffect(() => {
    if (!isPlaying || !uid) return;
    const owner = uid;
    let stop: (() => void) | undefined;
    function follow() {
      stop?.();
      stop = playsInBackground || AppState.currentState === 'active' ? start(owner) : undefined;
    }
    follow();
    // Not by drawing anew: the phone may stop the app before that.
    const unsubscribe = subscribeToAppState(follow);
    return () => {
      unsubscribe();
      stop?.();
    };
  }, [isPlaying, uid, playsInBackground]);
}
