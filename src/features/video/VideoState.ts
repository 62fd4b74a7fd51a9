/** How the playing of a video stands, on this device or on a television. */
export const VideoState = {
  /** It hasn't begun. */
  PENDING: 'pending',
  PLAYING: 'playing',
  PAUSED: 'paused',
  ENDED: 'ended',
} as const;
export type VideoState = (typeof VideoState)[keyof typeof VideoState];
