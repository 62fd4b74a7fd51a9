/*
 * Brings the stored entries and the files on the device back into agreement. The hook waits for
 * the stored state, then cleanUp stops all jobs, removes entries that are unfinished, expired or
 * without a file, and at last deletes files that no entry names. Failures are recorded without
 * telling the user, and don't keep the later steps from running.
 */
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { recordSilently } from '~/core/errors/recordSilently';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { downloads } from '~/platform/downloads';
import { getVideoFileName } from './getVideoFileName';
import { type DownloadStore, deleteVideoDownload } from './removeDownloads';
import {
  downloadsOwnerSelector,
  isExpired,
  type VideoDownloadInfo,
  type VideoDownloadRoot,
  videoDownloadInfoSelector,
} from './videoDownloadSlice';

/** At the start and for another user: what was interrupted, has expired or lacks its other half goes. Nothing is resumed. */
export function useRemoveInterruptedDownloads() {
  const store = useStore<VideoDownloadRoot>();
  const { isAvailable } = useReduxPersistAvailability();
  const owner = useSelector(downloadsOwnerSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the last user's entries go with them, and leave their files
  useEffect(() => {
    // Without the stored entries every file would look left over.
    if (isAvailable) void cleanUp(store);
  }, [store, isAvailable, owner]);
}

async function cleanUp(store: DownloadStore) {
  const infos = videoDownloadInfoSelector(store.getState());
  await downloads.stopAll().catch(recordSilently('Stopping downloads at startup'));

  // Each removal catches its own failure, so one file that can't be deleted doesn't hold up the
  // rest. Its entry stays for the next run.
  const removeEach = (list: VideoDownloadInfo[], context: string) =>
    Promise.all(list.map(({ video }) => deleteVideoDownload(store, video.id).catch(recordSilently(context))));
  const interrupted = infos.filter(({ progressPercentage }) => progressPercentage < 100);
  const others = infos.filter(info => !interrupted.includes(info));
  // An expired download may lack its file as well and be removed twice. That does no harm, because
  // the second removal finds no entry and returns.
  await Promise.all([
    removeEach(interrupted, 'Removing videos in progress at startup'),
    removeEach(others.filter(isExpired), 'Removing expired videos at startup'),
    findMissing(others).then(missing => removeEach(missing, 'Removing missing videos at startup')),
  ]).catch(recordSilently('Removing missing videos at startup'));
  // Has to come last: while removals are running, files and entries don't match yet.
  await removeFilesWithoutEntry(store).catch(recordSilently('Removing left over videos at startup'));
}

async function findMissing(infos: VideoDownloadInfo[]) {
  const checked = await Promise.all(
    infos.map(async info => {
      const fileName = getVideoFileName(info.video);
      // A video whose mediaId gives no file name counts as missing too, since its file could never
      // be found.
      return fileName && (await downloads.exists(fileName)) ? [] : [info];
    }),
  );
  return checked.flat();
}

async function removeFilesWithoutEntry(store: DownloadStore) {
  const files = await downloads.list();
  // Read after the files were listed. A download adds its entry before its job starts, so one that
  // began in the meantime is known here; the other way round, its file could look left over.
  const known = videoDownloadInfoSelector(store.getState()).map(({ video }) => getVideoFileName(video));
  await Promise.all(files.filter(file => !known.includes(file)).map(downloads.remove));
}
