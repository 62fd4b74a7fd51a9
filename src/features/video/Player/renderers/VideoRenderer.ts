import type { ComponentType, Ref } from 'react';

/** "default": the renderer draws its own controls. "qrn": the app does, and is told of every move. */
export type VideoControlsMode = 'default' | 'qrn' | 'none';

/** In seconds: a place in the video, or a step from where it is. */
export type VideoSeekRequest = { type: 'position' | 'offset'; value: number };

/** What the player can ask of whatever draws its video. Nothing is answered: the effect shows in the messages. */
export type VideoRendererHandle = {
  play(): void;
  pause(): void;
  seek(request: VideoSeekRequest): void;
  /** From 0 to 1. */
  setVolume(volume: number): void;
};

type At = { currentTime: number };

/** A duration that isn't known yet is null or 0. The volume is 0 while the sound is off. */
type Metadata = At & { duration: number | null; volume: number };

/** What a renderer tells the player. Times are in seconds. */
export type VideoPageMessage =
  /** The video can be shown and moved: the app's controls appear. */
  | { type: 'onLoadedMetadata'; payload: Metadata }
  | { type: 'onUpdateMetadata'; payload: Metadata }
  | { type: 'play'; payload: At }
  /** `ended` when it is the video's end, which "ended" tells next; `isBreak` when it goes on as soon as it can. */
  | { type: 'pause'; payload: At & { ended?: boolean; isBreak?: boolean } }
  | { type: 'ended'; payload: At }
  /** Its picture stands still for want of data, and moves again. */
  | { type: 'waiting'; payload?: undefined }
  | { type: 'playing'; payload?: undefined }
  /** It looks for this place. */
  | { type: 'seeking'; payload: At }
  | { type: 'seeked'; payload: At }
  /** At every step in the mode "qrn", else every other second, and at each jump. */
  | { type: 'onTimeUpdate'; payload: At & { isJump?: boolean } }
  | { type: 'onDurationChange'; payload: { duration: number | null } }
  | { type: 'volumeChange'; payload: { volume: number } }
  /** `isShown` when the renderer stays and says itself why it doesn't play. */
  | { type: 'error'; payload: { error?: { code: number; message: string }; isShown?: boolean } };

export type VideoRendererProps = {
  ref: Ref<VideoRendererHandle>;
  /**
   * The video's address; on the video site, its id there. Another one is the same video from elsewhere (another quality,
   * a renewed signature): it goes on where it was, playing or paused as it was.
   */
  file: string;
  /** Where a new renderer begins, in seconds. */
  startAt: number;
  /** Plays as soon as it can. Otherwise it waits for `play`. */
  shouldAutomaticallyPlay: boolean;
  /** Only for a renderer that doesn't start by itself: the player draws its own behind a transparent one. */
  poster?: string;
  /** May change while it plays. */
  controls: VideoControlsMode;
  /** The sound of its beginning. Later it is `setVolume` that counts. */
  muted: boolean;
  /** A live video shows whole, and isn't handed to other screens. */
  isLive: boolean;
  /** It is watched together with others: what one of them does, all do. */
  isShared?: boolean;
  onMessage: (message: VideoPageMessage) => void;
};

/**
 * One way to draw a video. It fills its parent, begins when it is mounted, and is gone for good, silent, when it is
 * unmounted: the player then knows by itself that it has stopped.
 */
export type VideoRenderer = ComponentType<VideoRendererProps>;
