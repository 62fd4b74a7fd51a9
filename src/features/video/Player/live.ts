import { useEffect, useState } from 'react';
import { VideoState } from '../VideoState';

type LiveVideo = { liveStartDate: string | null; durationInSeconds: number | null };

export type LiveStatus = 'waiting' | 'running' | 'ended';

const POLL_INTERVAL_MS = 500;

/** In seconds: where everybody is. */
export function getLiveInitialPosition({ liveStartDate, durationInSeconds }: LiveVideo, now: number) {
  if (!liveStartDate) return 0;
  const elapsed = (now - Date.parse(liveStartDate)) / 1000;
  return Math.min(Math.max(elapsed, 0), durationInSeconds ?? Number.POSITIVE_INFINITY);
}

/** Undefined for a video that isn't live, or that nobody knows the end of. */
export function getLiveStatus({ liveStartDate, durationInSeconds }: LiveVideo): LiveStatus | undefined {
  if (!liveStartDate || !durationInSeconds) return;
  const elapsed = Date.now() - Date.parse(liveStartDate);
  if (elapsed < 0) return 'waiting';
  return elapsed > durationInSeconds * 1000 ? 'ended' : 'running';
}

/** Follows a live video until it is over. */
export function useLiveVideoInfo({ liveStartDate, durationInSeconds }: LiveVideo) {
  const [, setStatus] = useState<LiveStatus>();
  const liveStatus = getLiveStatus({ liveStartDate, durationInSeconds });
  const isChanging = !!liveStatus && liveStatus !== 'ended';
  useEffect(() => {
    if (!isChanging) return;
    const update = () => setStatus(getLiveStatus({ liveStartDate, durationInSeconds }));
    const interval = setInterval(update, POLL_INTERVAL_MS);
    return () => clearInterval(interval);
  }, [isChanging, liveStartDate, durationInSeconds]);
  return { liveStatus };
}

type Playback = { isWanted: boolean; videoState: VideoState };

/** For a live video that can't be played now. Who still watches one whose time is over sees it to the end. */
export function useLiveNotice(video: LiveVideo, { isWanted, videoState }: Playback) {
  const { liveStatus } = useLiveVideoInfo(video);
  const isWatched = isWanted && (videoState === VideoState.PLAYING || videoState === VideoState.PAUSED);
  if (!video.liveStartDate || !(liveStatus === 'waiting' || (liveStatus === 'ended' && !isWatched))) return;
  return { liveStatus, liveStartDate: video.liveStartDate };
}
