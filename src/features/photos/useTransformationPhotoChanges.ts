import { useApolloClient } from '@apollo/client/react';
import type { PickedImage } from '~/app/atoms/PhotoPicker/useImagePicker';
import { useChange } from '~/core/client/useChange';
import { changeCachedPhotos, loadUpToPhoto, sortPhotos } from './cachedPhotos';
import { ADD_TRANSFORMATION_PHOTO, DELETE_TRANSFORMATION_PHOTO, UPDATE_TRANSFORMATION_PHOTO } from './documents';

/** The photo keeps its place until the list is fetched again, unless it has become the oldest. */
export function useUpdateTransformationPhoto(id: string) {
  const client = useApolloClient();
  const [update, { isLoading }] = useChange(UPDATE_TRANSFORMATION_PHOTO);

  async function updateTransformationPhotoDate(calendarDate: string) {
    const photo = { __typename: 'TransformationPhoto', id, calendarDateOfTaking: calendarDate };
    const { data } = await update(
      { id, calendarDate },
      {
        optimisticResponse: {
          updateTransformationPhoto: { __typename: 'TransformationPhotoOutput', transformationPhoto: photo },
        },
      },
    );
    if (data) await loadUpToPhoto(client, id);
  }
  return { updateTransformationPhotoDate, isLoading };
}

export function useDeleteTransformationPhoto(id: string) {
  const [remove, { isLoading }] = useChange(DELETE_TRANSFORMATION_PHOTO, {
    update: cache => changeCachedPhotos(cache, photos => photos.filter(photo => photo.id !== id)),
  });
  return { deleteTransformationPhoto: () => remove({ id }), isLoading };
}

export type PhotoToAdd = Pick<PickedImage, 'path' | 'name' | 'type'> & {
  calendarDateOfTaking: string;
  /** The same at each try, so that the photo is there once even if only the answer was lost. */
  idempotencyKey: string;
};

export function useAddTransformationPhoto() {
  const client = useApolloClient();
  const [add, { isLoading }] = useChange(ADD_TRANSFORMATION_PHOTO, {
    update: (cache, { addTransformationPhoto: { transformationPhoto } }) =>
      changeCachedPhotos(cache, photos =>
        sortPhotos([transformationPhoto, ...photos.filter(({ id }) => id !== transformationPhoto.id)]),
      ),
  });

  /** Tells whether the server has the photo. */
  async function addTransformationPhoto({ path, name, type, calendarDateOfTaking, idempotencyKey }: PhotoToAdd) {
    const file = { uri: path, name, type };
    const { data } = await add({ file, calendarDateOfTaking }, { context: { hasUpload: true, idempotencyKey } });
    if (data) void loadUpToPhoto(client, data.addTransformationPhoto.transformationPhoto.id);
    return !!data;
  }
  return { addTransformationPhoto, isLoading };
}
