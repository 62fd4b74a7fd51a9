import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import type { Database } from '../database';
import type { Identity } from '../graphql/identity';
import { isOpen, type StoredRoom } from './storedRoom';

const MOST_MEMBERS = 4;

/** Together they say how long somebody who has vanished still counts as there. */
const PING_MS = 3000;
const SIGN_OF_LIFE_MS = 1000;

type Parts = {
  database: Pick<Database, 'rooms' | 'users'>;
  readIdentity: (authorization: string | null) => Promise<Identity | undefined>;
  now: () => number;
};

/** What the app sends is checked where it is used: anybody can send anything. */
type Answer = (answer: object) => void;
type FromApp = {
  'get-server-timestamp': (answer: Answer) => void;
  join: (request: unknown, answer: Answer) => void;
  leave: () => void;
  signal: (message: unknown) => void;
};
type ToApp = {
  'peer-joined': (peerId: string) => void;
  'peer-left': (peerId: string) => void;
  signal: (message: object) => void;
  'are-you-there': (answer: () => void) => void;
};
/** The room that the member is in, and the one that it is about to enter. */
type Member = { userId: string; roomId?: string; wantedRoomId?: string };
type RoomSocket = Socket<FromApp, ToApp, object, Member>;

/**
 * Brings the members of a room together: it tells who comes and goes, and passes on what two of them need to connect.
 * Their pictures and voices don't come by here.
 */
export function createRoomServer(http: HttpServer, { database, readIdentity, now }: Parts) {
  const server = new Server<FromApp, ToApp, object, Member>(http, {
    serveClient: false,
    transports: ['websocket'],
    pingInterval: PING_MS,
    pingTimeout: PING_MS,
    maxHttpBufferSize: 100_000,
  });
  const namespace = server.of('/room');

  namespace.use(async (socket, next) => {
    const { token } = socket.handshake.auth;
    const identity = await readIdentity(typeof token === 'string' ? token : null).catch(() => undefined);
    if (!identity || !database.users.has(identity.uid)) return next(new Error('UNAUTHENTICATED'));
    socket.data.userId = identity.uid;
    next();
  });

  const membersOf = (roomId: string) =>
    [...namespace.sockets.values()].filter(({ connected, data }) => connected && data.roomId === roomId);

  function leave(socket: RoomSocket) {
    const { roomId } = socket.data;
    socket.data.roomId = undefined;
    socket.data.wantedRoomId = undefined;
    if (roomId) for (const member of membersOf(roomId)) member.emit('peer-left', socket.id);
  }

  /** A device that has changed networks is there twice until its old connection is given up. */
  async function dropGhosts(socket: RoomSocket, roomId: string) {
    const others = membersOf(roomId).filter(({ id, data }) => id !== socket.id && data.userId === socket.data.userId);
    await Promise.all(
      others.map(async other => {
        try {
          await other.timeout(SIGN_OF_LIFE_MS).emitWithAck('are-you-there');
        } catch {
          leave(other);
          other.conn.close();
        }
      }),
    );
  }

  async function join(socket: RoomSocket, request: unknown): Promise<{ error?: string; hasEntered?: boolean }> {
    const room = findRoom(request, socket.data.userId);
    if (!room) return { error: 'CANNOT_JOIN_ROOM' };
    socket.data.wantedRoomId = room.id;
    await dropGhosts(socket, room.id);
    // Meanwhile it may have gone, or left, or asked for another room. From here on nothing waits.
    if (!socket.connected || socket.data.wantedRoomId !== room.id) return { error: 'CANNOT_JOIN_ROOM' };
    if (socket.data.roomId === room.id) return {};
    if (membersOf(room.id).length >= MOST_MEMBERS) return { error: 'FULL_ROOM' };
    leave(socket);
    socket.data.roomId = room.id;
    return { hasEntered: true };
  }

  /** The creator comes in without a token, others with the one of the invitation. */
  function findRoom(request: unknown, userId: string): StoredRoom | undefined {
    if (!isRecord(request) || typeof request.roomId !== 'string') return undefined;
    const room = database.rooms.get(request.roomId);
    if (!isOpen(room, now())) return undefined;
    const isInvited = room.publicInviteToken !== null && request.publicInviteToken === room.publicInviteToken;
    return isInvited || room.creatorId === userId ? room : undefined;
  }

  namespace.on('connection', socket => {
    socket.on('get-server-timestamp', answer => isAnswer(answer) && answer({ msTimestamp: now() }));

    socket.on('join', async (request, answer) => {
      const { error, hasEntered } = await join(socket, request);
      if (isAnswer(answer)) answer({ error });
      const { roomId } = socket.data;
      if (!hasEntered || !roomId) return;
      for (const member of membersOf(roomId)) if (member !== socket) member.emit('peer-joined', socket.id);
    });

    socket.on('signal', message => {
      if (!isRecord(message) || typeof message.to !== 'string') return;
      const { to, ...signal } = message;
      const receiver = namespace.sockets.get(to);
      if (!receiver || !socket.data.roomId || receiver.data.roomId !== socket.data.roomId) return;
      receiver.emit('signal', { ...signal, from: socket.id });
    });

    socket.on('leave', () => leave(socket));
    socket.on('disconnect', () => leave(socket));
  });

  return { close: () => server.close() };
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isAnswer = (value: unknown): value is Answer => typeof value === 'function';
