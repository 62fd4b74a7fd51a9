/*
 * Decides when enough of a video has been watched for it to count as seen. The returned function
 * is called with a growing total; the first total that reaches the threshold queues the video, and
 * analytics hear of it only once the server has answered for that very entry.
 */
import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { onAnswer } from '~/core/client/outbox';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES } from '~/features/activity/documents';
import { addViewedVideoToQueue } from '~/features/activity/pendingActivitiesSlice';
import type { BaseVideo } from '../documents';
import { useWatchedVideo } from './useWatchedVideo';

/** In seconds. Shorter videos don't count. */
const SHORTEST_VIDEO = 60;

/** Gives the function that takes how long a user has watched a video, and keeps once that it was seen. */
export function useSeenVideoActivity({ id: videoId, durationInSeconds }: BaseVideo) {
  const { VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY } = useEnvironmentContext();
  const dispatch = useDispatch();
  const watchedVideo = useWatchedVideo(videoId);
  const isSeen = useRef(false);

  return (cumulatedSeconds: number, uid: string) => {
    if (isSeen.current || !durationInSeconds || durationInSeconds < SHORTEST_VIDEO) return;
    // With a ratio of 0.5, a video of 600 seconds needs a total of 300.
    if (cumulatedSeconds < VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY * durationInSeconds) return;
    isSeen.current = true;

    const { date } = dispatch(addViewedVideoToQueue(videoId, uid)).payload;
    const stop = onAnswer(LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES, ({ variables: { seenVideoActivities }, data }) => {
      // An answer can cover several videos, or an earlier viewing of this one, so the id and the
      // queued date must both match. Without data the listener stays for a later answer.
      if (!data || !seenVideoActivities.some(seen => seen.videoId === videoId && seen.date === date)) return;
      stop();
      void analytics.logVideoSeen(watchedVideo);
    });
  };
}
