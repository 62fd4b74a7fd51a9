import {
  completeHandler,
  createDownloadTask,
  getExistingDownloadTasks,
} from '@kesha-antonov/react-native-background-downloader';
import { requireOptionalNativeModule } from 'expo';
import { File, Paths } from 'expo-file-system';
import { type Downloads, isDownload } from './types';

/** In `modules/backup`. Android has rules instead, in `modules/withBackupRules.js`. */
const backup = requireOptionalNativeModule<{ exclude(address: string): void }>('Backup');

type Job = { task: ReturnType<typeof createDownloadTask>; markStopped: () => void };

const jobs = new Map<number, Job>();

/** Never that of an earlier run, whose jobs may go on. */
let lastJobId = Date.now();

const getFile = (fileName: string) => new File(Paths.document, fileName);
const isThere = (file: File) => file.exists && file.size > 0;

/** The system itself downloads, also while the app is in the background. */
export const downloads: Downloads = {
  start({ url, fileName, onProgress }) {
    lastJobId += 1;
    const jobId = lastJobId;
    const id = String(jobId);

    const end = new Promise<number | undefined>((resolve, reject) => {
      const headers = { 'Cache-Control': 'no-cache' };
      const task = createDownloadTask({ id, url, destination: getFile(fileName).uri, headers });
      jobs.set(jobId, { task, markStopped: () => resolve(undefined) });
      task
        .progress(({ bytesDownloaded, bytesTotal }) => onProgress(bytesDownloaded, bytesTotal))
        .done(() => {
          resolve(200);
          backup?.exclude(getFile(fileName).uri);
        })
        .error(({ error, errorCode }) => {
          const isStatus = errorCode >= 300 && errorCode < 600;
          if (isStatus) resolve(errorCode);
          else reject(new Error(`${error} (${errorCode})`));
        })
        .start();
    });
    return { jobId, end };
  },

  async stop(jobId) {
    const job = jobs.get(jobId);
    job?.markStopped();
    await job?.task.stop();
  },

  release(jobId) {
    // The phone waits for one word, whichever job it names.
    if (jobs.delete(jobId) && jobs.size === 0) void completeHandler(String(jobId));
  },

  async stopAll() {
    for (const { markStopped } of jobs.values()) markStopped();
    const tasks = await getExistingDownloadTasks();
    await Promise.all(tasks.map(task => task.stop()));
  },

  async list() {
    const files = Paths.document.list().filter(({ name }) => isDownload(name));
    // Also those from before it was done after each download.
    for (const { uri } of files) backup?.exclude(uri);
    return files.map(({ name }) => name);
  },
  exists: async fileName => isThere(getFile(fileName)),
  async remove(fileName) {
    const file = getFile(fileName);
    if (file.exists) file.delete();
  },
  getPath: fileName => getFile(fileName).uri,
  async getAddress(fileName) {
    const file = getFile(fileName);
    return isThere(file) ? file.uri : undefined;
  },
};
