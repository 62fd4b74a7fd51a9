import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import { os } from '~/platform/os';

export type ButtonPlace = {
  /** The video shows, no longer the poster. */
  isInVideoPlayer: boolean;
  videoPlayerType: VideoPlayerType;
};

/** The player's lower left corner, above the bar that the renderer draws. */
export function getGoogleCastButtonStyle({ isInVideoPlayer, videoPlayerType }: ButtonPlace) {
  if (!isInVideoPlayer) return { left: 12, bottom: 12, opacity: 1 };
  const hasHighBar = os === 'android' || videoPlayerType === VideoPlayerType.YOUTUBE;
  return hasHighBar ? { left: 12, bottom: 60, opacity: 0.9 } : { left: 12, bottom: 48, opacity: 0.8 };
}
