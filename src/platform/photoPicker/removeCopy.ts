import { File } from 'expo-file-system';
import { crashReporter } from '../crashReporter';

/** Picking and cropping a photo each leave a copy in the cache folder. Not for files that aren't copies. */
export function removeCopy(uri: string) {
  try {
    const file = new File(uri);
    if (file.exists) file.delete();
  } catch (error) {
    crashReporter.recordError(
      error instanceof Error ? error : new Error(String(error)),
      'removing the copy of a photo',
    );
  }
}
