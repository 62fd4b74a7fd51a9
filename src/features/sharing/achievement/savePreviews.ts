import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { wait } from '~/core/utils/promises';
import { photoLibrary } from '~/platform/photoLibrary';
import { openStoryCamera } from './instagram';

const context = 'Saving preview to camera roll';

/** Time to read that the capture is saved, before the other app opens. */
const TIME_TO_READ_IN_MS = 3000;

const refusals = ['PERMISSION_NOT_GRANTED', 'Access to photo library was denied', 'Permission denied'];

/** One failure for all of them, if any of them is the reason for what comes next. */
function readFailures(results: PromiseSettledResult<void>[]) {
  const errors = results.flatMap(result => (result.status === 'rejected' ? (result.reason as Error) : []));
  if (errors.length > 0 && new Set(errors.map(({ message }) => message)).size === 1) throw errors[0];
  for (const error of errors) errorReporting.recordError(error, { context });
  if (errors.length === results.length) throw new Error('An error occurred while saving capture');
}

async function save(previewUrls: string[]) {
  if (previewUrls.length === 0) throw new Error('Preview urls is empty');
  if (!(await photoLibrary.requestPermission())) throw new Error('PERMISSION_NOT_GRANTED');
  readFailures(await Promise.allSettled(previewUrls.map(photoLibrary.savePhoto)));
}

/** Puts the captures among the user's photos and opens the story camera. Tells whether all went well. */
export async function savePreviewsAndOpenInstagram(previewUrls: string[]) {
  try {
    await save(previewUrls);
  } catch (error) {
    if (error instanceof Error && refusals.includes(error.message)) {
      toast.showError(i18n._('You need to allow access to your photos to save the capture.'));
    } else handleError({ record: { error, context } });
    return false;
  }
  toast.showSuccess(i18n._('Capture saved in your phone'));
  await wait(TIME_TO_READ_IN_MS);
  try {
    await openStoryCamera();
    return true;
  } catch {
    toast.showError(i18n._('Instagram could not be opened automatically but your capture has been saved'));
    return false;
  }
}
