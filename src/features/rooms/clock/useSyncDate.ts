import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { RoomSocket } from '../connection/createRoomSocket';
import { SocketConnectionStatus } from '../connection/SocketConnectionStatus';
import { SyncDate } from './SyncDate';

/** An answer that was lost with the connection never comes. */
const SAMPLE_TIMEOUT_MS = 2000;

type Options = {
  mySocketRef: RefObject<RoomSocket>;
  forceJoinRoomRef: RefObject<() => void>;
  socketConnectionStatus?: SocketConnectionStatus;
};

/** Sets the page's clock once, on its first connection, and only then lets it join the room. */
export function useSyncDate({ mySocketRef, forceJoinRoomRef, socketConnectionStatus }: Options) {
  const [syncDate] = useState(
    () => new SyncDate({ getServerMsTimestamp: () => getServerMsTimestamp(mySocketRef.current) }),
  );
  const syncDateRef = useRef(syncDate);
  const hasSynchronized = useRef(false);
  const [isLoading, setIsLoading] = useState(false);

  const isConnected =
    socketConnectionStatus === SocketConnectionStatus.connected ||
    socketConnectionStatus === SocketConnectionStatus.in_room;
  const synchronize = useEffectEvent(async () => {
    if (syncDate.isSyncing || hasSynchronized.current) return;
    setIsLoading(true);
    await syncDate.synchronize();
    hasSynchronized.current = true;
    forceJoinRoomRef.current();
    setIsLoading(false);
  });
  useEffect(() => {
    if (isConnected) void synchronize();
  }, [isConnected]);

  return { isLoading, syncDateRef };
}

async function getServerMsTimestamp(socket: RoomSocket) {
  // It would be asked later, and the user wait until then.
  if (!socket.connected) throw new Error('Not connected');
  const answer = await socket.timeout(SAMPLE_TIMEOUT_MS).emitWithAck('get-server-timestamp');
  if ('error' in answer) throw new Error(answer.error);
  return answer.msTimestamp;
}
