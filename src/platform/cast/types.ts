import type { ComponentType } from 'react';

export type CastState = 'noDevicesAvailable' | 'notConnected' | 'connecting' | 'connected';

export type CastDevice = {
  deviceId: string;
  modelName: string;
  deviceVersion: string;
  isOnLocalNetwork?: boolean;
  capabilities: readonly string[];
};

export type CastMedia = {
  contentId: string;
  contentUrl: string;
  /** In seconds. */
  streamDuration?: number;
  title?: string;
  imageUrl?: string;
};

/** What plays on the device. Times are in seconds. */
export type CastMediaStatus = {
  contentId?: string;
  streamDuration?: number;
  streamPosition: number;
  playerState?: 'idle' | 'playing' | 'paused' | 'buffering' | 'loading';
};

/** A connection to a device. */
export type CastSession = {
  getDevice(): Promise<CastDevice | null>;
  getMediaStatus(): Promise<CastMediaStatus | null>;
  loadMedia(media: CastMedia): Promise<void>;
};

/** Codes of the phone's cast service, where it tells any. */
export type CastFailure = { errorReasonCode?: number; errorCode?: number };

type Unsubscribe = () => void;

/** Sends videos to televisions. Every call may fail. */
export type Cast = {
  /** Whether there is casting at all. Without it nothing is ever found, and nothing happens. */
  isAvailable: boolean;
  /** Shows whether a device is connected. It takes no touches, and is 32 px wide and high. */
  CastIcon: ComponentType<{ color: string }>;

  getState(): Promise<CastState | null>;
  onStateChange(listener: (state: CastState) => void): Unsubscribe;

  getSession(): Promise<CastSession | null>;
  /** A device is connected, anew or again. */
  onSessionStarted(listener: (session: CastSession) => void): Unsubscribe;
  onSessionSuspended(listener: (failure?: CastFailure) => void): Unsubscribe;
  /** Without an error when somebody wanted it to end. */
  onSessionEnded(listener: (error?: unknown, failure?: CastFailure) => void): Unsubscribe;
  onSessionStartFailed(listener: (error: unknown, failure?: CastFailure) => void): Unsubscribe;
  startSession(deviceId: string): Promise<unknown>;
  /** The device stops playing, too. */
  stopCasting(): Promise<void>;

  /** On iOS the system first asks the user whether the app may use the local network. */
  startDiscovery(): Promise<void>;
  getDevices(): Promise<CastDevice[]>;
  onDevicesUpdated(listener: (devices: CastDevice[]) => void): Unsubscribe;

  /** Of the connected device. */
  onMediaStatusUpdated(listener: (status: CastMediaStatus | null) => void): Unsubscribe;
  onMediaPlaybackEnded(listener: (status: CastMediaStatus | null) => void): Unsubscribe;

  /** The choice of a device. */
  showCastDialog(): Promise<unknown>;
  /** Play, pause and seek on the device, over the whole screen. */
  showExpandedControls(): Promise<unknown>;
};
