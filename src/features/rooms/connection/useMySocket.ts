/*
 * Keeps one socket to the room server for the life of the page and turns its events into a
 * connection status. connect fetches a token first and then opens the socket; once connected, join
 * sends the room, and only the server's answer without an error moves the status to in_room.
 * Joining needs both an open connection and a call of forceJoinRoomRef, in either order. The
 * status lives in state for rendering and in a ref for code that runs between renders. Closing the
 * page leaves the room and disconnects.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import type { onSessionExpired } from '~/core/client/onSessionExpired';
import { getStringError } from '~/core/errors/errorCatalogue';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import type { Environment } from '~/platform/env';
import { identity } from '~/platform/identity';
import { createRoomSocket } from './createRoomSocket';
import { SocketConnectionStatus } from './SocketConnectionStatus';

type PlatformSpecifics = {
  environment: Pick<Environment, 'WEBSOCKETS_API_BASE_URL'>;
  onSessionExpired: typeof onSessionExpired;
};

const getAuthToken = () => identity.getToken();

/**
 * The page's line to the room server. It opens by itself only when nothing is known of who began the room: the others
 * invite or accept first.
 */
export function useMySocket(
  roomId: string,
  publicInviteToken: string | undefined,
  initiator: boolean | undefined,
  { environment, onSessionExpired }: PlatformSpecifics,
  videoId: string,
) {
  // What the page was opened with counts until it closes.
  const [room] = useState({ roomId, publicInviteToken });
  // The initialiser runs once, so renders share one socket, and a later change of the environment
  // has no effect on it.
  const [socket] = useState(() =>
    createRoomSocket({ baseUrl: environment.WEBSOCKETS_API_BASE_URL, getToken: getAuthToken }),
  );
  const [socketConnectionStatus, setStatus] = useState<SocketConnectionStatus>();
  // Asynchronous code and socket handlers read the status here: the state they see belongs to the
  // render that made them. changeStatus writes both, so set the status only through it.
  const latestStatus = useRef(socketConnectionStatus);
  const isClosed = useRef(false);
  const mayJoin = useRef(false);

  const changeStatus = useCallback((status: SocketConnectionStatus) => {
    latestStatus.current = status;
    setStatus(status);
  }, []);

  async function connect() {
    if (socket.connected) return;
    let token: string | null;
    try {
      token = await getAuthToken();
    } catch (error) {
      handleError({ record: { error, context: 'Connecting to a room' }, errorMessageKey: 'NETWORK' });
      changeStatus(SocketConnectionStatus.disconnected);
      return;
    }
    // The page can close while the token is fetched. Without this the socket would open after
    // close has already disconnected it, and nobody would shut it again.
    if (isClosed.current) return;
    if (!token) return onSessionExpired({ operationName: 'Get auth token in useMySocket' });
    const { current } = latestStatus;
    // Other states are kept: a late call must not turn in_room back into connecting, for example.
    if (!current || current === SocketConnectionStatus.disconnected) changeStatus(SocketConnectionStatus.connecting);
    socket.connect();
  }

  function join() {
    // What is sent without a connection would be sent later, before the join of that time.
    if (!socket.connected) return;
    // The callback is the server's acknowledgement. A refusal leaves the status as it was and only
    // shows a message.
    socket.emit('join', room, ({ error }) => {
      if (error) return toast.showError(getJoinError(error));
      changeStatus(SocketConnectionStatus.in_room);
      void analytics.logJoinRoom({ videoId });
    });
  }

  function disconnect() {
    // Leaving is told only over an open connection, as the socket would otherwise buffer it and
    // send it after the next connect.
    if (socket.connected) socket.emit('leave', room.roomId);
    socket.disconnect();
    changeStatus(SocketConnectionStatus.disconnected);
  }

  const onConnect = useEffectEvent(() => {
    changeStatus(SocketConnectionStatus.connected);
    // mayJoin stays true once set, so the room is joined again after each reconnection.
    if (mayJoin.current) join();
  });

  /** While somebody waits for it. Later attempts are the socket's own: it makes them unless the server has refused. */
  const onConnectError = useEffectEvent(() => {
    const { current } = latestStatus;
    // The first failure sets disconnected, so the attempts that follow it end here and a long
    // outage shows one message, not one per attempt.
    if (current === SocketConnectionStatus.disconnected) return;
    // active is true while the socket will try again by itself; it is false after a refusal, when
    // the user has to act.
    toast.showError(getStringError(socket.active ? 'NETWORK' : 'UNKNOWN_RETRY'));
    changeStatus(SocketConnectionStatus.disconnected);
  });

  const open = useEffectEvent(() => {
    // Reset here because the effect can run again after its cleanup.
    isClosed.current = false;
    if (initiator === undefined) void connect();
  });
  const close = useEffectEvent(() => {
    isClosed.current = true;
    disconnect();
  });

  useEffect(() => {
    socket.on('connect', () => onConnect());
    socket.on('connect_error', () => onConnectError());
    socket.on('disconnect', () => changeStatus(SocketConnectionStatus.disconnected));
    socket.io.on('reconnect', () => changeStatus(SocketConnectionStatus.reconnecting));
    socket.on('are-you-there', answer => answer());
    open();
    return () => close();
  }, [socket, changeStatus]);

  const mySocketRef = useRef(socket);
  const forceJoinRoomRef = useRef(() => {
    // Set before join: without a connection join does nothing, and onConnect then joins because of
    // this flag.
    mayJoin.current = true;
    join();
  });
  return { connect, disconnect, mySocketRef, socketConnectionStatus, forceJoinRoomRef };
}

function getJoinError(code: string) {
  if (code === 'CANNOT_JOIN_ROOM') {
    return i18n._("Sorry, this room is no longer available or you don't have access to it. Create another.");
  }
  if (code === 'FULL_ROOM') return i18n._('This room is currently full. If you were disconnected, wait a minute.');
  console.warn('Error when joining room', code);
  return getStringError('UNKNOWN_RETRY');
}
