import type { DownloadRequest, Downloads } from '~/platform/downloads/types';

type Job = DownloadRequest & {
  jobId: number;
  /** The transfer is over, with this HTTP status. With 200 the file is there, unless the test says otherwise. */
  finish: (status: number, isFileThere?: boolean) => void;
  fail: (error: Error) => void;
  settle: (status?: number) => void;
};

/** The files on the device, and what is being downloaded, oldest first. */
export const downloadedFiles = new Set<string>();
export const downloadJobs: Job[] = [];

let lastJobId = 0;

function forget(job: Job) {
  downloadJobs.splice(downloadJobs.indexOf(job), 1);
}

/** Stands in for the phone's download service: each transfer goes as the test says. */
export const downloads: Downloads = {
  start(request) {
    lastJobId += 1;
    const jobId = lastJobId;
    const end = new Promise<number | undefined>((settle, reject) => {
      const job: Job = {
        ...request,
        jobId,
        settle,
        finish(status, isFileThere = status === 200) {
          forget(job);
          if (isFileThere) downloadedFiles.add(request.fileName);
          settle(status);
        },
        fail(error) {
          forget(job);
          reject(error);
        },
      };
      downloadJobs.push(job);
    });
    return { jobId, end };
  },
  async stop(jobId) {
    const job = downloadJobs.find(running => running.jobId === jobId);
    if (!job) return;
    forget(job);
    job.settle();
  },
  release() {},
  async stopAll() {
    for (const job of downloadJobs.splice(0)) job.settle();
  },
  list: async () => [...downloadedFiles],
  exists: async fileName => downloadedFiles.has(fileName),
  remove: async fileName => void downloadedFiles.delete(fileName),
  getPath: fileName => `/documents/${fileName}`,
  getAddress: async fileName => (downloadedFiles.has(fileName) ? `file:///documents/${fileName}` : undefined),
};
