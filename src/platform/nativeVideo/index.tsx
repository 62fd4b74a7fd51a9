import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { sharePlay } from '../sharePlay';
import type { NativeVideoProps } from './types';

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
  useEventListener(player, 'playToEnd', onEnd);
  useEventListener(player, 'statusChange', ({ error }) => error && onError(error.message));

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
      player={player}
      nativeControls={controls}
      contentFit={isContained ? 'contain' : 'cover'}
      style={StyleSheet.absoluteFill}
    />
  );
}
