import { useEffect, useImperativeHandle, useRef } from 'react';
import type { NativeVideoProps } from './types';

/** A browser's own player. */
export function NativeVideo({
  ref,
  file,
  startAt,
  autoplay,
  muted,
  controls,
  isContained,
  onLoad,
  onPlayingChange,
  onTimeUpdate,
  onEnd,
  onError,
}: NativeVideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  useImperativeHandle(
    ref,
    () => element.current ?? { play() {}, pause() {}, currentTime: 0, volume: 1, muted: false },
    [],
  );
  const hasBegun = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rest is of its beginning only
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    const time = hasBegun.current ? video.currentTime : startAt;
    const isPlaying = hasBegun.current ? !video.paused : autoplay;
    hasBegun.current = true;
    video.src = file;
    video.currentTime = time;
    // A refused start shows as a video that stays paused.
    if (isPlaying) video.play().catch(() => {});
  }, [file]);

  return (
    <video
      ref={element}
      muted={muted}
      controls={controls}
      playsInline
      onLoadedMetadata={event => onLoad(event.currentTarget.duration)}
      onPlay={() => onPlayingChange(true)}
      onPause={() => onPlayingChange(false)}
      onTimeUpdate={event => onTimeUpdate(event.currentTarget.currentTime)}
      onEnded={onEnd}
      onError={event => onError(event.currentTarget.error?.message ?? '')}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: isContained ? 'contain' : 'cover' }}
    />
  );
}
