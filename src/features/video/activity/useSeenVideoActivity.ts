import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { randomUUID } from 'expo-crypto';
import { useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { useQueueViewedVideo } from '~/features/activity/useQueueViewedVideo';
import { useTodayValidation } from '~/features/planner/useTodayValidation';
import type { BaseVideo } from '../documents';
import { LOG_SEEN_VIDEO_ACTIVITY } from './documents';
import { useWatchedVideo } from './useWatchedVideo';

/** In seconds. Shorter videos don't count. */
const SHORTEST_VIDEO = 60;

const LONGEST_SECOND_ATTEMPT_MS = 5000;

const hasNoAnswer = (error: unknown) => error !== undefined && !CombinedGraphQLErrors.is(error);

/** Gives the function that takes how long a video has been watched, and tells the server once that it was seen. */
export function useSeenVideoActivity({ id: videoId, durationInSeconds }: BaseVideo) {
  const { VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY } = useEnvironmentContext();
  const [sendSeenVideo] = useChange(LOG_SEEN_VIDEO_ACTIVITY);
  const queueViewedVideo = useQueueViewedVideo();
  const { refreshTodayValidation } = useTodayValidation();
  const watchedVideo = useWatchedVideo(videoId);
  const isSeen = useRef(false);

  async function logSeenVideo() {
    const context = { ignoreNetworkError: true, idempotencyKey: randomUUID() };
    let { data, error } = await sendSeenVideo({ videoId }, { context });
    // Perhaps only the answer was lost: with the same key the video still counts once.
    if (hasNoAnswer(error)) {
      ({ data, error } = await sendSeenVideo(
        { videoId },
        { context: { ...context, timeout: LONGEST_SECOND_ATTEMPT_MS } },
      ));
    }
    if (hasNoAnswer(error)) queueViewedVideo(videoId);
    if (!data) return;
    void analytics.logVideoSeen(watchedVideo);
    // The client has told of a failure, and the video is seen all the same.
    await refreshTodayValidation()?.catch(() => undefined);
  }

  return (cumulatedSeconds: number) => {
    if (isSeen.current || !durationInSeconds || durationInSeconds < SHORTEST_VIDEO) return;
    if (cumulatedSeconds < VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY * durationInSeconds) return;
    isSeen.current = true;
    void logSeenVideo();
  };
}
