import { useCallback } from 'react';
import { i18n } from '~/core/translations/i18n';
import { os } from '~/platform/os';
import { photoPicker } from '~/platform/photoPicker';
import type { PhotoPickerSettings, PickedPhoto } from '~/platform/photoPicker/types';
import { handleImagePickerError } from './handleImagePickerError';

/** Long side of every picked photo, in px. */
export const FORMATTED_IMAGE_SIZE = 900;

export type PickedImage = { path: string; name: string; type: string; creationDate?: Date };

/** The aspect ratio is width by height. */
export function getPickerSettings(
  aspectRatio: number,
  ownSettings: Partial<PhotoPickerSettings> = {},
): PhotoPickerSettings {
  return {
    width: Math.round(FORMATTED_IMAGE_SIZE * Math.min(aspectRatio, 1)),
    height: Math.round(FORMATTED_IMAGE_SIZE / Math.max(aspectRatio, 1)),
    quality: os === 'ios' ? 0.4 : 0.6,
    useFrontCamera: true,
    hasCircularOverlay: true,
    cropperTitle: i18n._('Edit photo'),
    cancelLabel: i18n._('Cancel'),
    chooseLabel: i18n._('Confirm'),
    loadingLabel: i18n._('Loading photo'),
    ...ownSettings,
  };
}

const toPickedImage = ({ path, name = 'unknown.jpg', type, creationDate }: PickedPhoto): PickedImage => ({
  path,
  name,
  type,
  creationDate: creationDate === undefined ? undefined : new Date(creationDate * 1000),
});

/** Asks for a photo. What goes wrong is told to the user here; the owner hears only of a picked photo. */
export function useImagePicker(
  onImagePick: (image: PickedImage) => void,
  aspectRatio: number,
  ownSettings?: Partial<PhotoPickerSettings>,
) {
  const pick = useCallback(
    async (open: (settings: PhotoPickerSettings) => Promise<PickedPhoto>) => {
      try {
        onImagePick(toPickedImage(await open(getPickerSettings(aspectRatio, ownSettings))));
      } catch (error) {
        handleImagePickerError(error);
      }
    },
    [onImagePick, aspectRatio, ownSettings],
  );

  return {
    takePicture: useCallback(() => pick(photoPicker.openCamera), [pick]),
    chooseFromLibrary: useCallback(() => pick(photoPicker.openLibrary), [pick]),
  };
}
