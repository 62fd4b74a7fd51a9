import { useRef, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { onSessionExpired } from '~/core/client/onSessionExpired';
import { useSyncDate } from '~/features/rooms/clock/useSyncDate';
import { SocketConnectionStatus } from '~/features/rooms/connection/SocketConnectionStatus';
import { useMySocket } from '~/features/rooms/connection/useMySocket';
import { useMyStream } from '~/features/rooms/media/useMyStream';
import { useStreamingAudioVideoState } from '~/features/rooms/media/useStreamingAudioVideoState';
import type { WebRTCConfig } from '~/features/rooms/peers/usePeers';
import { usePeers } from '~/features/rooms/peers/usePeers';
import type { RoomStream } from '~/features/rooms/StreamContext';
import { usePeerDataChannels } from '~/features/rooms/synchronisation/usePeerDataChannels';
import {
  adaptPlayerStateToVideoSynchronizationEventPayloadType,
  useVideoSynchronization,
} from '~/features/rooms/synchronisation/useVideoSynchronization';
import { useStandaloneVideo } from '~/features/rooms/video/useStandaloneVideo';
import type { InteractionReason, PlayerHandle } from '~/features/video/Player/PlayerProps';
import type { ScreenProps } from '~/navigation/routes';
import { env } from '~/platform/env';
import { useKeepAwake } from '~/platform/keepAwake';
import { useAutomaticSpeakerSelection } from './useAutomaticSpeakerSelection';
import { useFullscreenRotationAlert } from './useFullscreenRotationAlert';
import { useInvitePeer } from './useInvitePeer';
import { type Room, useOtherInvitation } from './useOtherInvitation';
import { useRoomAnalytics } from './useRoomAnalytics';

export type RoomComponentProps = ScreenProps<'Room'> & {
  webRTCConfig: WebRTCConfig;
  /** The one that is shown: a link may have led to another meanwhile. */
  room: Room;
  openRoom: (room: Room) => void;
};

/**
 * The one place where connection, clock, call and video of a room meet. The page connects, sets its clock, then joins. Those
 * inside call the newcomer, and whoever calls tells where the video is.
 */
export function useRoomComponent({ navigation, route, webRTCConfig, room, openRoom }: RoomComponentProps) {
  const { id: roomId, videoId, publicInviteToken, initiator, senderFirstName } = room;
  /** Undefined when nothing is known of who began the room. */
  const isInitiator = initiator === undefined ? undefined : String(initiator) === 'true';
  const playerRef = useRef<PlayerHandle>(null);
  const [isFullscreen, setIsFullscreen] = useState(false);
  useRoomAnalytics(videoId);
  useFullscreenRotationAlert({ isFullscreen });

  const { video, ...videoQuery } = useStandaloneVideo(videoId);
  const { myStream, myStreamRef, switchVideoDevice, isMyVideoFacingEnvironment } = useMyStream();
  const { connect, disconnect, mySocketRef, socketConnectionStatus, forceJoinRoomRef } = useMySocket(
    roomId,
    publicInviteToken,
    isInitiator,
    { environment: env, onSessionExpired },
    videoId,
  );
  useOtherInvitation({ navigation, route, room, hasCalled: !!socketConnectionStatus, openRoom });
  useAutomaticSpeakerSelection({ socketConnectionStatus });
  const isInRoom = socketConnectionStatus === SocketConnectionStatus.in_room;
  // The call goes on under other pages.
  useKeepAwake(isInRoom);
  const { isLoading: isSyncingDate, syncDateRef } = useSyncDate({
    mySocketRef,
    forceJoinRoomRef,
    socketConnectionStatus,
  });

  const { peersInfo, staticPeersInfo, updatePeerInfo, addConnectListener, destroyPeers } = usePeers(
    mySocketRef,
    myStream,
    myStreamRef,
    webRTCConfig,
  );
  const peerDataChannels = usePeerDataChannels({ peersInfo, staticPeersInfo });
  const { synchronizeVideoTime, ...videoSynchronization } = useVideoSynchronization({
    peerDataChannels,
    playerRef,
    addConnectListener,
    syncDateRef,
    isInRoom,
    skip: !!video?.liveStartDate,
  });
  const streamingState = useStreamingAudioVideoState({
    peerDataChannels,
    addConnectListener,
    updatePeerInfo,
    myStream,
    myStreamRef,
  });
  const { isInviteSent, setIsInviteSent, onInviteSent } = useInvitePeer({ videoId, video, connect });

  /** The page stays open, and the call can be joined again. */
  function endCall() {
    setIsInviteSent(false);
    disconnect();
    destroyPeers();
    void analytics.logRoomEndCall();
  }

  const streamContext: RoomStream = {
    roomId,
    videoId,
    publicInviteToken,
    peersInfo,
    myStream,
    isMyVideoFacingEnvironment,
    switchVideoDevice,
    ...streamingState,
    connect,
    socketConnectionStatus,
    endCall,
    isInviteSent,
    setIsInviteSent,
    onInviteSent,
    syncDateRef,
  };

  /** What the user does here happens to all. What comes from the others doesn't go back to them. */
  const player = {
    ref: playerRef,
    onReady: videoSynchronization.getInitialVideoSynchronization,
    onVideoStop: videoSynchronization.pauseVideoSynchronization,
    onFullscreenChange: setIsFullscreen,
    onVideoPlay(reason: InteractionReason) {
      if (reason !== 'external') synchronizeVideoTime({ type: 'play' });
    },
    onVideoPause(reason: InteractionReason) {
      if (reason === 'interaction') synchronizeVideoTime({ type: 'pause' });
    },
    onVideoSeeked(reason: InteractionReason) {
      if (reason !== 'interaction') return;
      const state = playerRef.current?.getState();
      synchronizeVideoTime({ type: adaptPlayerStateToVideoSynchronizationEventPayloadType(state) });
    },
  };

  return {
    streamContext,
    video,
    videoQuery,
    isFullscreen,
    isSyncingDate,
    player,
    isInitiator,
    senderFirstName,
  };
}
