import { useRef } from 'react';

/** The main part of a video ends this long before the video does. Those shorter than the second have none. */
const CLOSING_SECONDS = 30;
const SHORTEST_SECONDS = 60;

/** Tells once that what follows is only the closing. */
export function useMainSegment(
  { durationInSeconds }: { durationInSeconds: number | null },
  onVideoMainSegmentFinished?: () => void,
) {
  const isFinished = useRef(false);
  return {
    followPosition({ currentTime, duration }: { currentTime: number; duration: number }) {
      const length = durationInSeconds ?? duration;
      if (isFinished.current || length < SHORTEST_SECONDS || currentTime < length - CLOSING_SECONDS) return;
      isFinished.current = true;
      onVideoMainSegmentFinished?.();
    },
  };
}
