import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { ShadowGradientOverlay } from '~/app/atoms/ShadowGradientOverlay/ShadowGradientOverlay';
import { cast } from '~/platform/cast';
import { GoogleCastButton } from '../cast/GoogleCastButton';
import { PlayerActionListContainer } from './controls/PlayerActionListContainer';
import { RoundButtonsVideoControls } from './controls/RoundButtonsVideoControls';
import { VideoControls } from './controls/VideoControls';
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
  backgroundColor,
  shadowGradientOverlay,
  RightComponent,
  OverlayComponent,
  OverlayComponentOverControls,
  style,
  ...playback
}: PlayerProps) {
  const { PhotoPlaceholder } = useTheme().colors.background.components;
  const player = usePlayer(playback);
  const { controls, roundControls, isFullscreen, fullscreenDestination } = player;
  const poster = thumbnailUrl ?? playback.video.thumbnailImage?.url;
  const [sideWidth, setSideWidth] = useState(0);
  const place = { isInVideoPlayer: player.isWanted, videoPlayerType: player.type };
  const ownControls = roundControls ? (
    <RoundButtonsVideoControls {...controls} roundControls={roundControls} />
  ) : (
    <VideoControls
      {...controls}
      {...{ OverlayComponent, OverlayComponentOverControls }}
      quality={player.showVideoQualitySwitch ? player.quality : undefined}
      withBorders={!withoutBorder && !isFullscreen}
    />
  );

  // A poster waits as other pictures do, unless the white spinner lies over it.
  const ground = poster && !player.isWanted ? PhotoPlaceholder : 'black';
  // Under a film that covers the frame, it would show as a thin line along the edges.
  const frameColor = player.isPosterShown || player.renderer.isLive ? (backgroundColor ?? ground) : 'transparent';

  return (
    <Frame
      $withBorder={!withoutBorder}
      style={[{ width: initialViewWidth, aspectRatio, backgroundColor: frameColor }, style]}
    >
      <MovableFrame isMovable={!!fullscreenDestination} destination={isFullscreen ? fullscreenDestination : undefined}>
        <Row>
          <Picture>
            {poster && player.isPosterShown && <AppImage source={poster} style={StyleSheet.absoluteFill} />}
            <Video player={player} poster={poster} customPlayIcon={customPlayIcon} customLoader={customLoader} />
          </Picture>
          {RightComponent && (
            <View onLayout={({ nativeEvent }) => setSideWidth(nativeEvent.layout.width)}>
              <RightComponent isFullscreen={isFullscreen} />
            </View>
          )}
        </Row>
      </MovableFrame>
      {shadowGradientOverlay && (
        <ShadowGradientOverlay {...(shadowGradientOverlay === true ? undefined : shadowGradientOverlay)} />
      )}
      {player.showVideoQualitySwitch && player.mode !== 'qrn' && (
        <PlayerActionListContainer {...place}>
          <VideoQualitySwitch {...player.quality} />
        </PlayerActionListContainer>
      )}
      {player.showGoogleCast && cast.isAvailable && (
        <GoogleCastButton {...place} video={playback.video} onChangeVideoCastState={player.onChangeVideoCastState} />
      )}
      {player.mode === 'qrn' && !isFullscreen && ownControls}
      {fullscreenDestination && (
        <FullscreenVideoModal
          visible={isFullscreen}
          portalDestination={fullscreenDestination}
          isWide={aspectRatio > 1}
          onRequestClose={() => controls.setIsFullscreen(false)}
        >
          <OverPicture $sideWidth={sideWidth}>{ownControls}</OverPicture>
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

/** What stands beside the video can be scrolled and pressed itself. */
const OverPicture = styled.View.attrs({ pointerEvents: 'box-none' })<{ $sideWidth: number }>`
  position: absolute;
  top: 0;
  right: ${({ $sideWidth }) => $sideWidth}px;
  bottom: 0;
  left: 0;
`;
