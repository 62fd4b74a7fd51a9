export const SocketConnectionStatus = {
  in_room: 'in_room',
  /** The server answers, but the room isn't joined: not yet, or it was refused. */
  connected: 'connected',
  connecting: 'connecting',
  disconnected: 'disconnected',
  /** The network is back after a loss, the server's answer isn't. */
  reconnecting: 'reconnecting',
} as const;

export type SocketConnectionStatus = (typeof SocketConnectionStatus)[keyof typeof SocketConnectionStatus];
