import { io, type Socket } from 'socket.io-client';
import type { IceCandidate, SessionDescription } from '~/platform/calls/types';

/** What one member tells another to connect with it: one of these at a time. */
export type Signal = {
  description?: SessionDescription;
  candidate?: IceCandidate;
  /** The one who was called has something new to send, but only the caller makes offers. */
  wantsOffer?: boolean;
};

type FromServer = {
  'peer-joined': (peerId: string) => void;
  'peer-left': (peerId: string) => void;
  signal: (signal: Signal & { from: string }) => void;
  'are-you-there': (answer: () => void) => void;
};

type ToServer = {
  join: (room: { roomId: string; publicInviteToken?: string }, answer: (answer: { error?: string }) => void) => void;
  leave: (roomId: string) => void;
  signal: (signal: Signal & { to: string }) => void;
  'get-server-timestamp': (answer: (answer: { msTimestamp: number } | { error: string }) => void) => void;
};

export type RoomSocket = Socket<FromServer, ToServer>;

type Options = { baseUrl: string; getToken: () => Promise<string | null> };

/** Closed at first. After a loss it opens by itself again, with a token of that time. */
export function createRoomSocket({ baseUrl, getToken }: Options): RoomSocket {
  const socket: RoomSocket = io(`${baseUrl}/room`, {
    transports: ['websocket'],
    autoConnect: false,
    forceNew: true,
    reconnectionDelayMax: 2000,
    auth: answer =>
      void getToken().then(
        token => answer({ token }),
        // Without an answer it would wait for ever, and a refusal of the server is final. This counts as a loss.
        () => socket.io.engine.close(),
      ),
  });
  return socket;
}
