import { useLingui } from '@lingui/react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { MicroIcon, VideoIcon } from '~/app/atoms/icons/callIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { useStreamContext } from '~/features/rooms/StreamContext';
import { StreamView } from '~/platform/calls';
import type { CallStream } from '~/platform/calls/types';
import { InviteButtonModal } from './InviteButtonModal';

const RATIO = 16 / 9;

/** On a wide screen a tile would be higher than the page. Where the page is low, the invitation needs its room. */
const LARGEST_SHARE_OF_HEIGHT = 0.4;
const SMALLEST_WIDTH = 160;

/** Everybody in the room, the user first. While nobody else is there, others can be invited. */
export function Streams() {
  const window = useWindowDimensions();
  const { peersInfo, isInviteSent, roomId, videoId, publicInviteToken, onInviteSent } = useStreamContext();
  const widest = Math.max((window.height * LARGEST_SHARE_OF_HEIGHT) / RATIO, SMALLEST_WIDTH);
  const width = Math.min((window.width * 0.9) / 2, widest);
  const size = { width, height: width * RATIO };
  return (
    <Grid>
      <Tiles size={size} />
      {peersInfo.size === 0 && (
        <InvitationCard style={size}>
          {isInviteSent ? (
            <AwaitingInvitedUserContent />
          ) : (
            <InviteButtonModal {...{ roomId, videoId, publicInviteToken, onInviteSent }} />
          )}
        </InvitationCard>
      )}
    </Grid>
  );
}

/** Beside the video. Two tiles are as high as the screen, which the player turns by itself. */
export function FullscreenStreams({ isFullscreen }: { isFullscreen: boolean }) {
  const { margins } = useTheme();
  const window = useWindowDimensions();
  const { right } = useSafeAreaInsets();
  if (!isFullscreen) return null;
  const height = (Math.min(window.width, window.height) - 3 * margins.x4) / 2;
  const width = height / RATIO;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{ width, margin: margins.x4, marginRight: right || margins.x4 }}
      contentContainerStyle={{ gap: margins.x4 }}
    >
      <Tiles size={{ width, height }} isSmall />
    </ScrollView>
  );
}

type Size = { width: number; height: number };

function Tiles({ size, isSmall = false }: { size: Size; isSmall?: boolean }) {
  const { myStream, isMyVideoStreaming, isMyMicrophoneMuted, isMyVideoFacingEnvironment, peersInfo } =
    useStreamContext();
  return (
    <>
      <Tile
        stream={myStream}
        hasVideo={isMyVideoStreaming}
        hasSound={!isMyMicrophoneMuted}
        isMirrored={!isMyVideoFacingEnvironment}
        {...{ size, isSmall }}
      />
      {[...peersInfo.values()].map(({ id, stream, isStreamingVideo, isMicrophoneMuted }) => (
        <Tile
          key={id}
          stream={stream}
          hasVideo={!!isStreamingVideo}
          hasSound={!isMicrophoneMuted}
          isMirrored
          {...{ size, isSmall }}
        />
      ))}
    </>
  );
}

type TileProps = {
  stream?: CallStream;
  hasVideo: boolean;
  hasSound: boolean;
  isMirrored: boolean;
  size: Size;
  isSmall: boolean;
};

function Tile({ stream, hasVideo, hasSound, isMirrored, size, isSmall }: TileProps) {
  return (
    <Frame style={size}>
      {stream && hasVideo && <StreamView stream={stream} isMirrored={isMirrored} style={size} />}
      <PeerStreamIndicators hasSound={hasSound} hasVideo={hasVideo} hasSmallIcons={isSmall} />
    </Frame>
  );
}

type PeerStreamIndicatorsProps = { hasSound: boolean; hasVideo: boolean; hasSmallIcons: boolean };

function PeerStreamIndicators({ hasSound, hasVideo, hasSmallIcons }: PeerStreamIndicatorsProps) {
  const { i18n } = useLingui();
  const size = hasSmallIcons ? 16 : 20;
  const label = [
    hasSound ? i18n._('Microphone on') : i18n._('Microphone off'),
    hasVideo ? i18n._('Camera on') : i18n._('Camera off'),
  ].join(', ');
  return (
    <Indicators accessible accessibilityLabel={label}>
      <MicroIcon muted={!hasSound} size={size} />
      <VideoIcon disabled={!hasVideo} size={size * 0.8} />
    </Indicators>
  );
}

function AwaitingInvitedUserContent() {
  const { i18n } = useLingui();
  const { setIsInviteSent } = useStreamContext();
  return (
    <Awaiting>
      <Middle>
        <AppText>{i18n._('Awaiting…')}</AppText>
        <Loader />
      </Middle>
      <AppLinkTouchable
        text={i18n._('Cancel')}
        color={useTheme().colors.text.overPage}
        onPress={() => setIsInviteSent(false)}
      />
    </Awaiting>
  );
}

const Grid = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  justify-content: space-evenly;
  row-gap: ${({ theme }) => theme.margins.x4}px;
  margin: ${({ theme }) => theme.margins.x4}px 0;
`;

const Frame = styled.View`
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: black;
`;

const Indicators = styled.View`
  position: absolute;
  bottom: ${({ theme }) => theme.margins.x4}px;
  left: ${({ theme }) => theme.margins.x4}px;
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const InvitationCard = styled(Card)`
  align-items: center;
  justify-content: center;
`;

const Awaiting = styled.View`
  flex: 1;
  align-items: center;
`;

const Middle = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
