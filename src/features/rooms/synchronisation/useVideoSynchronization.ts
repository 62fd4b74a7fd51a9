import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { debounce } from '~/core/hooks/useDebounce';
import type { PlayerHandle } from '~/features/video/Player/PlayerProps';
import type { SyncDate } from '../clock/SyncDate';
import type { AddConnectListener } from '../peers/usePeers';
import type { VideoSynchronization } from './peerMessages';
import type { PeerDataChannels } from './usePeerDataChannels';

/** One gesture can be a seek and a play, or several seeks: the others hear of where it has led. */
const GESTURE_MS = 750;

/** In seconds. A video that is further than this from the others goes to them. */
const LARGEST_DISTANCE = 0.3;

/** Some videos never hit the place. After so many tries in a row they stay where they are. */
const MOST_CORRECTIONS = 3;

/** A wait or a distance that shows later after a move has another cause. */
const MOVE_EFFECT_MS = 5000;

/** How far the members' clocks may be apart. */
const CLOCK_TOLERANCE_MS = 1000;

type Options = {
  peerDataChannels: PeerDataChannels;
  playerRef: RefObject<PlayerHandle | null>;
  addConnectListener: AddConnectListener;
  syncDateRef: RefObject<SyncDate>;
  isInRoom: boolean;
  /** A live video follows the clock instead. */
  skip: boolean;
};

type Change = Pick<VideoSynchronization, 'type'>;

export const adaptPlayerStateToVideoSynchronizationEventPayloadType = (state?: string) =>
  state === 'playing' ? 'play' : 'pause';

/** A later change outdates what was before. Until there is one, whoever has been there longest leads. */
const getRank = ({ timedAt, joinedAt }: VideoSynchronization) => (joinedAt === undefined ? timedAt : -joinedAt);

/** Keeps the members' players at the same place: all follow the latest change, whoever has made it. */
export function useVideoSynchronization({
  peerDataChannels: { addPeerEventListener, sendEventToPeer, sendEventToPeers },
  playerRef,
  addConnectListener,
  syncDateRef,
  isInRoom,
  skip,
}: Options) {
  const isReady = useRef(false);
  const joinedAt = useRef(0);
  /** What all follow. Nothing while this video goes its own way. */
  const latest = useRef<VideoSynchronization>(undefined);
  /** What was pressed here and isn't told yet. */
  const untold = useRef<VideoSynchronization>(undefined);
  /** When the others were asked where they are. Nothing once one has answered, or has been told. */
  const askedAt = useRef<number>(undefined);
  /** The last one to the others: since when it goes on, or is over, and how many in a row have corrected the first. */
  const lastMove = useRef({ isOver: true, since: 0, corrections: 0 });
  /** How long a short move takes here. The others go on meanwhile. */
  const moveMs = useRef(0);

  const getPlayer = () => (isReady.current && !skip ? playerRef.current : null);

  const read = (player: PlayerHandle, type: VideoSynchronization['type']): VideoSynchronization => ({
    position: player.getPosition(),
    timedAt: syncDateRef.current.now(),
    type,
  });

  const tellAll = useEffectEvent(({ type }: Change) => {
    untold.current = undefined;
    const player = getPlayer();
    if (!player) return;
    latest.current = read(player, type);
    askedAt.current = undefined;
    sendEventToPeers('VideoSynchronization', latest.current);
  });
  const [tellAllLater] = useState(() => debounce((change: Change) => tellAll(change), GESTURE_MS));

  function synchronizeVideoTime(change: Change) {
    const player = getPlayer();
    if (!player) return;
    untold.current = read(player, change.type);
    // Until the others have told what was done last, it may have to happen at their place.
    if (latest.current && latest.current.joinedAt === undefined) latest.current = untold.current;
    tellAllLater(change);
  }

  /** The video can be shown and moved, or has had to wait. The others tell where they are by now. */
  function getInitialVideoSynchronization() {
    if (skip || !playerRef.current) return;
    isReady.current = true;
    endMove();
    if (sendEventToPeers('InitialVideoSynchronization', {})) askedAt.current = syncDateRef.current.now();
    else latest.current = undefined;
  }

  function endMove() {
    const { isOver, since, corrections } = lastMove.current;
    if (isOver) return;
    const now = syncDateRef.current.now();
    // A change can lead far, to what must be loaded first: that tells nothing of a short move.
    if (corrections > 0 && now - since < MOVE_EFFECT_MS) moveMs.current = now - since;
    lastMove.current = { isOver: true, since: now, corrections };
  }

  function beginAnew() {
    latest.current = undefined;
    joinedAt.current = syncDateRef.current.now();
  }
  const join = useEffectEvent(beginAnew);
  useEffect(() => {
    if (isInRoom) join();
  }, [isInRoom]);

  /** It has been left for another page, or has failed: it has no place to tell, and none to be moved to. */
  function pauseVideoSynchronization() {
    isReady.current = false;
    beginAnew();
  }

  const tellOne = useEffectEvent((peerId: string) => {
    const player = getPlayer();
    if (!player) return;
    const type = adaptPlayerStateToVideoSynchronizationEventPayloadType(player.getState());
    // Nobody could say how far this video has fallen behind: it leads from where it is.
    if (askedAt.current && syncDateRef.current.now() - askedAt.current > GESTURE_MS) latest.current = undefined;
    askedAt.current = undefined;
    latest.current ??= { ...read(player, type), joinedAt: joinedAt.current };
    sendEventToPeer('VideoSynchronization', latest.current, peerId);
  });

  const apply = useEffectEvent((change: VideoSynchronization) => {
    const player = getPlayer();
    if (!player) return;
    askedAt.current = undefined;
    const { position, timedAt } = change;
    const now = syncDateRef.current.now();
    const getPlace = (time: number) => {
      const place = change.type === 'play' ? position + Math.max(0, time - timedAt) / 1000 : position;
      return Math.max(0, Math.min(place, player.getDuration() || Number.POSITIVE_INFINITY));
    };

    const lead = latest.current ? getRank(change) - getRank(latest.current) : 1;
    if (lead < 0) return;
    const isThere = Math.abs(getPlace(now) - player.getPosition()) < LARGEST_DISTANCE;
    const { isOver, since, corrections } = lastMove.current;
    const count = now - since < MOVE_EFFECT_MS ? corrections + 1 : 1;
    const press = untold.current;
    if (lead === 0 && (press || isThere || !isOver || count > MOST_CORRECTIONS)) return;
    const { type } = press && getRank(change) < press.timedAt ? press : change;
    lastMove.current = { isOver: type === 'pause', since: now, corrections: lead === 0 ? count : 0 };

    // What was done here a moment ago, and isn't told yet, is outdated, unless the others are to follow it.
    if (type === change.type) {
      tellAllLater.cancel();
      untold.current = undefined;
    }
    // A stamp from the future would outdate all that comes until then.
    latest.current = { ...change, timedAt: Math.min(timedAt, now + CLOCK_TOLERANCE_MS) };
    player.seek(getPlace(now + moveMs.current));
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

  useEffect(() => tellAllLater.cancel, [tellAllLater]);

  return { synchronizeVideoTime, getInitialVideoSynchronization, pauseVideoSynchronization };
}
