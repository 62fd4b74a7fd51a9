import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { videoSite } from '~/platform/videoSite';
import { WebPage } from '~/platform/webPage';
import type { WebPageHandle } from '~/platform/webPage/types';
import { parseMessage } from './parseMessage';
import { type PageLoaded, usePageOrders } from './usePageOrders';
import type { VideoPageMessage, VideoRendererProps } from './VideoRenderer';
import { createYoutubePage, youtubeCommands } from './youtubePage';

/** Plays a video of the video site in the site's own player. Its file is the id there. */
export function YoutubeVideo({
  ref,
  file: id,
  startAt,
  shouldAutomaticallyPlay,
  controls,
  muted,
  onMessage,
}: VideoRendererProps) {
  const page = useRef<WebPageHandle>(null);
  const [html] = useState(() =>
    createYoutubePage({ id, startAt, muted, autoplay: shouldAutomaticallyPlay, hasControls: controls === 'default' }),
  );

  const { giveLastOrders, keepState, isToPlay } = usePageOrders(ref, page, youtubeCommands, shouldAutomaticallyPlay);
  const lastPlace = useRef(startAt);
  const isLoaded = useRef(false);

  useEffect(() => errorReporting.recordLog(`Youtube video ID: ${id}`, { context: 'YoutubeVideo' }), [id]);

  function receive(text: string) {
    const message = parseMessage<VideoPageMessage | PageLoaded>(text);
    if (!message) return;
    if (message.type === 'pageLoaded') {
      giveLastOrders();
      // Phones begin a page anew when they have ended it.
      if (isLoaded.current) {
        page.current?.run(youtubeCommands.startAt(lastPlace.current));
        onMessage({ type: 'pause', payload: { currentTime: lastPlace.current, isBreak: isToPlay() } });
      }
      isLoaded.current = true;
      return;
    }
    if (message.payload && 'currentTime' in message.payload) lastPlace.current = message.payload.currentTime;
    if (message.type === 'play' || message.type === 'pause') keepState(message.type);
    onMessage(message);
  }

  return (
    <WebPage
      ref={page}
      html={html}
      address={videoSite.referrer}
      mayOpen={mayOpen}
      onMessage={receive}
      onError={message => onMessage({ type: 'error', payload: { error: { code: 0, message } } })}
      allowsFullscreenVideo={controls !== 'qrn'}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** Only the player itself opens inside. What is followed in it opens outside the app, unless it is no page at all. */
export function mayOpen(address: string) {
  if ([videoSite.referrer, 'about:blank'].includes(address) || videoSite.isEmbedAddress(address)) return true;
  if (/^https?:\/\//i.test(address)) void checkAndOpenUrl(address);
  return false;
}
