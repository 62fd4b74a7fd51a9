import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { debounce } from '~/core/hooks/useDebounce';
import type { PlayerHandle } from '~/features/video/Player/PlayerProps';
import type { SyncDate } from '../clock/SyncDate';
import type { AddConnectListener } from '../peers/usePeers';
import type { VideoSynchronization } from './peerMessages';
import type { PeerDataChannels } from './usePeerDataChannels';

/** One gesture can be a seek and a play, or several seeks: the others hear of where it has led. */
const GESTURE_MS = 750;

type Options = {
  peerDataChannels: PeerDataChannels;
  playerRef: RefObject<PlayerHandle | null>;
  addConnectListener: AddConnectListener;
  syncDateRef: RefObject<SyncDate>;
  /** A live video follows the clock instead. */
  skip: boolean;
};

export const adaptPlayerStateToVideoSynchronizationEventPayloadType = (state?: string) =>
  state === 'playing' ? 'play' : 'pause';

/** Keeps the members' players at the same place: what one of them does, all do. */
export function useVideoSynchronization({
  peerDataChannels: { addPeerEventListener, sendEventToPeer, sendEventToPeers },
  playerRef,
  addConnectListener,
  syncDateRef,
  skip,
}: Options) {
  const isReady = useRef(false);
  /** When the last change that came from a peer was made. */
  const lastAppliedAt = useRef(Number.NEGATIVE_INFINITY);

  const getPlayer = () => (isReady.current && !skip ? playerRef.current : null);

  const read = (player: PlayerHandle, type: VideoSynchronization['type']): VideoSynchronization => ({
    position: player.getPosition(),
    timedAt: syncDateRef.current.now(),
    type,
  });

  const tellAll = useEffectEvent(({ type }: Pick<VideoSynchronization, 'type'>) => {
    const player = getPlayer();
    if (player) sendEventToPeers('VideoSynchronization', read(player, type));
  });
  const [synchronizeVideoTime] = useState(() =>
    debounce((change: Pick<VideoSynchronization, 'type'>) => tellAll(change), GESTURE_MS),
  );

  /** The video can be shown and moved: from now on it follows the others. */
  function getInitialVideoSynchronization() {
    if (skip || !playerRef.current) return;
    isReady.current = true;
    sendEventToPeers('InitialVideoSynchronization', {});
  }

  /** It has been left for another page, or has failed: it has no place to tell, and none to be moved to. */
  function pauseVideoSynchronization() {
    isReady.current = false;
  }

  const tellOne = useEffectEvent((peerId: string) => {
    const player = getPlayer();
    if (!player) return;
    const type = adaptPlayerStateToVideoSynchronizationEventPayloadType(player.getState());
    sendEventToPeer('VideoSynchronization', read(player, type), peerId);
  });

  const apply = useEffectEvent(({ position, timedAt, type }: VideoSynchronization) => {
    const player = getPlayer();
    if (!player || timedAt < lastAppliedAt.current) return;
    const now = syncDateRef.current.now();
    // A stamp from the future would outdate all that comes until then.
    lastAppliedAt.current = Math.min(timedAt, now);

    const target = type === 'play' ? position + Math.max(0, now - timedAt) / 1000 : position;
    const duration = player.getDuration() || Number.POSITIVE_INFINITY;
    player.seek(Math.max(0, Math.min(target, duration)));
    if (type === 'play') player.play();
    else player.pause();
  });

  useEffect(() => {
    if (skip) return;
    const removers = [
      addPeerEventListener('VideoSynchronization', ({ payload }) => apply(payload)),
      addPeerEventListener('InitialVideoSynchronization', ({ fromPeerId }) => tellOne(fromPeerId)),
      addConnectListener('video_sync', peerId => tellOne(peerId), { ignoreIfNotInitiator: true }),
    ];
    return () => {
      for (const remove of removers) remove();
    };
  }, [skip, addPeerEventListener, addConnectListener]);

  useEffect(() => synchronizeVideoTime.cancel, [synchronizeVideoTime]);

  return { synchronizeVideoTime, getInitialVideoSynchronization, pauseVideoSynchronization };
}
