import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import { os } from '~/platform/os';
import { RNVideo } from './RNVideo';
import type { VideoControlsMode, VideoRenderer } from './VideoRenderer';
import { WebViewVideo } from './WebViewVideo';
import { YoutubeVideo } from './YoutubeVideo';

type Choice = {
  video: { youtubeVideoId: string | null };
  controls: VideoControlsMode;
  /** It plays from the device. */
  isDownloaded?: boolean;
  /** It is watched together with others. */
  isShared?: boolean;
};

/** Which renderer a video gets. The app's own controls work with the page only. */
export function getVideoPlayerType({ video, controls, isDownloaded, isShared }: Choice): VideoPlayerType {
  if (controls === 'qrn') return VideoPlayerType.WEBVIEW;
  if (os === 'ios' && (isDownloaded || isShared)) return VideoPlayerType.RN_VIDEO;
  return isDownloaded || !video.youtubeVideoId ? VideoPlayerType.WEBVIEW : VideoPlayerType.YOUTUBE;
}

export const renderers: Record<VideoPlayerType, VideoRenderer> = {
  [VideoPlayerType.WEBVIEW]: WebViewVideo,
  [VideoPlayerType.RN_VIDEO]: RNVideo,
  [VideoPlayerType.YOUTUBE]: YoutubeVideo,
};
