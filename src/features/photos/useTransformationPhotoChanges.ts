import type { ApolloCache } from '@apollo/client';
import type { PickedImage } from '~/app/atoms/PhotoPicker/useImagePicker';
import { useChange } from '~/core/client/useChange';
import {
  ADD_TRANSFORMATION_PHOTO,
  DELETE_TRANSFORMATION_PHOTO,
  GET_MY_TRANSFORMATION_PHOTOS,
  PAGE_SIZE,
  type TransformationPhoto,
  UPDATE_TRANSFORMATION_PHOTO,
} from './documents';

function changeList(cache: ApolloCache, change: (photos: TransformationPhoto[]) => TransformationPhoto[]) {
  const options = { query: GET_MY_TRANSFORMATION_PHOTOS, variables: { limit: PAGE_SIZE, offset: 0 } };
  cache.updateQuery(options, list =>
    list?.me ? { me: { ...list.me, transformationPhotos: change(list.me.transformationPhotos) } } : undefined,
  );
}

/** The photo keeps its place until the list is fetched again. */
export function useUpdateTransformationPhoto(id: string) {
  const [update, { isLoading }] = useChange(UPDATE_TRANSFORMATION_PHOTO);
  return { updateTransformationPhotoDate: (calendarDate: string) => update({ id, calendarDate }), isLoading };
}

export function useDeleteTransformationPhoto(id: string) {
  const [remove, { isLoading }] = useChange(DELETE_TRANSFORMATION_PHOTO, {
    update: cache => changeList(cache, photos => photos.filter(photo => photo.id !== id)),
  });
  return { deleteTransformationPhoto: () => remove({ id }), isLoading };
}

export type PhotoToAdd = Pick<PickedImage, 'path' | 'name' | 'type'> & {
  calendarDateOfTaking: string;
  /** The same at each try, so that the photo is there once even if only the answer was lost. */
  idempotencyKey: string;
};

export function useAddTransformationPhoto() {
  const [add, { isLoading }] = useChange(ADD_TRANSFORMATION_PHOTO, {
    update: (cache, { addTransformationPhoto: { transformationPhoto } }) =>
      changeList(cache, photos =>
        [transformationPhoto, ...photos.filter(({ id }) => id !== transformationPhoto.id)].sort((one, other) =>
          other.calendarDateOfTaking.localeCompare(one.calendarDateOfTaking),
        ),
      ),
  });

  /** Tells whether the server has the photo. */
  async function addTransformationPhoto({ path, name, type, calendarDateOfTaking, idempotencyKey }: PhotoToAdd) {
    const file = { uri: path, name, type };
    const { data } = await add({ file, calendarDateOfTaking }, { context: { hasUpload: true, idempotencyKey } });
    return !!data;
  }
  return { addTransformationPhoto, isLoading };
}
