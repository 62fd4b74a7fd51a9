import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { errorReporting } from '~/core/errors/errorReporting';
import { useCustomHLSSelector, useVideoContainSelector } from '~/core/localSettings/localSettingsSlice';
import { os } from '~/platform/os';
import { WebPage } from '~/platform/webPage';
import { canPlayStreams } from '~/platform/webPage/canPlayStreams';
import type { WebPageHandle } from '~/platform/webPage/types';
import { withoutSignature } from '../../withoutSignature';
import { parseMessage } from './parseMessage';
import { type PageLoaded, usePageOrders } from './usePageOrders';
import type { VideoPageMessage, VideoRendererProps } from './VideoRenderer';
import { createVideoPage, videoCommands } from './videoPage';

type Playable = { file: string; hlsScript?: string };

/** Draws a video in a small web page. */
export function WebViewVideo({ file, ...props }: VideoRendererProps) {
  const playable = usePlayable(file);
  return playable ? <VideoPage {...props} {...playable} /> : null;
}

/** Streams wait for the script that plays them where a page can't, and on Android when developers have switched it on. */
function usePlayable(file: string) {
  const isCustom = useSelector(useCustomHLSSelector) && os === 'android';
  const needsHls = (isCustom || !canPlayStreams) && file.includes('.m3u8');
  const [playable, setPlayable] = useState<Playable | undefined>(needsHls ? undefined : { file });
  useEffect(() => {
    let isOutdated = false;
    if (needsHls) void import('./hlsScript').then(({ hlsScript }) => !isOutdated && setPlayable({ file, hlsScript }));
    else setPlayable(last => (last?.file === file ? last : { file }));
    return () => {
      isOutdated = true;
    };
  }, [file, needsHls]);
  return playable;
}

/** The page's own record of what happens in it, for the crash reporter. */
type PageLog = { type: 'log'; payload: { eventName: string; eventParams?: object } };

function VideoPage({
  ref,
  file,
  hlsScript,
  startAt,
  shouldAutomaticallyPlay,
  controls,
  muted,
  isLive,
  onMessage,
}: Omit<VideoRendererProps, 'file'> & Playable) {
  const page = useRef<WebPageHandle>(null);
  const isContained = useSelector(useVideoContainSelector) || isLive;
  const [html] = useState(() =>
    createVideoPage({ file, startAt, muted, autoplay: shouldAutomaticallyPlay, isContained, hlsScript }),
  );
  const [firstFile] = useState(file);
  const shownFile = useRef(file);
  const lastPlace = useRef(startAt);
  /** Some browsers begin a page anew when it moves to full screen and back, and phones when they have ended it. */
  const isAnew = useRef(false);

  const { giveLastOrders, keepState, isToPlay } = usePageOrders(ref, page, videoCommands, shouldAutomaticallyPlay);

  /** The page is there, and has a picture. Before that its own controls would cover the poster. */
  const isLoaded = useRef(false);
  const setControls = () => page.current?.run(videoCommands.setControls(controls));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another mode is told
  useEffect(() => {
    if (isLoaded.current) setControls();
  }, [controls]);

  function setFile() {
    if (file === shownFile.current) return;
    shownFile.current = file;
    page.current?.run(videoCommands.setFile(file, hlsScript));
  }
  useEffect(() => {
    if (isLoaded.current) setFile();
  });

  useEffect(() => errorReporting.recordLog(`file: ${withoutSignature(file)}`, { context: 'WebViewVideo' }), [file]);

  function receive(text: string) {
    const message = parseMessage<VideoPageMessage | PageLog | PageLoaded>(text);
    if (!message) return;
    if (message.type === 'pageLoaded') {
      if (!isLoaded.current) return giveLastOrders();
      isAnew.current = true;
      page.current?.run(videoCommands.hold());
      shownFile.current = firstFile;
      setFile();
      // Without this its controls would take it for playing, and offer no way to start it.
      return onMessage({ type: 'pause', payload: { currentTime: lastPlace.current, isBreak: isToPlay() } });
    }
    if (message.type === 'log') {
      const { eventName, eventParams } = message.payload;
      const details = eventParams ? ` ${JSON.stringify(eventParams)}` : '';
      errorReporting.recordLog(eventName + details, { context: 'WebViewVideo' });
      return;
    }
    if (message.payload && 'currentTime' in message.payload) {
      // It is still at its beginning, and will be moved.
      if (isAnew.current) message.payload.currentTime = lastPlace.current;
      lastPlace.current = message.payload.currentTime;
    }
    if ((message.type === 'play' || message.type === 'pause') && !isAnew.current) keepState(message.type);
    if (message.type === 'onLoadedMetadata') {
      isLoaded.current = true;
      setControls();
      setFile();
      // Only now: a video that is moved and started before may stand still for good.
      if (isAnew.current) {
        isAnew.current = false;
        page.current?.run(videoCommands.seek({ type: 'position', value: lastPlace.current }));
        giveLastOrders();
      }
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
      allowsAirPlay={!isLive}
      style={StyleSheet.absoluteFill}
    />
  );
}
