import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { sharePlay } from '../sharePlay';
import type { NativeVideoProps } from './types';

/** How often, and how many times, full screen is asked to close: it ignores that while it still opens. */
const CLOSING_INTERVAL_MS = 1000;
const MOST_CLOSINGS = 3;

/** The phone's own player. It is heard with the silent switch on, and keeps the screen awake while it plays. */
export function NativeVideo({
  ref,
  file,
  startAt,
  autoplay,
  muted,
  controls,
  isContained,
  isShared,
  onLoad,
  onPlayingChange,
  onTimeUpdate,
  onEnd,
  onError,
}: NativeVideoProps) {
  const player = useVideoPlayer(null, created => {
    created.muted = muted;
    created.audioMixingMode = 'doNotMix';
    created.timeUpdateEventInterval = 0.25;
  });
  useImperativeHandle(ref, () => player, [player]);

  useEventListener(player, 'sourceLoad', ({ duration }) => onLoad(duration));
  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlayingChange(isPlaying));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onTimeUpdate(currentTime));
  useEventListener(player, 'playToEnd', () => setHasEnded(true));
  useEventListener(player, 'statusChange', ({ error }) => error && onError(error.message));

  const view = useRef<VideoView>(null);
  const [isFullscreen, setIsFullscreen] = useState(false);
  const [hasEnded, setHasEnded] = useState(false);
  const end = useEffectEvent(() => {
    setHasEnded(false);
    onEnd();
  });
  // Whoever hears of the end may take the view away, which would leave a black full screen behind.
  useEffect(() => {
    if (!hasEnded) return;
    if (!isFullscreen) return end();
    let closings = 0;
    function close() {
      if (closings++ < MOST_CLOSINGS) return void view.current?.exitFullscreen().catch(() => {});
      clearInterval(timer);
      end();
    }
    const timer = setInterval(close, CLOSING_INTERVAL_MS);
    close();
    return () => clearInterval(timer);
  }, [hasEnded, isFullscreen]);

  useEffect(() => {
    if (isShared) void sharePlay.keepInStep(player);
  }, [player, isShared]);

  const hasBegun = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rest is of its beginning only
  useEffect(() => {
    let isOutdated = false;
    const time = hasBegun.current ? player.currentTime : startAt;
    const isPlaying = hasBegun.current ? player.playing : autoplay;
    player
      .replaceAsync(file)
      .then(() => {
        if (isOutdated) return;
        hasBegun.current = true;
        if (time) player.currentTime = time;
        // The user may have left meanwhile.
        if (isPlaying && AppState.currentState === 'active') player.play();
      })
      .catch(error => !isOutdated && onError(String(error)));
    return () => {
      isOutdated = true;
    };
  }, [player, file]);

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={controls}
      contentFit={isContained ? 'contain' : 'cover'}
      onFullscreenEnter={() => setIsFullscreen(true)}
      onFullscreenExit={() => setIsFullscreen(false)}
      style={StyleSheet.absoluteFill}
    />
  );
}
