/*
 * Carries typed messages over the peers' data lines. Incoming data is opened, matched to the
 * handler of its type, checked by that type's reader and only then handed on. Outgoing payloads
 * are wrapped as JSON with their type, for one peer or for all.
 */
import { useCallback, useEffect, useRef } from 'react';
import type { PeersInfo, StaticPeersInfo } from '../peers/usePeers';
import { openMessage, type PeerMessages, type PeerMessageType, readPayload } from './peerMessages';

type Handler<Type extends PeerMessageType> = (event: { payload: PeerMessages[Type]; fromPeerId: string }) => void;

type Peers = { peersInfo: PeersInfo; staticPeersInfo: StaticPeersInfo };

export type PeerDataChannels = ReturnType<typeof usePeerDataChannels>;

/** Messages between the members, with one handler for each type. */
export function usePeerDataChannels({ peersInfo, staticPeersInfo }: Peers) {
  // It is kept in a ref, so handlers can come and go without touching the listeners on the peers.
  const handlers = useRef(new Map<unknown, (values: Record<string, unknown>, fromPeerId: string) => void>());

  // biome-ignore lint/correctness/useExhaustiveDependencies: it tells when somebody has come or gone
  useEffect(() => {
    const removers = [...staticPeersInfo.values()].map(({ id, peer }) => {
      const listener = (data: unknown) => {
        const message = openMessage(data);
        // The sender's id is that of the line, not something the message says. A type without a
        // handler is dropped.
        if (message) handlers.current.get(message.type)?.(message.values, id);
      };
      peer.on('data', listener);
      return () => peer.off('data', listener);
    });
    return () => {
      for (const remove of removers) remove();
    };
  }, [peersInfo, staticPeersInfo]);

  const removePeerEventListener = useCallback((type: PeerMessageType) => void handlers.current.delete(type), []);

  const addPeerEventListener = useCallback(
    <Type extends PeerMessageType>(type: Type, handler: Handler<Type>) => {
      // A second handler for a type replaces the first. Removal goes by type as well, so remove
      // the old one before adding the new.
      handlers.current.set(type, (values, fromPeerId) => {
        const payload = readPayload(type, values);
        // The empty payload of a mere question is an object and passes; only undefined is dropped.
        if (payload) handler({ payload, fromPeerId });
      });
      return () => removePeerEventListener(type);
    },
    [removePeerEventListener],
  );

  const sendEventToPeer = useCallback(
    <Type extends PeerMessageType>(type: Type, payload: PeerMessages[Type], peerId: string) =>
      staticPeersInfo.get(peerId)?.peer.write(JSON.stringify({ type, payload })),
    [staticPeersInfo],
  );

  /** Says whether anybody is there. */
  const sendEventToPeers = useCallback(
    <Type extends PeerMessageType>(type: Type, payload: PeerMessages[Type]) => {
      for (const peerId of staticPeersInfo.keys()) sendEventToPeer(type, payload, peerId);
      // The synchronisation waits for answers only if this is true.
      return staticPeersInfo.size > 0;
    },
    [staticPeersInfo, sendEventToPeer],
  );

  return { addPeerEventListener, removePeerEventListener, sendEventToPeer, sendEventToPeers };
}
