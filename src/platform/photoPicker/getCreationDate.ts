import { getUnixTime, isValid, parse } from 'date-fns';
import type { ImagePickerAsset } from 'expo-image-picker';

/** Cameras write "2024:03:09 18:30:00", in the time of the place. A browser tells only when the file was written. */
export function getCreationDate({ exif, file }: Pick<ImagePickerAsset, 'exif' | 'file'>) {
  const taken: unknown = exif?.DateTimeOriginal;
  const date = typeof taken === 'string' ? parse(taken, 'yyyy:MM:dd HH:mm:ss', new Date()) : file?.lastModified;
  return date !== undefined && isValid(date) ? getUnixTime(date) : undefined;
}
