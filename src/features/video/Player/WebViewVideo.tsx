import { type Ref, useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebPage } from '~/platform/webPage';
import type { WebPageHandle } from '~/platform/webPage/types';
import {
  createVideoPage,
  type VideoControlsMode,
  type VideoPageMessage,
  type VideoSeekRequest,
  videoCommands,
} from './videoPage';

/** What the player can ask of whatever draws its video. */
export type VideoRendererHandle = {
  play(): void;
  pause(): void;
  seek(request: VideoSeekRequest): void;
  /** From 0 to 1. */
  setVolume(volume: number): void;
};

type WebViewVideoProps = {
  ref: Ref<VideoRendererHandle>;
  /** Another one starts from its beginning. */
  file: string;
  muted: boolean;
  controls: VideoControlsMode;
  onMessage: (message: VideoPageMessage) => void;
};

/** Draws a video in a small web page, which starts it as soon as it can. */
export function WebViewVideo({ ref, file, muted, controls, onMessage }: WebViewVideoProps) {
  const page = useRef<WebPageHandle>(null);
  const html = useMemo(() => createVideoPage({ file, muted, autoplay: true }), [file, muted]);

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

  function receive(text: string) {
    const message: VideoPageMessage = JSON.parse(text);
    // Earlier there was no page to tell.
    if (message.type === 'onLoadedMetadata') setControls();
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
