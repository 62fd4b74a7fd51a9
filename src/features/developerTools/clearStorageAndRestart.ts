import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { deleteAllDownloadedFiles } from '~/features/video/downloads/removeDownloads';
import { storage } from '~/platform/storage';
import { restartApp } from '~/platform/updates/restartApp';

/** Forgets all that the app keeps on the device. */
export async function clearStorageAndRestart() {
  try {
    await deleteAllDownloadedFiles().catch(recordSilently('Removing downloads when clearing the storage'));
    await storage.clear();
    await restartApp();
  } catch (error) {
    handleError({ record: { error, context: 'Clearing the storage' } });
  }
}
