/*
 * Lists, adds, re-dates and deletes a user's photos. The list lies on the user object and is
 * sorted after an addition or a new day, so that a page can be cut from it as it stands. The bytes
 * go through `photoFiles`; a photo's address opens only with the headers that the user is given
 * separately. Each mutation searches just the list of the user who asks, so another user's id
 * counts as unknown.
 */
import { randomUUID } from 'node:crypto';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { isRealDay } from '../graphql/scalars';
import { page } from '../paging';
import type { StoredPhoto } from './storedPhoto';

export const photoResolvers: Resolvers = {
  User: {
    transformationPhotos: (user: User, paging) => page(user.transformationPhotos, paging),
    encryptedAssetsHeaders: (user: User, _, { photoFiles }) => photoFiles.headersFor(user),
  },
  TransformationPhoto: {
    asset: ({ file }: StoredPhoto, _, { photoFiles }) => ({ id: file, url: photoFiles.addressOf(file) }),
    calendarDateOfTaking: ({ day }: StoredPhoto) => day,
  },

  Mutation: {
    async addTransformationPhoto(_, { transformationPhotoFile, calendarDateOfTaking: day }, context) {
      const user = requireUser(context);
      // Comes before the file is stored, or a refused day would leave a file that no photo names.
      checkDay(day);
      const photo = { id: randomUUID(), file: await context.photoFiles.add(transformationPhotoFile), day };
      // The list is read after the wait for the file, so a photo added meanwhile isn't lost. The
      // new one goes in front and thus stays first among those of its day.
      user.transformationPhotos = sort([photo, ...user.transformationPhotos]);
      return { transformationPhoto: photo };
    },
    updateTransformationPhoto(_, { transformationPhotoId: id, calendarDateOfTaking: day }, context) {
      const user = requireUser(context);
      checkDay(day);
      const photo = user.transformationPhotos.find(known => known.id === id);
      if (!photo) throw badInput(`Unknown photo: ${id}`);
      photo.day = day;
      // The day was changed on the stored object itself, so only its place is left to correct.
      user.transformationPhotos = sort(user.transformationPhotos);
      return { transformationPhoto: photo };
    },
    /** A photo that is gone already was deleted too. */
    deleteTransformationPhotoById(_, { id }, context) {
      const user = requireUser(context);
      const photo = user.transformationPhotos.find(known => known.id === id);
      if (photo) context.photoFiles.remove(photo.file);
      // If none was found, `photo` is undefined and the filter drops nothing.
      user.transformationPhotos = user.transformationPhotos.filter(known => known !== photo);
      return true;
    },
  },
};

function checkDay(day: string) {
  if (!isRealDay(day)) throw badInput(`INVALID_DAY: ${day}`);
}

/** Newest first. Photos of one day keep their order. */
const sort = (photos: StoredPhoto[]) => [...photos].sort((one, other) => other.day.localeCompare(one.day));
