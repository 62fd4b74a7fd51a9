/*
 * Deletes the files behind a user's profile picture and dated photos, each from its own store, but
 * leaves the user's record as it is, still naming them.
 */
import type { User } from '../database';
import type { Uploads } from '../uploads';
import type { PhotoFiles } from './photoFiles';

type Files = { uploads: Uploads; photoFiles: PhotoFiles };

/** Removes every picture that the user has sent. */
export function removeFilesOf({ profilePicture, transformationPhotos }: User, { uploads, photoFiles }: Files) {
  if (profilePicture) uploads.remove(profilePicture);
  for (const { file } of transformationPhotos) photoFiles.remove(file);
}
