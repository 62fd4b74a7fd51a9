import { StyleSheet } from 'react-native';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { ShadowGradientOverlay } from '~/app/atoms/ShadowGradientOverlay/ShadowGradientOverlay';
import { PlayerActionListContainer } from './controls/PlayerActionListContainer';
import { RoundButtonsVideoControls } from './controls/RoundButtonsVideoControls';
import { FullscreenVideoModal } from './fullscreen/FullscreenVideoModal';
import { MovableFrame } from './fullscreen/MovableFrame';
import type { PlayerProps } from './PlayerProps';
import { VideoQualitySwitch } from './quality/VideoQualitySwitch';
import { usePlayer } from './usePlayer';
import { Video } from './Video';

/** The app's video player: a poster with a play button, and over it the video once it plays. */
export function Player({
  thumbnailUrl,
  aspectRatio = 16 / 9,
  initialViewWidth,
  customPlayIcon,
  customLoader,
  withoutBorder = false,
  backgroundColor = 'black',
  shadowGradientOverlay,
  RightComponent,
  style,
  ...playback
}: PlayerProps) {
  const player = usePlayer(playback);
  const { controls, roundControls, isFullscreen, fullscreenDestination } = player;
  const poster = thumbnailUrl ?? playback.video.thumbnailImage?.url;
  const buttons = roundControls && <RoundButtonsVideoControls {...controls} roundControls={roundControls} />;

  return (
    <Frame $withBorder={!withoutBorder} style={[{ width: initialViewWidth, aspectRatio, backgroundColor }, style]}>
      <MovableFrame isMovable={!!fullscreenDestination} destination={isFullscreen ? fullscreenDestination : undefined}>
        <Row>
          <Picture>
            {poster && player.isPosterShown && <AppImage source={poster} style={StyleSheet.absoluteFill} />}
            <Video player={player} customPlayIcon={customPlayIcon} customLoader={customLoader} />
          </Picture>
          {RightComponent && <RightComponent isFullscreen={isFullscreen} />}
        </Row>
      </MovableFrame>
      {shadowGradientOverlay && (
        <ShadowGradientOverlay {...(shadowGradientOverlay === true ? undefined : shadowGradientOverlay)} />
      )}
      {player.showVideoQualitySwitch && player.mode !== 'qrn' && (
        <PlayerActionListContainer isInVideoPlayer={player.isWanted}>
          <VideoQualitySwitch {...player.quality} />
        </PlayerActionListContainer>
      )}
      {player.mode === 'qrn' && !isFullscreen && buttons}
      {fullscreenDestination && (
        <FullscreenVideoModal
          visible={isFullscreen}
          portalDestination={fullscreenDestination}
          isWide={aspectRatio > 1}
          onRequestClose={() => controls.setIsFullscreen(false)}
        >
          {buttons}
        </FullscreenVideoModal>
      )}
    </Frame>
  );
}

const Frame = styled.View<{ $withBorder: boolean }>`
  width: 100%;
  overflow: hidden;
  border-radius: ${({ theme, $withBorder }) => ($withBorder ? theme.borderRadius.deprecated_x5 : 0)}px;
`;

const Row = styled.View`
  flex: 1;
  flex-direction: row;
`;

const Picture = styled.View`
  flex: 1;
`;
