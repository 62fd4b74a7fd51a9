export type PhotoPickerErrorCode =
  | 'E_PICKER_CANCELLED'
  | 'E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR'
  | 'E_NO_CAMERA_PERMISSION'
  | 'E_NO_LIBRARY_PERMISSION'
  | 'E_FAILED_TO_OPEN_CAMERA'
  | 'E_FAILED_TO_SHOW_PICKER'
  | 'E_NO_IMAGE_DATA_FOUND'
  | 'E_CANNOT_SAVE_IMAGE';

/** Every way in which no photo comes back, a change of mind included. */
export class PhotoPickerError extends Error {
  constructor(
    readonly code: PhotoPickerErrorCode,
    cause?: unknown,
  ) {
    super(cause instanceof Error ? `${code}: ${cause.message}` : code, { cause });
  }
}
