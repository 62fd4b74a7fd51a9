import { useRef, useState } from 'react';
import { VideoState } from '../VideoState';
import type { InteractionReason } from './PlayerProps';
import type { VideoPageMessage, VideoRendererHandle, VideoSeekRequest } from './renderers/VideoRenderer';

/** How long an order may take to show its effect. */
const ORDER_LIFETIME_MS = 10_000;

type Order = { type: 'play' | 'pause' | 'seek'; reason: InteractionReason };

/** What the renderer has told of its video. Times are in seconds, the volume from 0 to 1. */
type Playback = {
  videoState: VideoState;
  /** Otherwise it waits for data while it plays. */
  isMoving: boolean;
  isSeeking: boolean;
  /** The renderer can be shown and moved. */
  ready: boolean;
  volume: number;
  duration: number;
  currentTime: number;
};

const beginning: Playback = {
  videoState: VideoState.PENDING,
  isMoving: false,
  isSeeking: false,
  ready: false,
  volume: 1,
  duration: 0,
  currentTime: 0,
};

const controlsStates = { pending: 'idle', playing: 'playing', paused: 'paused', ended: 'paused' } as const;

/** All that controls draw, and what their buttons do. */
export type VideoControlsState = ReturnType<typeof useCustomVideoControls>['controls'];

/** Follows a renderer, and gives it orders. */
export function useCustomVideoControls({ hasCustomControls }: { hasCustomControls: boolean }) {
  const videoRef = useRef<VideoRendererHandle>(null);
  const latest = useRef(beginning);
  const toldAt = useRef(0);
  const [playback, setPlayback] = useState(beginning);
  const [isFullscreen, setIsFullscreen] = useState(false);
  const lastOrder = useRef<Order & { date: number }>(undefined);

  /** The renderer tells only a few times a second where its video is: it has moved on since. */
  function getPosition() {
    const { currentTime, isMoving } = latest.current;
    return isMoving ? currentTime + (Date.now() - toldAt.current) / 1000 : currentTime;
  }

  function keep(playback: Playback) {
    latest.current = playback;
    toldAt.current = Date.now();
  }

  const order = {
    play(reason: InteractionReason) {
      lastOrder.current = { type: 'play', reason, date: Date.now() };
      videoRef.current?.play();
    },
    pause(reason: InteractionReason) {
      lastOrder.current = { type: 'pause', reason, date: Date.now() };
      videoRef.current?.pause();
    },
    seek(request: VideoSeekRequest, reason: InteractionReason) {
      lastOrder.current = { type: 'seek', reason, date: Date.now() };
      if (request.type === 'position') keep({ ...latest.current, currentTime: request.value });
      videoRef.current?.seek(request);
    },
  };

  /** Why something has happened. Each event uses up the last order, whatever it was. */
  function takeReason(type: Order['type']): InteractionReason {
    const given = lastOrder.current;
    lastOrder.current = undefined;
    return given?.type === type && Date.now() - given.date <= ORDER_LIFETIME_MS ? given.reason : 'internal';
  }

  function follow(message: VideoPageMessage) {
    keep(getNextPlayback({ ...latest.current, currentTime: getPosition() }, message));
    if (message.type !== 'onTimeUpdate' || hasCustomControls) setPlayback(latest.current);
  }

  /** The renderer has gone. */
  function reset() {
    latest.current = beginning;
    setPlayback(beginning);
    setIsFullscreen(false);
  }

  return {
    order,
    takeReason,
    follow,
    reset,
    getPlayback: () => latest.current,
    getPosition,
    getState: () => controlsStates[latest.current.videoState],
    controls: {
      ...playback,
      videoRef,
      state: controlsStates[playback.videoState],
      isFullscreen,
      setIsFullscreen,
      onPressPlay: () => order.play('interaction'),
      onPressPause: () => order.pause('interaction'),
      onPressSeek: (request: VideoSeekRequest) => order.seek(request, 'interaction'),
    },
  };
}

function getNextPlayback(playback: Playback, { type, payload }: VideoPageMessage): Playback {
  const next = { ...playback };
  if (payload && 'currentTime' in payload) next.currentTime = payload.currentTime;
  if (payload && 'duration' in payload && payload.duration) next.duration = payload.duration;
  if (payload && 'volume' in payload) next.volume = payload.volume;

  if (type === 'onLoadedMetadata' || (type === 'error' && payload.isShown)) next.ready = true;
  if (type === 'seeking' || type === 'seeked') next.isSeeking = type === 'seeking';
  if (type === 'play') next.videoState = VideoState.PLAYING;
  if (type === 'pause' && !payload.ended) next.videoState = VideoState.PAUSED;
  if (type === 'ended') next.videoState = VideoState.ENDED;
  if (type === 'play' || type === 'playing') next.isMoving = true;
  if (type === 'pause' || type === 'ended' || type === 'waiting' || type === 'error') next.isMoving = false;
  return next;
}
