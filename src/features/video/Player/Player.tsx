import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import { ShadowGradientOverlay } from '~/app/atoms/ShadowGradientOverlay/ShadowGradientOverlay';
import { RoundButtonsVideoControls, type RoundControls } from './RoundButtonsVideoControls';
import { type Playback, usePlayer } from './usePlayer';
import type { VideoControlsMode } from './videoPage';
import { WebViewVideo } from './WebViewVideo';

type PlayerProps = Playback & {
  /** The poster; the video's own picture when left out. */
  thumbnailUrl?: string;
  /** Width over height. */
  aspectRatio?: number;
  muted?: boolean;
  controls?: VideoControlsMode;
  /** The buttons of the mode "qrn". */
  roundControls?: RoundControls;
  /** Drawn on the poster in place of the play arrow, and of the spinner. */
  customPlayIcon?: ReactNode;
  customLoader?: ReactNode;
  withoutBorder?: boolean;
  /** Behind the poster. */
  backgroundColor?: string;
  /** Darkens the upper and lower edge. Works in a page with a header only. */
  shadowGradientOverlay?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The app's video player: a poster with a play button, and over it the video once it plays. */
export function Player({
  thumbnailUrl,
  aspectRatio = 16 / 9,
  muted = false,
  controls = 'default',
  roundControls,
  customPlayIcon,
  customLoader,
  withoutBorder = false,
  backgroundColor = 'black',
  shadowGradientOverlay,
  style,
  ...playback
}: PlayerProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const { file, isWanted, play, renderer, onMessage, state, volume, isReady } = usePlayer(playback);
  const poster = thumbnailUrl ?? playback.video.thumbnailImage?.url;

  return (
    <Frame $withBorder={!withoutBorder} style={[{ aspectRatio, backgroundColor }, style]}>
      {poster && <AppImage source={poster} style={StyleSheet.absoluteFill} />}
      {file && (
        <Layer pointerEvents={controls === 'default' ? 'auto' : 'none'}>
          <WebViewVideo ref={renderer} file={file} muted={muted} controls={controls} onMessage={onMessage} />
        </Layer>
      )}
      {shadowGradientOverlay && <ShadowGradientOverlay />}
      {!isReady && !playback.autoplay && (
        <StartButton accessibilityLabel={i18n._('Play')} aria-busy={isWanted} disabled={isWanted} onPress={play}>
          {isWanted
            ? (customLoader ?? <ActivityIndicator size="large" color={overMedia} />)
            : (customPlayIcon ?? <PlayIcon isPaused size={40} color={overMedia} />)}
        </StartButton>
      )}
      {controls === 'qrn' && roundControls && isReady && (
        <RoundButtonsVideoControls {...roundControls} renderer={renderer} state={state} volume={volume} />
      )}
    </Frame>
  );
}

const Frame = styled.View<{ $withBorder: boolean }>`
  width: 100%;
  overflow: hidden;
  border-radius: ${({ theme, $withBorder }) => ($withBorder ? theme.borderRadius.deprecated_x5 : 0)}px;
`;

const Layer = styled.View`
  position: absolute;
  inset: 0;
`;

const StartButton = styled(AppPressable)`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
`;
