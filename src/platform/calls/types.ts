import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Sound or picture, on its way from a microphone, a camera or another device. */
export type CallTrack = {
  readonly kind: string;
  /** Without it silence and darkness are sent. */
  enabled: boolean;
  readonly readyState: string;
  stop(): void;
};

export type CallStream = {
  getTracks(): CallTrack[];
  getAudioTracks(): CallTrack[];
  getVideoTracks(): CallTrack[];
};

export type Facing = 'user' | 'environment';

export type Media = {
  /** Microphone and the camera that faces the user. The system asks for permission; a refusal fails. */
  open(): Promise<CallStream>;
  /** Takes the picture from the other camera. Gives the stream that counts from now on: it can be another one. */
  turnCamera(stream: CallStream, facing: Facing): Promise<CallStream>;
  /** Switches microphone and camera off. */
  close(stream: CallStream): void;
};

export type StreamViewProps = { stream: CallStream; isMirrored?: boolean; style?: StyleProp<ViewStyle> };

/** Fills its area with a stream's picture. The sound is heard without it. */
export type StreamView = ComponentType<StreamViewProps>;

// The part of the WebRTC standard that the app uses. Its own types differ between phones and browsers.

export type SessionDescription = { type: 'offer' | 'answer'; sdp: string };
export type IceCandidate = { candidate?: string; sdpMid?: string | null; sdpMLineIndex?: number | null };
export type IceServer = { urls: string[]; username?: string; credential?: string };

export type TrackSender = { replaceTrack(track: CallTrack | null): Promise<void> };

export type DataChannel = {
  readonly readyState: string;
  send(text: string): void;
  addEventListener(type: 'open', listener: () => void): void;
  addEventListener(type: 'message', listener: (event: { data: unknown }) => void): void;
};

export type PeerConnection = {
  readonly connectionState: string;
  readonly signalingState: string;
  createDataChannel(label: string, options: { negotiated: true; id: number }): DataChannel;
  addTrack(track: CallTrack, stream: CallStream): TrackSender;
  addTransceiver(kind: 'audio' | 'video', options: { direction: 'recvonly' }): unknown;
  createOffer(): Promise<{ sdp?: string }>;
  createAnswer(): Promise<{ sdp?: string }>;
  setLocalDescription(description: SessionDescription): Promise<void>;
  setRemoteDescription(description: SessionDescription): Promise<void>;
  addIceCandidate(candidate: IceCandidate): Promise<void>;
  restartIce(): void;
  close(): void;
  addEventListener(type: 'connectionstatechange' | 'negotiationneeded', listener: () => void): void;
  addEventListener(type: 'icecandidate', listener: (event: { candidate: IceCandidate | null }) => void): void;
  addEventListener(type: 'track', listener: (event: { streams: readonly CallStream[] }) => void): void;
};

export type PeerConnectionClass = new (configuration: { iceServers: IceServer[] }) => PeerConnection;
