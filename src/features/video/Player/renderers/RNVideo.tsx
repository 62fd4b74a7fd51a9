import { useEffect, useImperativeHandle, useRef } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { NativeVideo } from '~/platform/nativeVideo';
import type { NativeVideoHandle } from '~/platform/nativeVideo/types';
import { withoutSignature } from '../../withoutSignature';
import type { VideoRendererProps } from './VideoRenderer';

/** Plays a video in the phone's own player. */
export function RNVideo({
  ref,
  file,
  startAt,
  shouldAutomaticallyPlay,
  controls,
  muted,
  isLive,
  isShared = false,
  onMessage,
}: VideoRendererProps) {
  const video = useRef<NativeVideoHandle>(null);
  const end = useRef(Number.POSITIVE_INFINITY);
  const getTime = () => ({ currentTime: video.current?.currentTime ?? 0 });

  useImperativeHandle(ref, () => ({
    play: () => video.current?.play(),
    pause: () => video.current?.pause(),
    seek({ type, value }) {
      if (!video.current || !Number.isFinite(value)) return;
      video.current.currentTime = type === 'position' ? value : video.current.currentTime + value;
      onMessage({ type: 'seeked', payload: getTime() });
    },
    setVolume(volume) {
      if (!video.current) return;
      video.current.volume = volume;
      video.current.muted = volume === 0;
      onMessage({ type: 'volumeChange', payload: { volume } });
    },
  }));

  useEffect(() => errorReporting.recordLog(`file: ${withoutSignature(file)}`, { context: 'RNVideo' }), [file]);

  return (
    <NativeVideo
      ref={video}
      file={file}
      startAt={startAt}
      autoplay={shouldAutomaticallyPlay}
      muted={muted}
      controls={controls === 'default'}
      isContained={isLive}
      isShared={isShared}
      onLoad={duration => {
        end.current = duration || Number.POSITIVE_INFINITY;
        onMessage({ type: 'onLoadedMetadata', payload: { ...getTime(), duration, volume: muted ? 0 : 1 } });
      }}
      onPlayingChange={isPlaying => {
        const at = getTime();
        if (isPlaying) onMessage({ type: 'play', payload: at });
        else onMessage({ type: 'pause', payload: { ...at, ended: at.currentTime >= end.current } });
      }}
      onTimeUpdate={currentTime => onMessage({ type: 'onTimeUpdate', payload: { currentTime } })}
      onEnd={() => onMessage({ type: 'ended', payload: getTime() })}
      onError={message => onMessage({ type: 'error', payload: { error: { code: 0, message } } })}
    />
  );
}
