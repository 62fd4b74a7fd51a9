import { useEffect, useState } from 'react';

/** Until the first picture is there for certain. */
const DELAY_MS = 1500;

/** The poster lies under the video until that covers it. Later it would show beside a video of another shape. */
export function useIsPosterShown({ isWanted, isPlaying }: { isWanted: boolean; isPlaying: boolean }) {
  const [isCovered, setIsCovered] = useState(false);
  useEffect(() => {
    if (!isWanted) setIsCovered(false);
    else if (isPlaying) {
      const timer = setTimeout(() => setIsCovered(true), DELAY_MS);
      return () => clearTimeout(timer);
    }
  }, [isWanted, isPlaying]);
  return !isCovered;
}
