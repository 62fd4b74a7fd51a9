import { Directory, File, Paths } from 'expo-file-system';
import { crashReporter } from '../crashReporter';

/** Picking and cropping a photo each leave a copy in the cache folder. Not for files that aren't copies. */
export const removeCopy = (uri: string) => remove(new File(uri));

/** What an earlier run of the app has left, because it ended before the photo was sent or given up. */
export function removeLeftCopies() {
  for (const folder of ['ImagePicker', 'ImageManipulator']) remove(new Directory(Paths.cache, folder));
}

function remove(file: File | Directory) {
  try {
    if (file.exists) file.delete();
  } catch (error) {
    crashReporter.recordError(
      error instanceof Error ? error : new Error(String(error)),
      'removing the copy of a photo',
    );
  }
}
