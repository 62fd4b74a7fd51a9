import { isDevice } from 'expo-device';
import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { showSystemWindow } from '~/platform/systemWindows';
import { cropRequests } from './cropRequests';
import { getCreationDate } from './getCreationDate';
import { PhotoPickerError, type PhotoPickerErrorCode } from './PhotoPickerError';
import { removeCopy } from './removeCopy';
import type { CropArea, PhotoPickerSettings, PickedPhoto } from './types';

/** The system's own croppers know only some shapes, so the app crops the photo itself. */
const options: ImagePickerOptions = { mediaTypes: ['images'], exif: true };

/** Gives one photo, cropped to the exact size, as a JPEG file. Fails with a `PhotoPickerError`. */
export const photoPicker = {
  async openCamera(settings: PhotoPickerSettings) {
    if (Platform.OS === 'ios' && !isDevice) throw new PhotoPickerError('E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR');
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new PhotoPickerError('E_NO_CAMERA_PERMISSION');

    const cameraType = settings.useFrontCamera ? CameraType.front : CameraType.back;
    const open = () => launchCameraAsync({ ...options, cameraType });
    return crop(await getPhoto(open, 'E_NO_CAMERA_PERMISSION', 'E_FAILED_TO_OPEN_CAMERA'), settings);
  },

  /** Systems whose library is a window of their own ask for no permission. */
  async openLibrary(settings: PhotoPickerSettings) {
    const open = () => launchImageLibraryAsync(options);
    return crop(await getPhoto(open, 'E_NO_LIBRARY_PERMISSION', 'E_FAILED_TO_SHOW_PICKER'), settings);
  },
};

async function getPhoto(
  open: () => Promise<ImagePickerResult>,
  refusal: PhotoPickerErrorCode,
  failure: PhotoPickerErrorCode,
) {
  const result = await showSystemWindow(open).catch(error => {
    const isRefused = error instanceof Error && 'code' in error && error.code === 'ERR_USER_REJECTED_PERMISSIONS';
    throw new PhotoPickerError(isRefused ? refusal : failure, error);
  });
  if (result.canceled) throw new PhotoPickerError('E_PICKER_CANCELLED');

  const [photo] = result.assets;
  if (!photo?.width || !photo.height) throw new PhotoPickerError('E_NO_IMAGE_DATA_FOUND');
  return photo;
}

async function crop(photo: ImagePickerAsset, settings: PhotoPickerSettings): Promise<PickedPhoto> {
  const area = await new Promise<CropArea | undefined>(onEnd => cropRequests.add({ photo, settings, onEnd }));
  if (!area) {
    removeCopy(photo.uri);
    throw new PhotoPickerError('E_PICKER_CANCELLED');
  }

  const { width, height, quality } = settings;
  try {
    const actions = [{ crop: area }, { resize: { width, height } }];
    const { uri } = await manipulateAsync(photo.uri, actions, { format: SaveFormat.JPEG, compress: quality });
    return { path: uri, name: photo.fileName ?? undefined, type: 'image/jpeg', creationDate: getCreationDate(photo) };
  } catch (error) {
    throw new PhotoPickerError('E_CANNOT_SAVE_IMAGE', error);
  } finally {
    removeCopy(photo.uri);
  }
}
