import { handleError } from '~/core/errors/handleError';
import { PhotoPickerError } from '~/platform/photoPicker/PhotoPickerError';
import { showMissingPermissionAlert } from './showMissingPermissionAlert';

export function handleImagePickerError(error: unknown) {
  const code = error instanceof PhotoPickerError ? error.code : undefined;
  switch (code) {
    case 'E_PICKER_CANCELLED':
      return;
    case 'E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR':
      console.warn('Picker cannot run camera on this simulator');
      return;
    case 'E_NO_CAMERA_PERMISSION':
      return showMissingPermissionAlert('camera');
    case 'E_NO_LIBRARY_PERMISSION':
      return showMissingPermissionAlert('library');
    default:
      handleError({ errorMessageKey: code, record: { error, context: 'picking/cropping image' } });
  }
}
