import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { WebPageProps } from './types';

/** Gives the page the bridge that it has on phones. */
const bridge = `<script>
  window.ReactNativeWebView = { postMessage: text => parent.postMessage(text, '*') };
  addEventListener('message', ({ source, data }) => { if (source === parent) (0, eval)(data); });
</script>`;

/** A frame without an origin: whatever the page loads can't reach into the app. */
export function WebPage({ ref, html, onMessage, allowsFullscreenVideo, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ run: script => frame.current?.contentWindow?.postMessage(script, '*') }), []);

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow) onMessage(String(data));
  });
  useLayoutEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="video"
        srcDoc={`<!doctype html>${bridge}${html}`}
        sandbox="allow-scripts"
        allow={`autoplay *${allowsFullscreenVideo ? '; fullscreen *' : ''}`}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
