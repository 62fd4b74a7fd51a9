/*
 * Draws the welcome video over the whole window, muted and playing by itself, with a skip button
 * in the header. The hook supplies the video and the ways out; the page passes it the navigation
 * props and hands its ref to the player, from which the hook reads the progress on a skip. A
 * player error goes to skipFailedVideo, so a broken video also ends the page.
 */
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { Loader } from '~/app/atoms/Loader/Loader';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { SkipButton } from '~/app/atoms/SkipButton/SkipButton';
import { Player } from '~/features/video/Player/Player';
import type { ScreenProps } from '~/navigation/routes';
import { useWelcomeVideo } from './useWelcomeVideo';

/** Greets the user with a video that fills the screen. */
export function WelcomeVideoPage(props: ScreenProps<'WelcomeVideo'>) {
  const { width, height } = useWindowDimensions();
  // The round controls stay above the system's bottom area but keep at least the usual margin:
  // with a margin of 16, an inset of 34 gives 34 and an inset of 0 gives 16.
  const { bottom } = useSafeAreaInsets();
  const { colors, margins } = useTheme();
  const { scrollAnimatedValue } = useAnimatedScroll();
  const headerAnimation = useHeaderAnimation({ isHeaderScrollAnimated: true, scrollAnimatedValue });
  const { video, isLoading, player, skip, skipFailedVideo } = useWelcomeVideo(props);

  // Nothing is drawn here because the hook's effect is already leading away from the page.
  if (!isLoading && !video) return null;
  return (
    <PageWithHeader withQRNLOGO headerAnimation={headerAnimation} headerRightNode={<SkipButton onPress={skip} />}>
      <Screen>
        {video ? (
          <Player
            ref={player}
            video={video}
            skipActivityTracking
            controls="qrn"
            roundControls={{ controls: ['play-pause', 'sound'], borderMargin: Math.max(bottom, margins.x4) }}
            autoplay
            muted
            aspectRatio={width / height}
            withoutBorder
            shadowGradientOverlay
            onVideoError={skipFailedVideo}
          />
        ) : (
          <Loader color={colors.text.overMedia} />
        )}
      </Screen>
    </PageWithHeader>
  );
}

const Screen = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  background-color: ${({ theme }) => theme.colors.background.dimmer};
`;
