import { handleError } from '~/core/errors/handleError';
import { storeSlicesNow } from '~/core/persistence/persistSlices';
import { wait } from '~/core/utils/promises';
import { downloads } from '~/platform/downloads';
import type { DownloadJob } from '~/platform/downloads/types';
import { getVideoFileName } from './getVideoFileName';
import { type DownloadStore, removeOrTell } from './removeDownloads';
import {
  addVideoDownload,
  createVideoDownloadInfoSelector,
  type DownloadableVideo,
  setVideoDownloadJobId,
  updateVideoDownloadProgress,
  type VideoName,
} from './videoDownloadSlice';

const TIME_BETWEEN_LOOKS = 200;
const MOST_LOOKS = 20;

/** 100 is for a file that is complete and there. A server may not tell the length. */
const getPercentage = (written: number, total: number) =>
  total > 0 ? Math.min(Math.round((100 * written) / total), 99) : 0;

/**
 * Takes a video along. It goes on when the user leaves the page, and tells them when it fails. Gives whether the video is
 * on the device in the end.
 */
export async function downloadVideo(store: DownloadStore, video: DownloadableVideo, title: VideoName | undefined) {
  const { id, downloadUrl: url } = video;
  const setProgress = (percentage: number) => store.dispatch(updateVideoDownloadProgress(id, percentage));

  let fileName: string;
  let job: DownloadJob;
  try {
    const name = getVideoFileName(video);
    if (!name || !url) throw new Error(`No file for the media "${video.mediaId}"`);
    fileName = name;
    store.dispatch(addVideoDownload(video, title, downloads.getPath(fileName)));
    job = downloads.start({
      url,
      fileName,
      onProgress: (written, total) => isCurrent() && setProgress(getPercentage(written, total)),
    });
    store.dispatch(setVideoDownloadJobId(id, job.jobId));
  } catch (error) {
    handleError({ record: { error, context: 'When preparing video download' } });
    await removeOrTell(store, id);
    return false;
  }

  /** Whoever stops the job deletes file and entry, too. The video may have a newer download since. */
  function isCurrent() {
    return createVideoDownloadInfoSelector(id)(store.getState())?.jobId === job.jobId;
  }

  try {
    const status = await job.end;
    if (status === undefined || !isCurrent()) return false;
    if (status !== 200) throw new Error(`SERVER_ERROR_${status}`);
    setProgress(99);
    await waitForFile(fileName);
    if (!isCurrent()) return false;
    setProgress(100);
    // An entry that isn't complete at the next start is deleted with its file.
    await storeSlicesNow(store);
    return true;
  } catch (error) {
    if (!isCurrent()) return false;
    handleError({ record: { error, context: 'When downloading video' }, errorMessageKey: 'CANNOT_DOWNLOAD_VIDEO' });
    await removeOrTell(store, id);
    return false;
  } finally {
    downloads.release(job.jobId);
  }
}

/** The system may still be putting it into its place. */
async function waitForFile(fileName: string) {
  for (let looks = 0; !(await downloads.exists(fileName)); looks += 1) {
    if (looks === MOST_LOOKS) throw new Error('TIMEOUT_CHECK');
    await wait(TIME_BETWEEN_LOOKS);
  }
}
