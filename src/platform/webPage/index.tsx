import { useImperativeHandle, useMemo, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { os } from '~/platform/os';
import type { WebPageProps } from './types';

/** A page of ours inside a screen: media play in place and by themselves, and nothing scrolls or zooms. */
export function WebPage({ ref, html, onMessage, onError, allowsFullscreenVideo, style }: WebPageProps) {
  const view = useRef<WebView>(null);
  const source = useMemo(() => ({ html: `<!doctype html>${html}` }), [html]);
  useImperativeHandle(ref, () => ({ run: script => view.current?.injectJavaScript(`${script};true;`) }), []);

  return (
    <WebView
      ref={view}
      source={source}
      originWhitelist={['*']}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onError={({ nativeEvent }) => onError?.(JSON.stringify(nativeEvent))}
      allowsFullscreenVideo={allowsFullscreenVideo}
      allowsInlineMediaPlayback
      allowsAirPlayForMediaPlayback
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
