export const VideoPlayerType = {
  /** The page in a web view. */
  WEBVIEW: 'webview',
  /** The phone's own player. */
  RN_VIDEO: 'rn_video',
  /** The embedded player of the video-sharing site. */
  YOUTUBE: 'youtube',
} as const;
export type VideoPlayerType = (typeof VideoPlayerType)[keyof typeof VideoPlayerType];
