import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import type { BaseVideo } from '../documents';
import { usePlayableFile } from './usePlayableFile';
import type { VideoPageMessage } from './videoPage';
import type { VideoRendererHandle } from './WebViewVideo';

export type PlayerHandle = {
  play(): void;
  pause(): void;
  /** In seconds; 0 while unknown. */
  getPosition(): number;
  getDuration(): number;
};

export type Playback = {
  ref?: Ref<PlayerHandle>;
  video: BaseVideo;
  /** Starts by itself, whenever its screen is in front. */
  autoplay?: boolean;
  loop?: boolean;
  onVideoPlay?: () => void;
  onVideoEnded?: () => void;
  onVideoError?: (error: unknown) => void;
  /** The video has gone and the poster is back: its screen was left, or it ended without `loop` or `autoplay`. */
  onVideoStop?: () => void;
};

export type PlayerState = 'idle' | 'playing' | 'paused' | 'ended';

const statesByMessage: { [Type in VideoPageMessage['type']]?: PlayerState } = {
  play: 'playing',
  pause: 'paused',
  ended: 'ended',
};

/** Decides when the video is drawn, follows what it reports, and tells the owner. */
export function usePlayer({
  ref,
  video,
  autoplay = false,
  loop,
  onVideoPlay,
  onVideoEnded,
  onVideoError,
  onVideoStop,
}: Playback) {
  const isFocused = useIsFocused();
  const [isStarted, setIsStarted] = useState(false);
  const isWanted = isFocused && (autoplay || isStarted);
  const file = usePlayableFile(video, { isWanted, onError: fail });

  const renderer = useRef<VideoRendererHandle>(null);
  const time = useRef({ position: 0, duration: 0 });
  const [state, setState] = useState<PlayerState>('idle');
  const [volume, setVolume] = useState(1);
  const [isReady, setIsReady] = useState(false);

  function play() {
    setIsStarted(true);
    renderer.current?.play();
  }

  function fail(error: unknown) {
    setIsStarted(false);
    onVideoError?.(error);
  }

  const stop = useEffectEvent(() => {
    time.current = { position: 0, duration: 0 };
    setIsStarted(false);
    setState('idle');
    setIsReady(false);
    onVideoStop?.();
  });
  useEffect(() => {
    if (isWanted) return () => stop();
  }, [isWanted]);

  useImperativeHandle(ref, () => ({
    play,
    pause: () => renderer.current?.pause(),
    getPosition: () => time.current.position,
    getDuration: () => time.current.duration,
  }));

  function onMessage({ type, payload = {} }: VideoPageMessage) {
    if (payload.currentTime !== undefined) time.current.position = payload.currentTime;
    if (payload.duration) time.current.duration = payload.duration;
    if (payload.volume !== undefined) setVolume(payload.volume);
    if (!payload.ended) setState(current => statesByMessage[type] ?? current);

    if (type === 'onLoadedMetadata') setIsReady(true);
    if (type === 'play') onVideoPlay?.();
    if (type === 'ended') {
      if (loop) renderer.current?.play();
      else if (!autoplay) setIsStarted(false);
      onVideoEnded?.();
    }
    if (type === 'error') {
      const error = new Error(payload.error ? `Code ${payload.error.code}: ${payload.error.message}` : 'Unknown');
      errorReporting.recordError(error, { context: 'Video error' });
      fail(error);
    }
  }

  return { file, isWanted, play, renderer, onMessage, state, volume, isReady };
}
