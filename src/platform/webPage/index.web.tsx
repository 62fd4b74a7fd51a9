import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { WebPageProps } from './types';

/** Gives the page the bridge that it has on phones. */
const bridge = `<script>
  window.ReactNativeWebView = { postMessage: text => parent.postMessage(text, '*') };
  addEventListener('message', ({ source, data }) => { if (source === parent) (0, eval)(data); });
</script>`;

/**
 * Scripts of others run in a frame without an origin, from where they can't reach into the app. The browser starts a
 * process for it, which takes longer than all else until a video shows, so that our own pages do without.
 */
const isolation = 'allow-scripts allow-popups allow-popups-to-escape-sandbox';

export function WebPage({ ref, html, onMessage, mayOpen, allowsFullscreenVideo, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ run: script => frame.current?.contentWindow?.postMessage(script, '*') }), []);

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow) onMessage(String(data));
  });
  useLayoutEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  const page = `<!doctype html>${bridge}${html}`;
  /** Written by hand, our own page starts at once. With \`srcDoc\` the browser would first go through a navigation. */
  function write() {
    const inner = frame.current?.contentDocument;
    inner?.open();
    inner?.write(page);
    inner?.close();
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another text loads anew
  useLayoutEffect(() => {
    if (!mayOpen) write();
  }, [page]);
  /** Some browsers empty a frame that moves to another place. */
  function restore() {
    if (!mayOpen && !frame.current?.contentDocument?.body.hasChildNodes()) write();
  }

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="video"
        srcDoc={mayOpen && page}
        onLoad={restore}
        sandbox={mayOpen && isolation}
        allow={`autoplay *${allowsFullscreenVideo ? '; fullscreen *' : ''}`}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
