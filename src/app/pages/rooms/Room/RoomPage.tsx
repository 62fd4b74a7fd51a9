/*
 * Puts a shared video, the participants' tiles and the call's buttons on one page. RoomPage first
 * fetches the WebRTC configuration and shows a notice with a refresh until it lists a server;
 * RoomComponent then takes over, with `useRoomComponent` supplying the state of call, video and
 * player. The stream is handed down through a context, so the buttons work on the same call below
 * the page and over the fullscreen player. An invited person is asked on top of all this.
 */
import { NetworkStatus } from '@apollo/client';
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { Loader } from '~/app/atoms/Loader/Loader';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { RefreshViewContext } from '~/app/atoms/PageScrollView/RefreshViewContext';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { useWebRTCConfig } from '~/features/rooms/media/useWebRTCConfig';
import { StreamContextProvider } from '~/features/rooms/StreamContext';
import { Player } from '~/features/video/Player/Player';
import type { OverlayProps } from '~/features/video/Player/PlayerProps';
import { removePage } from '~/navigation/callingPage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';
import { InviteAnswerModal } from './InviteAnswerModal';
import { StreamActionButtons } from './StreamActionButtons';
import { FullscreenStreams, Streams } from './Streams';
import { type RoomComponentProps, useRoomComponent } from './useRoomComponent';
import { VideoInfo } from './VideoInfo';

/** On a lying tablet the tiles show below the video. */
const LARGEST_SHARE_OF_HEIGHT = 0.5;

/** The call's buttons stand below what is scrolled. */
const buttonsTakeSafeArea = { footerHeight: 0 };

/** Where a few people watch a video together. Without a server that helps them to find each other there is no call. */
export function RoomPage(props: ScreenProps<'Room'>) {
  const { i18n } = useLingui();
  const { webRTCConfig, loading, error, refetch } = useWebRTCConfig();
  // The route's params only give the first value. When the same page later receives params for
  // another room, `room` stays as it is until `openRoom` is called, which lets a running call
  // survive an unanswered or declined invitation.
  const [room, openRoom] = useState(props.route.params);
  // An absent configuration and an empty server list both end up in the notice below.
  if (webRTCConfig?.iceServers.length) {
    // The key gives each room its own component: a new id unmounts the old one with its state
    // instead of reusing it for another call.
    return <RoomComponent key={room.id} {...props} {...{ webRTCConfig, room, openRoom }} />;
  }
  return (
    <PageWithHeader withoutTitle headerLeftNode={<HeaderNavigationButton />} loading={loading}>
      <RefreshView refetch={refetch} hasError={!!error}>
        <Unavailable>{i18n._('Sorry, QRN visio-call is not available for the moment. Come back later :)')}</Unavailable>
      </RefreshView>
    </PageWithHeader>
  );
}

/**
 * Kept apart from RoomPage because hooks can't be called conditionally: `useRoomComponent` thus
 * runs only once there is a configuration with servers.
 */
function RoomComponent(props: RoomComponentProps) {
  const { streamContext, video, isFullscreen, isSyncingDate, player, isInitiator, senderFirstName, videoQuery } =
    useRoomComponent(props);
  const { loading, networkStatus, refetch } = videoQuery;
  // A room without a video id isn't missing anything, so it shows neither loader nor failure, just
  // the tiles.
  const isMissing = !!streamContext.videoId && !video;
  // Tells a retry from the first load. During a retry the failure notice stays in place and shows
  // the progress itself, instead of giving way to the large loader.
  const isRefetching = networkStatus === NetworkStatus.refetch;
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { margins } = useTheme();
  // Limits a 16:9 video to half the window's height. At 1024 × 768 the limit is 768 × 0.5 × 16 / 9
  // ≈ 683, which makes the video 384 high; at 390 × 844 the limit is about 750, so the full width
  // of 390 is used.
  const playerWidth = Math.min(window.width, window.height * LARGEST_SHARE_OF_HEIGHT * (16 / 9));
  return (
    <StreamContextProvider stream={streamContext}>
      <PageWithHeader
        withoutTitle
        headerLeftNode={<HeaderNavigationButton />}
        navigationTabRef={NavigationTabRef.Training}
      >
        <RefreshViewContext value={buttonsTakeSafeArea}>
          <PageScrollView showsVerticalScrollIndicator={false}>
            {isMissing &&
              (loading && !isRefetching ? (
                <Loader size="large" style={{ height: playerWidth * (9 / 16) }} />
              ) : (
                <ListFailure refetch={refetch} isRefetching={isRefetching} />
              ))}
            {video && (
              <Stage style={{ width: playerWidth }}>
                <Player
                  {...player}
                  video={video}
                  skipActivityTracking={false}
                  controls="qrn"
                  disablePlaceholder={!video.liveStartDate}
                  disableQualitySwitch
                  aloneOnThisScreen
                  muteWhenMusicIsPlaying
                  withoutBorder={!isFullscreen}
                  contentId={video.content?.id}
                  RightComponent={FullscreenStreams}
                  OverlayComponentOverControls={FullscreenButtons}
                />
                <VideoInfo video={video} />
              </Stage>
            )}
            {!isFullscreen && <Streams />}
          </PageScrollView>
        </RefreshViewContext>
        {!isFullscreen && <PageButtons style={{ marginBottom: Math.max(bottom, margins.x4) }} />}
      </PageWithHeader>
      <InviteAnswerModal
        connect={streamContext.connect}
        isInitiator={isInitiator}
        senderFirstName={senderFirstName}
        onDecline={() => removePage(props.navigation)}
      />
      {isSyncingDate && <FullscreenLoader />}
    </StreamContextProvider>
  );
}

function FullscreenButtons({ isFullscreen, controlsAnimatedValueRef }: OverlayProps) {
  // Outside fullscreen this draws nothing, since the page has its own buttons under the scrolled
  // part. The animated value makes these fade along with the player's controls.
  return isFullscreen && <BottomButtons isFullscreen controlsAnimatedValueRef={controlsAnimatedValueRef} />;
}

/**
 * Covers the page while `isSyncingDate` is true; the veil is translucent, so the page stays
 * faintly visible beneath.
 */
const FullscreenLoader = () => (
  <Veil>
    <Loader size="large" />
  </Veil>
);

const Stage = styled.View`
  align-self: center;
`;

const Unavailable = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  padding: ${({ theme }) => theme.margins.x8}px ${({ theme }) => theme.margins.x4}px;
  text-align: center;
`;

/**
 * The bottom margin is set inline where this is used, because it depends on the safe area: the
 * larger of the inset and the theme's margin wins.
 */
const PageButtons = styled(StreamActionButtons)`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Floats over the video, so showing or hiding these buttons doesn't shift the player's layout.
 */
const BottomButtons = styled(StreamActionButtons)`
  position: absolute;
  bottom: 0;
  align-self: center;
`;

const Veil = styled.View`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
  background-color: ${({ theme }) => theme.colors.background.page};
  opacity: 0.8;
`;
