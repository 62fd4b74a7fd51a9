import { randomBytes, randomUUID } from 'node:crypto';
import { ApiError } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { isOpen } from './storedRoom';

const LIFETIME_MS = 24 * 3_600_000;

const createToken = () => randomBytes(24).toString('base64url');

export const roomResolvers: Resolvers = {
  Query: {
    RTCIceServers(_parent, _args, context) {
      requireUser(context);
      // Without any server the app offers no calls. Devices on one network reach each other though nobody answers here.
      return [{ urls: ['stun:localhost:3478'] }];
    },
  },

  Mutation: {
    createRoom(_parent, { withPublicInviteToken }, context) {
      const { rooms, now } = context;
      for (const [id, old] of rooms) if (!isOpen(old, now())) rooms.delete(id);
      const room = {
        id: randomUUID(),
        creatorId: requireUser(context).id,
        expirationDate: new Date(now() + LIFETIME_MS).toISOString(),
        publicInviteToken: withPublicInviteToken ? createToken() : null,
      };
      rooms.set(room.id, room);
      return room;
    },

    makeRoomPublic(_parent, { roomId }, context) {
      const { id } = requireUser(context);
      const room = context.rooms.get(roomId);
      // Others don't learn whether there is such a room.
      if (!isOpen(room, context.now()) || room.creatorId !== id) throw new ApiError('ROOM_NOT_FOUND');
      room.publicInviteToken ??= createToken();
      return room;
    },
  },
};
