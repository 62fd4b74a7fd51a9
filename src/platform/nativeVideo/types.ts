import type { Ref } from 'react';

export type NativeVideoHandle = {
  play(): void;
  pause(): void;
  /** In seconds. */
  currentTime: number;
  /** From 0 to 1. */
  volume: number;
  muted: boolean;
};

/** Times are in seconds. */
export type NativeVideoEvents = {
  onLoad: (duration: number) => void;
  onPlayingChange: (isPlaying: boolean) => void;
  onTimeUpdate: (currentTime: number) => void;
  onEnd: () => void;
  onError: (message: string) => void;
};

export type NativeVideoProps = NativeVideoEvents & {
  ref: Ref<NativeVideoHandle>;
  /** The address of a file. Another one plays on from the same place. */
  file: string;
  startAt: number;
  autoplay: boolean;
  muted: boolean;
  controls: boolean;
  /** Shows the whole picture instead of filling the frame. */
  isContained: boolean;
  /** Stays in step with the phones of the session that the user is in. */
  isShared: boolean;
};
