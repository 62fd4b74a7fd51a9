import type { ComponentProps, ComponentType, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import type { ShadowGradientOverlay } from '~/app/atoms/ShadowGradientOverlay/ShadowGradientOverlay';
import type { BaseVideo } from '../documents';
import type { RoundControls } from './controls/RoundButtonsVideoControls';
import type { VideoControlsMode } from './renderers/VideoRenderer';

/**
 * Why a video plays, pauses or moves. "interaction": a press on the app's controls, or the app left or came back.
 * "external": the owner's wish, or a loop. "internal": the renderer did it by itself.
 */
export type InteractionReason = 'interaction' | 'external' | 'internal';

export type PlayerHandle = {
  /** Starts a video that hasn't been started, too. */
  play(reason?: InteractionReason): void;
  /** A video that a press has started begins all the same, unless this is the user's wish too. */
  pause(reason?: InteractionReason): void;
  /** To a place, in seconds. */
  seek(seconds: number): void;
  /** In seconds; 0 while unknown. */
  getPosition(): number;
  getDuration(): number;
  getState(): 'idle' | 'playing' | 'paused';
};

/** How a video plays, and what its owner hears of it. */
export type PlaybackProps = {
  ref?: Ref<PlayerHandle>;
  video: BaseVideo;
  /** The content that the video belongs to: a live video among others opens its page. */
  contentId?: string | null;
  /** The only player of its screen: a live video plays in place there. */
  aloneOnThisScreen?: boolean;

  /** Starts without a press, and again when the app returns. Set to false later, it stops. */
  autoplay?: boolean;
  /** Plays whenever its screen is in front, even when another player has taken over. */
  autoplayWhenRefocused?: boolean;
  /** Shows the video in place of the poster with its play button, without starting it. */
  disablePlaceholder?: boolean;
  /** Only the poster, never a video. */
  isPlaceholder?: boolean;
  loop?: boolean;
  muted?: boolean;
  /** Starts silent when another app plays music. */
  muteWhenMusicIsPlaying?: boolean;
  /** Live videos always have "qrn". */
  controls?: VideoControlsMode;
  /** Round buttons in place of the bar of the mode "qrn". */
  roundControls?: RoundControls;
  disableQualitySwitch?: boolean;
  /** For films that are no training: watching them is no activity. */
  skipActivityTracking: boolean;

  onVideoPlay?: (reason: InteractionReason) => void;
  onVideoPause?: (reason: InteractionReason) => void;
  onVideoSeeked?: (reason: InteractionReason) => void;
  onVideoEnded?: () => void;
  onVideoError?: (error: unknown) => void;
  /** The video has gone and the poster is back: another one plays, its screen was left, or it has ended. */
  onVideoStop?: () => void;
  /** Enough of it was watched for it to count as seen. */
  onVideoSeen?: () => void;
  /** Once, half a minute before the end of a video that lasts a minute or more. */
  onVideoMainSegmentFinished?: () => void;
  /** The video can be shown, or moves on after a wait or from another place: by then others may be further on. */
  onReady?: () => void;
  /** Once at the beginning, and at every change. */
  onFullscreenChange?: (isFullscreen: boolean) => void;
};

export type OverlayProps = {
  isFullscreen: boolean;
  /** From 0 to 1, as the controls come. */
  controlsAnimatedValueRef: SharedValue<number>;
};

export type PlayerProps = PlaybackProps & {
  /** The poster; the video's own picture when left out. */
  thumbnailUrl?: string;
  /** Width over height; 16 / 9 when left out. */
  aspectRatio?: number;
  /** Where the parent gives no width. */
  initialViewWidth?: number;
  /** Drawn on the poster in place of the play arrow, and of the spinner. */
  customPlayIcon?: ReactNode;
  customLoader?: ReactNode;
  withoutBorder?: boolean;
  /** Behind the poster. */
  backgroundColor?: string;
  /** Darkens the upper and lower edge. Works in a page with a header only. */
  shadowGradientOverlay?: boolean | ComponentProps<typeof ShadowGradientOverlay>;
  /** Beside the video. */
  RightComponent?: ComponentType<{ isFullscreen: boolean }>;
  /** Under and over the app's controls. */
  OverlayComponent?: ComponentType<OverlayProps>;
  OverlayComponentOverControls?: ComponentType<OverlayProps>;
  style?: StyleProp<ViewStyle>;
};
