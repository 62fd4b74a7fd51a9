import { useEffect } from 'react';
import { SocketConnectionStatus } from '~/features/rooms/connection/SocketConnectionStatus';
import { callAudio } from '~/platform/callAudio';

/** In the room the others are heard from the loudspeaker or the headphones, not as in a phone call. */
export function useAutomaticSpeakerSelection({
  socketConnectionStatus,
}: {
  socketConnectionStatus?: SocketConnectionStatus;
}) {
  const isInRoom = socketConnectionStatus === SocketConnectionStatus.in_room;
  useEffect(() => {
    if (!isInRoom) return;
    callAudio.start();
    return () => callAudio.stop();
  }, [isInRoom]);
}
