/*
 * Keeps, above the players, which video belongs to the television and which device was last in
 * use. One effect follows the cast sessions and writes the device into a ref, which causes no
 * render. The other asks the device, after each new connection, what it plays, and adopts that
 * unless a video has been chosen already. useGoogleCast reads and sets the video id through the
 * context.
 */
import { createContext, type ReactNode, type RefObject, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { recordSilently } from '~/core/errors/recordSilently';
import type { CastDevice } from '~/platform/cast/types';
import { getCurrentlyCastedVideoId, waitForMediaInfoInCastSession } from './castSession';
import { followCastSessions } from './followCastSessions';
import { useIsCastConnected } from './useIsCastConnected';

type GoogleCastContextValue = {
  /** The video that is on the television, or is to be. */
  currentVideoId: string | null;
  setCurrentVideoId: (videoId: string | null) => void;
  lastKnownCastDeviceRef: RefObject<CastDevice | null>;
};

const GoogleCastContext = createContext<GoogleCastContextValue | null>(null);

/** What outlives any one player while a video is on a television. */
export function GoogleCastProvider({ children }: { children: ReactNode }) {
  // A lost connection doesn't clear this, so a video that was chosen before is loaded once the
  // television is connected again.
  const [currentVideoId, setCurrentVideoId] = useState<string | null>(null);
  const lastKnownCastDeviceRef = useRef<CastDevice>(null);
  const isConnected = useIsCastConnected();

  useEffect(() => followCastSessions(lastKnownCastDeviceRef), []);

  useEffect(() => {
    if (!isConnected) return;
    // If the connection ends during the wait or the reading, the cleanup sets this and the late
    // answer is dropped.
    let isOutdated = false;
    async function recoverVideo() {
      await waitForMediaInfoInCastSession();
      const videoId = await getCurrentlyCastedVideoId();
      if (!videoId || isOutdated) return;
      // A video that was just chosen for the television is about to replace what plays there.
      setCurrentVideoId(chosen => chosen ?? videoId);
      errorReporting.recordLog('Recovered current video', { context: 'Video cast reconnected' });
    }
    recoverVideo().catch(recordSilently('Casting video - on reconnect, read video on device'));
    return () => {
      isOutdated = true;
    };
  }, [isConnected]);

  // The setter and the ref keep their identity, so consumers render again only when the video id
  // changes.
  const value = useMemo(() => ({ currentVideoId, setCurrentVideoId, lastKnownCastDeviceRef }), [currentVideoId]);
  return <GoogleCastContext.Provider value={value}>{children}</GoogleCastContext.Provider>;
}

export function useGoogleCastContext() {
  const value = useContext(GoogleCastContext);
  // The default of the context is null, so a cast button outside the provider fails at once, not
  // at its first press.
  if (!value) throw new Error('GoogleCastContext not provided');
  return value;
}
