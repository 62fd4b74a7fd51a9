/** A place where a few people train together, until it expires. */
export type StoredRoom = {
  id: string;
  creatorId: string;
  /** As an ISO 8601 text in UTC. */
  expirationDate: string;
  /** Opens the room to whoever has it. Null until the creator invites somebody. */
  publicInviteToken: string | null;
};

export const isOpen = (room: StoredRoom | undefined, now: number): room is StoredRoom =>
  !!room && Date.parse(room.expirationDate) > now;
