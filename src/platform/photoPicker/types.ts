export type PhotoPickerSettings = {
  /** Size in px that the photo is cropped and scaled to. */
  width: number;
  height: number;
  /** Of the JPEG file, from 0 to 1. */
  quality: number;
  useFrontCamera: boolean;
  /** Shows the photo in a circle while it is cropped. The file keeps its corners. */
  hasCircularOverlay: boolean;
  cropperTitle: string;
  cancelLabel: string;
  chooseLabel: string;
  loadingLabel: string;
};

export type PickedPhoto = {
  path: string;
  /** The file's own name, where the system tells it. */
  name?: string;
  /** MIME type. */
  type: string;
  /** When the photo was taken, in seconds since the epoch. */
  creationDate?: number;
};

/** In px of the photo. */
export type CropArea = { originX: number; originY: number; width: number; height: number };

/** A photo that the app's `PhotoCropperHost` lets the user crop. */
export type CropRequest = {
  photo: { uri: string; width: number; height: number };
  settings: PhotoPickerSettings;
  /** Without an area the user gave up. */
  onEnd: (area?: CropArea) => void;
};
