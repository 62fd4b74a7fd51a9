import { handleError } from '~/core/errors/handleError';
import { storage } from '~/platform/storage';
import { restartApp } from '~/platform/updates/restartApp';

/** Forgets all that the app keeps on the device. */
export async function clearStorageAndRestart() {
  try {
    await storage.clear();
    await restartApp();
  } catch (error) {
    handleError({ record: { error, context: 'Clearing the storage' } });
  }
}
