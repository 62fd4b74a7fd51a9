import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { os } from '~/platform/os';
import type { WebPageProps } from './types';

/** A page of ours inside a screen: media play in place and by themselves, and nothing scrolls or zooms. */
export function WebPage({
  ref,
  html,
  address = 'file://',
  onMessage,
  onError,
  mayOpen,
  allowsFullscreenVideo,
  allowsAirPlay = true,
  style,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  const source = useMemo(() => ({ html: `<!doctype html>${html}`, baseUrl: address }), [html, address]);
  useImperativeHandle(ref, () => ({ run: script => view.current?.injectJavaScript(`${script};true;`) }), []);
  const [ends, setEnds] = useState(0);
  /** Its process was ended, mostly while the app was away. A view that goes may tell so again. */
  const beginAnew = () => setEnds(ends + 1);
  /** Downloaded videos are files. */
  const readsFiles = !mayOpen;

  return (
    <WebView
      key={ends}
      ref={view}
      source={source}
      onContentProcessDidTerminate={beginAnew}
      onRenderProcessGone={beginAnew}
      originWhitelist={['*']}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onError={({ nativeEvent }) => onError?.(JSON.stringify(nativeEvent))}
      onShouldStartLoadWithRequest={
        // iOS also asks about frames that the page itself loads. Android doesn't, and leaves out which frame it is.
        mayOpen &&
        (({ url, isTopFrame, navigationType }) => (isTopFrame === false && navigationType !== 'click') || mayOpen(url))
      }
      onOpenWindow={mayOpen && (({ nativeEvent }) => void mayOpen(nativeEvent.targetUrl))}
      allowFileAccess={readsFiles}
      allowFileAccessFromFileURLs={readsFiles}
      allowUniversalAccessFromFileURLs={readsFiles}
      allowsFullscreenVideo={allowsFullscreenVideo}
      allowsInlineMediaPlayback
      allowsAirPlayForMediaPlayback={allowsAirPlay}
      // Whoever leaves the app pauses the video.
      allowsPictureInPictureMediaPlayback={false}
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      scalesPageToFit={false}
      setBuiltInZoomControls={false}
      bounces={false}
      overScrollMode="never"
      style={[transparent, style]}
    />
  );
}

/** Android crashes when a fully opaque web view is animated. */
const transparent = { backgroundColor: 'transparent', opacity: os === 'android' ? 0.99 : 1 };
