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
};

/** Which renderer a video gets. The app's own controls work with the page only. */
export function getVideoPlayerType({ video, controls, isDownloaded }: Choice): VideoPlayerType {
  if (controls === 'qrn') return VideoPlayerType.WEBVIEW;
  if (isDownloaded) return os === 'ios' ? VideoPlayerType.RN_VIDEO : VideoPlayerType.WEBVIEW;
  return video.youtubeVideoId ? VideoPlayerType.YOUTUBE : VideoPlayerType.WEBVIEW;
}

export const renderers: Record<VideoPlayerType, VideoRenderer> = {
  [VideoPlayerType.WEBVIEW]: WebViewVideo,
  [VideoPlayerType.RN_VIDEO]: RNVideo,
  [VideoPlayerType.YOUTUBE]: YoutubeVideo,
};
