/*
 * Keeps one connection for each other member of the room, driven by the socket's events. A peer
 * who joins is called from here; an offer from an unknown peer creates the answering side; other
 * signals go to the connection that exists. Each peer is held twice under the same id: its link in
 * a mutable map for handlers, and its displayable facts in state. addPeer and removePeer change
 * both together. When a message channel opens, the registered connect listeners are told.
 */
import { type RefObject, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { RTCPeerConnection } from '~/platform/calls';
import type { CallStream } from '~/platform/calls/types';
import type { RoomSocket, Signal } from '../connection/createRoomSocket';
import { connectToPeer, type GivenIceServer, type PeerLink } from './connectToPeer';

export type PeerInfo = {
  id: string;
  /** Nothing until it arrives. */
  stream?: CallStream;
  /** Not known until the peer has told. */
  isStreamingVideo?: boolean;
  isMicrophoneMuted?: boolean;
};

export type PeersInfo = ReadonlyMap<string, PeerInfo>;
/**
 * What callers see of the link map: the means to write and listen, without the calls that steer
 * the connection.
 */
export type StaticPeersInfo = ReadonlyMap<string, { id: string; peer: PeerLink['peer'] }>;

type ConnectCallback = (peerId: string) => void;
type ConnectOptions = {
  /** Only for the peers that this side has called. */
  ignoreIfNotInitiator?: boolean;
};
export type AddConnectListener = (name: string, callback: ConnectCallback, options?: ConnectOptions) => () => void;

export type WebRTCConfig = { iceServers: readonly GivenIceServer[] };

/** Those who are in the room call whoever comes, never the other way round: the caller tells how far the video is. */
export function usePeers(
  mySocketRef: RefObject<RoomSocket>,
  myStream: CallStream | undefined,
  myStreamRef: RefObject<CallStream | undefined>,
  { iceServers }: WebRTCConfig,
) {
  const [peersInfo, setPeersInfo] = useState<PeersInfo>(() => new Map());
  // One map for the life of the hook, changed in place so that handlers see a new peer at once.
  // Changing it renders nothing; peersInfo does that.
  const [staticPeersInfo] = useState(() => new Map<string, PeerLink & { id: string }>());
  const connectListeners = useRef(new Map<string, { callback: ConnectCallback; options?: ConnectOptions }>());

  const updatePeerInfo = useCallback((peerId: string, fields: Partial<Omit<PeerInfo, 'id'>>) => {
    setPeersInfo(peers => {
      const peer = peers.get(peerId);
      // For an unknown id the same map is returned, so a stream or message that comes late doesn't
      // bring a removed peer back.
      return peer ? new Map(peers).set(peerId, { ...peer, ...fields }) : peers;
    });
  }, []);

  const addConnectListener: AddConnectListener = useCallback((name, callback, options) => {
    const listener = { callback, options };
    connectListeners.current.set(name, listener);
    return () => {
      // Another listener may have taken the name since. Comparing the object keeps an old cleanup
      // from removing the newer one.
      if (connectListeners.current.get(name) === listener) connectListeners.current.delete(name);
    };
  }, []);

  function addPeer(id: string, isInitiator: boolean) {
    const link = connectToPeer({
      RTCPeerConnection,
      iceServers,
      isInitiator,
      sendSignal(signal) {
        // What is sent without a connection would arrive later, under another name.
        if (mySocketRef.current.connected) mySocketRef.current.emit('signal', { ...signal, to: id });
      },
      onStream: stream => updatePeerInfo(id, { stream }),
      onOpen() {
        // Goes through a copy, since a callback may add or remove listeners while it runs.
        for (const { callback, options } of [...connectListeners.current.values()]) {
          if (isInitiator || !options?.ignoreIfNotInitiator) callback(id);
        }
      },
    });
    const peer = { ...link, id };
    staticPeersInfo.set(id, peer);
    setPeersInfo(peers => new Map(peers).set(id, { id }));
    // The stream must come before call, which adds a receiving slot only for kinds that have no
    // sender yet. With an audio track alone, for example, call adds just the one for video.
    if (myStreamRef.current) peer.sendStream(myStreamRef.current);
    if (isInitiator) peer.call();
    return peer;
  }

  const removePeer = useCallback(
    (id: string) => {
      staticPeersInfo.get(id)?.close();
      staticPeersInfo.delete(id);
      setPeersInfo(peers => new Map([...peers].filter(([peerId]) => peerId !== id)));
    },
    [staticPeersInfo],
  );

  const destroyPeers = useCallback(() => {
    for (const id of [...staticPeersInfo.keys()]) removePeer(id);
  }, [staticPeersInfo, removePeer]);

  // An earlier connection under the same id is closed first; otherwise it would be overwritten in
  // the map and stay open.
  const call = useEffectEvent((id: string) => {
    removePeer(id);
    addPeer(id, true);
  });
  const takeSignal = useEffectEvent(({ from, ...signal }: Signal & { from: string }) => {
    // Only an offer can start a connection. A candidate or an answer from somebody who has been
    // removed finds no peer and is dropped.
    const peer = staticPeersInfo.get(from) ?? (signal.description?.type === 'offer' ? addPeer(from, false) : undefined);
    peer?.takeSignal(signal);
  });

  useEffect(() => {
    // Kept in a constant so that the cleanup takes the listeners off the very socket they were put
    // on.
    const socket = mySocketRef.current;
    const onJoined = (id: string) => call(id);
    const onSignal = (signal: Signal & { from: string }) => takeSignal(signal);
    socket.on('peer-joined', onJoined);
    socket.on('peer-left', removePeer);
    socket.on('signal', onSignal);
    // For the others this is somebody new, whom they call again.
    socket.on('connect', destroyPeers);
    return () => {
      socket.off('peer-joined', onJoined);
      socket.off('peer-left', removePeer);
      socket.off('signal', onSignal);
      socket.off('connect', destroyPeers);
      destroyPeers();
    };
  }, [mySocketRef, removePeer, destroyPeers]);

  // For peers who were there before the stream, or before it was replaced. Later ones get it in
  // addPeer.
  useEffect(() => {
    if (myStream) for (const peer of staticPeersInfo.values()) peer.sendStream(myStream);
  }, [myStream, staticPeersInfo]);

  return { peersInfo, staticPeersInfo, updatePeerInfo, addConnectListener, destroyPeers };
}
