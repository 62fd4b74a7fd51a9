import type { Database, User } from '../database';
import type { Identity } from '../graphql/identity';
import type { PhotoFiles } from '../photos/photoFiles';
import { removeFilesOf } from '../photos/removeFilesOf';
import type { Uploads } from '../uploads';
import type { IdentityService } from './identityService';

/** From the request on. */
const TIME_TO_RETURN = 30 * 86_400_000;

type Parts = {
  database: Database;
  uploads: Uploads;
  photoFiles: PhotoFiles;
  identityService: IdentityService;
  now: () => number;
};

/** Carries out the deletions that users asked for, unless they sign in again in time. */
export function createDeletions({ database, uploads, photoFiles, identityService, now }: Parts) {
  const { users, rooms, answers, refusedInvitations } = database;

  const isDue = ({ deletionRequestedAt }: User) =>
    deletionRequestedAt !== null && now() >= Date.parse(deletionRequestedAt) + TIME_TO_RETURN;

  function remove(user: User) {
    users.delete(user.id);
    refusedInvitations.delete(user.email);
    for (const [id, { creatorId }] of rooms) if (creatorId === user.id) rooms.delete(id);
    for (const key of answers.keys()) if (key.startsWith(`${user.id} `)) answers.delete(key);
    // Who invited them keeps what that has earned.
    for (const { referral } of users.values()) {
      for (const one of referral.referrals) if (one.friendId === user.id) delete one.friendId;
    }
    removeFilesOf(user, { uploads, photoFiles });
    database.changed();
  }

  /** Runs before each request, for whoever sends it. */
  return (caller: Identity | undefined) => {
    for (const user of [...users.values()].filter(isDue)) {
      remove(user);
      // Who has just come back signs up anew with the identity that they came with.
      if (user.id !== caller?.uid) void identityService.deleteIdentity(user.id);
    }
    if (!caller) return;
    const user = users.get(caller.uid);
    if (user?.deletionRequestedAt && caller.signedInAt > Date.parse(user.deletionRequestedAt)) {
      user.deletionRequestedAt = null;
      database.changed();
    }
  };
}

export type SettleDeletions = ReturnType<typeof createDeletions>;
