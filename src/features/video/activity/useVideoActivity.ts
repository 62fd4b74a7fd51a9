import { useEffect, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { errorReporting } from '~/core/errors/errorReporting';
import { ActivityKind, ActivitySource } from '~/core/schemaEnums';
import { debug } from '~/core/utils/debug';
import { useLogActiveTime } from '~/features/activity/useLogActiveTime';
import { SessionContentType, useNullableSessionContext } from '~/features/programs/SessionContext';
import { identity } from '~/platform/identity';
import type { BaseVideo } from '../documents';
import { displaySavedActiveTimeForDebug } from './displaySavedActiveTimeForDebug';
import { useSeenVideoActivity } from './useSeenVideoActivity';
import { useWatchedVideo } from './useWatchedVideo';

/** In seconds. */
const SHORTEST_START = 5;
const LONGEST_USUAL_TIME = 3600;

const log = (text: string) => errorReporting.recordLog(text, { context: 'useVideoActivity' });

type Options = { isPlaying: boolean; skip: boolean; onVideoSeen?: () => void };

/**
 * Counts what is watched as training. It is measured by the clock, from each start to the pause, the end or the player's
 * closing, and counts from a minute and a half on.
 */
export function useVideoActivity(video: BaseVideo & { isPublic?: boolean }, { isPlaying, skip, onVideoSeen }: Options) {
  const { id, durationInSeconds, isPublic } = video;
  const { VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY, MINIMAL_CUMULATED_VIEWING_TIME_IN_SECONDS } =
    useEnvironmentContext();
  const { logActiveTime } = useLogActiveTime({ onActivityTimeRecorded: displaySavedActiveTimeForDebug });
  const { sessionContentType } = useNullableSessionContext();
  const watchedVideo = useWatchedVideo(id);
  const checkSeen = useSeenVideoActivity(video);
  const cumulatedSeconds = useRef(0);
  const hasLoggedTime = useRef(false);
  const hasLoggedStart = useRef(false);
  const limit = durationInSeconds ? Math.round(durationInSeconds) : Number.POSITIVE_INFINITY;

  const stop = useEffectEvent((start: number) => {
    const rawSeconds = (Date.now() - start) / 1000;
    const seconds = Math.min(Math.round(rawSeconds), limit);
    log(`onVideoStop: viewingTimeInSeconds=${seconds} (raw=${rawSeconds}) (between ${start} and ${Date.now()})`);
    if (seconds <= 1) return;
    cumulatedSeconds.current = Math.min(cumulatedSeconds.current + seconds, limit);
    log(`Adding ${seconds}sec on app activity. videoId=${id} videoDurationInSeconds=${durationInSeconds || 'unset'}`);
    if (seconds > LONGEST_USUAL_TIME) {
      errorReporting.recordError(new Error('Adding more than 1h of active time'), { context: 'useVideoActivity' });
    }
    // Such a session has a stopwatch of its own.
    if (sessionContentType !== SessionContentType.ExerciseList) count(seconds);
  });

  function count(seconds: number) {
    if (cumulatedSeconds.current >= MINIMAL_CUMULATED_VIEWING_TIME_IN_SECONDS) {
      const activeTimeInSeconds = hasLoggedTime.current ? seconds : cumulatedSeconds.current;
      hasLoggedTime.current = true;
      logActiveTime({
        activeTimeInSeconds,
        activitySource: ActivitySource.ViewingTime,
        activityKind: ActivityKind.Qrn,
      }).catch(error => debug('[activity] Viewing time was not accepted', error));
    }
    if (cumulatedSeconds.current >= SHORTEST_START && !hasLoggedStart.current) {
      hasLoggedStart.current = true;
      void analytics.logVideoStarted(watchedVideo);
    }
    checkSeen(cumulatedSeconds.current);
  }

  const tellSeen = useEffectEvent(() => onVideoSeen?.());
  const startSeenTimer = useEffectEvent(() => {
    if (!durationInSeconds || !onVideoSeen) return;
    const left = VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY * durationInSeconds - cumulatedSeconds.current;
    return left > 0 ? setTimeout(() => tellSeen(), Math.round(left * 1000)) : undefined;
  });

  // Public videos play before the user has signed in, too.
  const isSkipped = skip || (!identity.currentUser && !!isPublic);
  useEffect(() => {
    if (!isPlaying || isSkipped) return;
    const start = Date.now();
    log(`onVideoPlay: videoLatestPlayTimestamp=${start}`);
    const seenTimer = startSeenTimer();
    return () => {
      clearTimeout(seenTimer);
      stop(start);
    };
  }, [isPlaying, isSkipped]);
}
