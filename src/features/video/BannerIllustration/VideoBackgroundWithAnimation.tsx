import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useBannerDimensions } from '~/app/atoms/Banner/useBannerDimensions';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { device } from '~/platform/device';
import type { BaseVideo } from '../documents';
import type { RoundControls } from '../Player/controls/RoundButtonsVideoControls';
import { Player } from '../Player/Player';

type VideoBackgroundWithAnimationProps = {
  video: BaseVideo;
  thumbnailUrl?: string;
  aspectRatio?: 'FOUR_BY_FIVE' | 'NINE_BY_SIXTEEN';
  /** Keeps the height of the playing video throughout. */
  forceFixedPlayerVideoHeight?: boolean;
  videoTypeAnalytics: Parameters<typeof analytics.logNonActivityVideoStarted>[0]['videoType'];
  autoplay?: boolean;
  muted?: boolean;
  loop?: boolean;
  controls?: RoundControls['controls'];
  controlsStyle?: ViewStyle;
  /** Drawn over the lower part. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A banner whose video shows as high as a picture would, and in full while it plays. */
export function VideoBackgroundWithAnimation({
  video,
  thumbnailUrl,
  aspectRatio,
  forceFixedPlayerVideoHeight = false,
  videoTypeAnalytics,
  autoplay,
  muted,
  loop,
  controls = ['play-pause', 'sound', 'backward'],
  controlsStyle,
  children,
  style,
}: VideoBackgroundWithAnimationProps) {
  const { colors, margins } = useTheme();
  const { width, height } = useBannerDimensions();
  const [isPlaying, setIsPlaying] = useState(false);
  const isLogged = useRef(false);

  const playingHeight = getPlayingHeight(width, aspectRatio);
  const boxHeight = isPlaying || forceFixedPlayerVideoHeight ? playingHeight : height;
  const boxStyle = useAnimatedStyle(() => ({
    height: withTiming(boxHeight, { duration: 300, easing: Easing.inOut(Easing.ease) }),
  }));
  /** Only the lower part of the poster shows, with texts at its end: the middle of the rest is further down by this. */
  const playOffset = playingHeight - height - 2 * margins.x4;

  function startPlay() {
    setIsPlaying(true);
    if (isLogged.current) return;
    isLogged.current = true;
    void analytics.logNonActivityVideoStarted({
      videoType: videoTypeAnalytics,
      videoId: video.id,
      videoName: video.title,
    });
  }

  function endPlay() {
    setIsPlaying(false);
    isLogged.current = false;
  }

  return (
    <Box style={[{ width }, boxStyle, style]}>
      <PlayingArea style={{ height: playingHeight }}>
        <Player
          video={video}
          skipActivityTracking
          thumbnailUrl={thumbnailUrl}
          aspectRatio={width / playingHeight}
          controls={isPlaying ? 'qrn' : 'none'}
          roundControls={{
            controls,
            borderMargin: margins.x4,
            hasColumnControlsLayout: true,
            style: { marginBottom: height / 2, ...controlsStyle },
          }}
          customPlayIcon={
            <PlayDisc $offset={playOffset}>
              <PlayIcon isPaused size={40} color={colors.text.overButtonMain} />
            </PlayDisc>
          }
          customLoader={
            <ActivityIndicator size="large" color={colors.text.overMedia} style={{ marginTop: playOffset }} />
          }
          withoutBorder
          backgroundColor={colors.background.components.BannerPlaceholder}
          // The header's logo lies on what is seen.
          shadowGradientOverlay={{ style: { top: playingHeight - boxHeight } }}
          autoplay={autoplay}
          muted={muted}
          loop={loop}
          onVideoPlay={startPlay}
          onVideoEnded={endPlay}
          onVideoStop={endPlay}
        />
      </PlayingArea>
      {children}
    </Box>
  );
}

function getPlayingHeight(width: number, aspectRatio: VideoBackgroundWithAnimationProps['aspectRatio']) {
  if (device.isTablet) return width / 0.75;
  return width / (aspectRatio === 'FOUR_BY_FIVE' ? 0.8 : 0.5625);
}

const Box = styled(Animated.View)`
  justify-content: flex-end;
`;

const PlayingArea = styled.View`
  position: absolute;
  right: 0;
  bottom: 0;
  left: 0;
`;

const PlayDisc = styled.View<{ $offset: number }>`
  align-items: center;
  justify-content: center;
  width: 80px;
  height: 80px;
  margin-top: ${({ $offset }) => $offset}px;
  border-radius: 40px;
  background-color: ${({ theme }) => theme.colors.background.buttonMain};
  ${({ theme }) => getShadowStyle('buttonMain', theme)}
`;
