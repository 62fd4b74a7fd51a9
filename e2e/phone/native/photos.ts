import type { Outside } from './outside';
import { SharedObject } from './unknown';

/** The user always picks the same photo. Picking and cropping it leave a copy each, as on a phone. */
export function createPhotos({ downloads: { files } }: Outside) {
  function writeCopy(folder: string) {
    const uri = `file:///cache/${folder}/photo.jpg`;
    files.set(uri, 1000);
    return uri;
  }
  class ImageRef extends SharedObject {
    saveAsync = async () => ({ uri: writeCopy('ImageManipulator'), width: 675, height: 900 });
  }
  class Context extends SharedObject {
    crop() {}
    resize() {}
    renderAsync = async () => new ImageRef();
  }
  const photo = { width: 1200, height: 1600, fileName: 'photo.jpg', exif: { DateTimeOriginal: '2024:03:09 18:30:00' } };

  return {
    ExponentImagePicker: {
      launchImageLibraryAsync: async () => ({ canceled: false, assets: [{ ...photo, uri: writeCopy('ImagePicker') }] }),
    },
    ExpoImageManipulator: { Context, Image: ImageRef, manipulate: () => new Context() },
  };
}
