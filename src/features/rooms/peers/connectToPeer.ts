import { errorReporting } from '~/core/errors/errorReporting';
import type { CallStream, IceServer, PeerConnectionClass, TrackSender } from '~/platform/calls/types';
import type { Signal } from '../connection/createRoomSocket';

/** As the API names it. */
export type GivenIceServer = { urls: readonly string[]; username: string | null; credential: string | null };

type Options = {
  RTCPeerConnection: PeerConnectionClass;
  iceServers: readonly GivenIceServer[];
  /** One of two calls the other, and it alone makes offers: so they never cross. */
  isInitiator: boolean;
  sendSignal: (signal: Signal) => void;
  onStream: (stream: CallStream) => void;
  /** Messages can be sent from now on. */
  onOpen: () => void;
};

type DataListener = (data: unknown) => void;

/** A connection to one other member of the room: pictures and sound both ways, and messages. */
export function connectToPeer({ RTCPeerConnection, iceServers, isInitiator, sendSignal, onStream, onOpen }: Options) {
  // A list of its own: on phones the connection changes it.
  const connection = new RTCPeerConnection({ iceServers: iceServers.map(copyWithoutNulls) });
  const channel = connection.createDataChannel('room', { negotiated: true, id: 0 });
  const senders = new Map<string, TrackSender>();
  const listeners = new Set<DataListener>();
  let isClosed = false;
  let isOfferDue = false;

  /** One after the other: each finds the connection as the last one has left it. */
  let steps = Promise.resolve();
  function queue(step: () => Promise<void> | void) {
    steps = steps
      .then(() => (isClosed ? undefined : step()))
      .catch(error => {
        if (!isClosed) errorReporting.recordError(error, { context: 'Connecting to a peer' });
      });
  }

  async function offer() {
    isOfferDue = connection.signalingState !== 'stable';
    if (isOfferDue) return;
    const { sdp = '' } = await connection.createOffer();
    await connection.setLocalDescription({ type: 'offer', sdp });
    sendSignal({ description: { type: 'offer', sdp } });
  }

  async function takeDescription({ type, sdp }: NonNullable<Signal['description']>) {
    // The caller takes answers, the other one offers.
    if (type !== (isInitiator ? 'answer' : 'offer')) return;
    await connection.setRemoteDescription({ type, sdp });
    if (isInitiator) {
      if (isOfferDue) await offer();
      return;
    }
    const answer = await connection.createAnswer();
    const description = { type: 'answer', sdp: answer.sdp ?? '' } as const;
    await connection.setLocalDescription(description);
    sendSignal({ description });
  }

  connection.addEventListener('negotiationneeded', () =>
    queue(() => (isInitiator ? offer() : sendSignal({ wantsOffer: true }))),
  );
  connection.addEventListener('icecandidate', ({ candidate }) => {
    if (!candidate) return;
    const { candidate: text, sdpMid, sdpMLineIndex } = candidate;
    queue(() => sendSignal({ candidate: { candidate: text, sdpMid, sdpMLineIndex } }));
  });
  connection.addEventListener('track', ({ streams: [stream] }) => stream && onStream(stream));
  // A short break heals by itself. After a long one only the caller can try again.
  connection.addEventListener('connectionstatechange', () => {
    if (isInitiator && connection.connectionState === 'failed') connection.restartIce();
  });
  channel.addEventListener('open', () => !isClosed && onOpen());
  channel.addEventListener('message', ({ data }) => {
    for (const listener of [...listeners]) listener(data);
  });

  return {
    /** Sends this stream, in place of the last one if there was any. */
    sendStream(stream: CallStream) {
      for (const track of stream.getTracks()) {
        const sender = senders.get(track.kind);
        if (sender) queue(() => sender.replaceTrack(track));
        else senders.set(track.kind, connection.addTrack(track, stream));
      }
    },

    /** Calls the other one, and leaves room for what either of them sends now or later. */
    call() {
      for (const kind of ['audio', 'video'] as const) {
        if (!senders.has(kind)) connection.addTransceiver(kind, { direction: 'recvonly' });
      }
    },

    takeSignal({ description, candidate, wantsOffer }: Signal) {
      if (description) queue(() => takeDescription(description));
      if (candidate) queue(() => connection.addIceCandidate(candidate));
      if (wantsOffer && isInitiator) queue(offer);
    },

    close() {
      isClosed = true;
      connection.close();
    },

    peer: {
      /** Nothing is sent before the connection stands, or after it. */
      write(text: string) {
        if (channel.readyState === 'open') channel.send(text);
      },
      on: (_event: 'data', listener: DataListener) => void listeners.add(listener),
      off: (_event: 'data', listener: DataListener) => void listeners.delete(listener),
    },
  };
}

export type PeerLink = ReturnType<typeof connectToPeer>;

/** Phones take no null for a text. */
const copyWithoutNulls = ({ urls, username, credential }: GivenIceServer): IceServer => ({
  urls: [...urls],
  ...(username && { username }),
  ...(credential && { credential }),
});
