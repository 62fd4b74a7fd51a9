/*
 * Captures camera and microphone when the page opens, hands the stream out as state and as a ref,
 * and releases it on closing. Each wait can outlast the page, so isClosed is checked after it and
 * a stream that comes too late is closed at once. Turning the camera replaces the kept stream
 * through keep, which updates state and ref together.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { subscribeToAppState } from '~/core/hooks/useAppState';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { callAudio } from '~/platform/callAudio';
import { media } from '~/platform/calls';
import type { CallStream } from '~/platform/calls/types';
import { os } from '~/platform/os';

/** The user's own picture and voice, from when the page opens until it closes. Without permission there is none. */
export function useMyStream() {
  const [myStream, setMyStream] = useState<CallStream>();
  // Holds the current stream for the cleanup, the app state listener and callers that can't wait
  // for a render.
  const myStreamRef = useRef<CallStream>(undefined);
  const [isMyVideoFacingEnvironment, setIsMyVideoFacingEnvironment] = useState(false);
  const isClosed = useRef(false);

  const keep = useCallback((stream: CallStream) => {
    myStreamRef.current = stream;
    setMyStream(stream);
  }, []);

  useEffect(() => {
    let captured: CallStream | undefined;
    isClosed.current = false;

    async function open() {
      try {
        captured = await media.open();
        // Permission can come when the page has gone.
        if (isClosed.current) return media.close(captured);
        await callAudio.checkPermission();
        if (!isClosed.current) keep(captured);
      } catch (error) {
        console.warn('The call goes on without camera and microphone', error);
        // Reached with a captured stream when the audio permission check fails. If the page has
        // closed meanwhile, the cleanup has already closed that stream.
        if (captured && !isClosed.current) media.close(captured);
      }
    }
    void open();

    return () => {
      isClosed.current = true;
      // The ref comes first, as turning the camera may have put another stream in place of the
      // captured one. captured covers the time before keep, while the audio permission is still
      // being checked.
      const stream = myStreamRef.current ?? captured;
      if (stream) media.close(stream);
    };
  }, [keep]);

  // Android takes the camera from an app that stays in the background, and doesn't give it back by itself.
  useEffect(() => {
    if (os !== 'android') return;
    return subscribeToAppState(() => {
      if (AppState.currentState !== 'active') return;
      for (const track of myStreamRef.current?.getVideoTracks() ?? []) {
        // A camera that the user has switched off must not come on by itself.
        if (!track.enabled) continue;
        // Writing true to a flag that is already true would change nothing, so it goes off first.
        track.enabled = false;
        track.enabled = true;
      }
    });
  }, []);

  const [switchVideoDevice] = useLoadingCallback(async () => {
    // Remembered from before the switch, to choose the other side and to restore the flag if
    // turning fails.
    const wasFacingEnvironment = isMyVideoFacingEnvironment;
    setIsMyVideoFacingEnvironment(!wasFacingEnvironment);
    if (!myStreamRef.current) return;
    try {
      const stream = await media.turnCamera(myStreamRef.current, wasFacingEnvironment ? 'user' : 'environment');
      // After closing, the cleanup has already run and would not release this stream.
      if (isClosed.current) media.close(stream);
      else keep(stream);
    } catch (error) {
      console.warn('The camera could not be switched', error);
      setIsMyVideoFacingEnvironment(wasFacingEnvironment);
    }
  });

  return { myStream, myStreamRef, switchVideoDevice, isMyVideoFacingEnvironment };
}
