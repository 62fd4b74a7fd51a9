import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { WebPage } from '~/platform/webPage';
import type { WebPageHandle } from '~/platform/webPage/types';
import { withoutSignature } from '../../withoutSignature';
import type { VideoPageMessage, VideoRendererProps } from './VideoRenderer';
import { createVideoPage, videoCommands } from './videoPage';

/** Draws a video in a small web page. */
export function WebViewVideo({
  ref,
  file,
  startAt,
  shouldAutomaticallyPlay,
  controls,
  muted,
  isLive,
  onMessage,
}: VideoRendererProps) {
  const page = useRef<WebPageHandle>(null);
  const [html] = useState(() =>
    createVideoPage({ file, startAt, muted, autoplay: shouldAutomaticallyPlay, isContained: isLive }),
  );
  const shownFile = useRef(file);

  useImperativeHandle(ref, () => {
    const run = (script: string) => page.current?.run(script);
    return {
      play: () => run(videoCommands.play()),
      pause: () => run(videoCommands.pause()),
      seek: request => run(videoCommands.seek(request)),
      setVolume: volume => run(videoCommands.setVolume(volume)),
    };
  }, []);

  const setControls = () => page.current?.run(videoCommands.setControls(controls));
  useEffect(setControls, [controls]);

  function setFile() {
    if (file === shownFile.current) return;
    shownFile.current = file;
    page.current?.run(videoCommands.setFile(file));
  }
  const isLoaded = useRef(false);
  useEffect(() => {
    if (isLoaded.current) setFile();
  });

  useEffect(() => errorReporting.recordLog(`file: ${withoutSignature(file)}`, { context: 'WebViewVideo' }), [file]);

  function receive(text: string) {
    const message = parseMessage(text);
    if (!message) return;
    if (message.type === 'onLoadedMetadata') {
      // Earlier there was no page to tell.
      isLoaded.current = true;
      setControls();
      setFile();
    }
    onMessage(message);
  }

  return (
    <WebPage
      ref={page}
      html={html}
      onMessage={receive}
      onError={message => onMessage({ type: 'error', payload: { error: { code: 0, message } } })}
      allowsFullscreenVideo={controls !== 'qrn'}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** Undefined for what isn't the page's own. */
function parseMessage(text: string): VideoPageMessage | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
