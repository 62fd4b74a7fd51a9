import { createContext, type ReactNode, type RefObject, useContext } from 'react';
import type { CallStream } from '~/platform/calls/types';
import type { SyncDate } from './clock/SyncDate';
import type { SocketConnectionStatus } from './connection/SocketConnectionStatus';
import type { PeersInfo } from './peers/usePeers';

/** What the parts of a room's page share. */
export type RoomStream = {
  roomId: string;
  videoId: string;
  publicInviteToken?: string;

  peersInfo: PeersInfo;
  myStream?: CallStream;
  isMyVideoFacingEnvironment: boolean;
  switchVideoDevice: () => void;
  isMyMicrophoneMuted: boolean;
  muteMyMicrophone: () => void;
  unmuteMyMicrophone: () => void;
  isMyVideoStreaming: boolean;
  startStreamingVideo: () => void;
  stopStreamingVideo: () => void;

  connect: () => Promise<void>;
  socketConnectionStatus?: SocketConnectionStatus;
  endCall: () => void;

  isInviteSent: boolean;
  setIsInviteSent: (isInviteSent: boolean) => void;
  onInviteSent: () => Promise<void>;

  syncDateRef: RefObject<SyncDate>;
};

const StreamContext = createContext<RoomStream | null>(null);

type StreamContextProviderProps = { stream: RoomStream; children: ReactNode };

export const StreamContextProvider = ({ stream, children }: StreamContextProviderProps) => (
  <StreamContext.Provider value={stream}>{children}</StreamContext.Provider>
);

export function useStreamContext() {
  const stream = useContext(StreamContext);
  if (!stream) throw new Error('useStreamContext must be used within StreamContextProvider');
  return stream;
}

/** The clock that the members of a room share, or nothing outside a room. */
export const useNullableSyncDateRef = () => useContext(StreamContext)?.syncDateRef;
