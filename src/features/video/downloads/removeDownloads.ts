import type { Store } from '@reduxjs/toolkit';
import { useStore } from 'react-redux';
import { handleError } from '~/core/errors/handleError';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { createQueue } from '~/platform/createQueue';
import { downloads } from '~/platform/downloads';
import { getVideoFileName } from './getVideoFileName';
import {
  createVideoDownloadInfoSelector,
  removeVideoDownload,
  type VideoDownloadRoot,
  videoDownloadInfoSelector,
} from './videoDownloadSlice';

export type DownloadStore = Pick<Store<VideoDownloadRoot>, 'getState' | 'dispatch'>;

/** Of two videos with one file, the second to go takes it along. */
const inOrder = createQueue();

/** Stops a download that still runs, and deletes the file with its entry. When the file can't go, the entry stays. */
export const deleteVideoDownload = (store: DownloadStore, videoId: string) =>
  inOrder(async () => {
    const info = createVideoDownloadInfoSelector(videoId)(store.getState());
    if (!info) return;
    if (info.jobId !== undefined) await downloads.stop(info.jobId);
    const fileName = getVideoFileName(info.video);
    const users = videoDownloadInfoSelector(store.getState()).filter(
      ({ video }) => getVideoFileName(video) === fileName,
    );
    if (fileName && users.length === 1) await downloads.remove(fileName);
    store.dispatch(removeVideoDownload(videoId));
  });

export async function deleteAllVideoDownloads(store: DownloadStore) {
  const infos = videoDownloadInfoSelector(store.getState());
  await Promise.all(infos.map(({ video }) => deleteVideoDownload(store, video.id)));
}

/** For code that forgets the entries in another way. */
export async function deleteAllDownloadedFiles() {
  await downloads.stopAll();
  await Promise.all((await downloads.list()).map(downloads.remove));
}

/** The user is told when it fails. */
export function useRemoveVideoDownload() {
  const store = useStore<VideoDownloadRoot>();
  const [remove, isLoading] = useLoadingCallback((videoId: string) => removeOrTell(store, videoId), [store]);
  return { remove, isLoading };
}

export async function removeOrTell(store: DownloadStore, videoId: string) {
  try {
    await deleteVideoDownload(store, videoId);
  } catch (error) {
    handleError({ record: { error, context: 'Removing video' } });
  }
}
