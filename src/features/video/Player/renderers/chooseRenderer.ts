import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import type { VideoRenderer } from './VideoRenderer';
import { WebViewVideo } from './WebViewVideo';

/** Which renderer a video gets. */
export const getVideoPlayerType = (): VideoPlayerType => VideoPlayerType.WEBVIEW;

export const renderers: { [Type in VideoPlayerType]?: VideoRenderer } = {
  [VideoPlayerType.WEBVIEW]: WebViewVideo,
};
