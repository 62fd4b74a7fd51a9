import { useEffect, useEffectEvent, useRef } from 'react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import type { BaseVideo } from '../documents';

type Options = { isPlaying: boolean; skip: boolean; onVideoSeen?: () => void };

/** Measures how long a video is watched, by the clock: from each start to the pause, the end or the player's closing. */
export function useVideoActivity({ durationInSeconds }: BaseVideo, { isPlaying, skip, onVideoSeen }: Options) {
  const { VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY } = useEnvironmentContext();
  const cumulatedSeconds = useRef(0);
  const limit = durationInSeconds ? Math.round(durationInSeconds) : Number.POSITIVE_INFINITY;

  const stop = useEffectEvent((rawSeconds: number) => {
    const seconds = Math.min(Math.round(rawSeconds), limit);
    if (seconds <= 1) return;
    cumulatedSeconds.current = Math.min(cumulatedSeconds.current + seconds, limit);
  });

  const tellSeen = useEffectEvent(() => onVideoSeen?.());
  const startSeenTimer = useEffectEvent(() => {
    if (!durationInSeconds || !onVideoSeen) return;
    const left = VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY * durationInSeconds - cumulatedSeconds.current;
    return left > 0 ? setTimeout(() => tellSeen(), Math.round(left * 1000)) : undefined;
  });

  useEffect(() => {
    if (!isPlaying || skip) return;
    const start = Date.now();
    const seenTimer = startSeenTimer();
    return () => {
      clearTimeout(seenTimer);
      stop((Date.now() - start) / 1000);
    };
  }, [isPlaying, skip]);
}
