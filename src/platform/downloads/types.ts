export type DownloadRequest = {
  url: string;
  /** A plain name, without folders. */
  fileName: string;
  /** In bytes, about once a second. Who doesn't know the whole length says 0 or less. */
  onProgress: (written: number, total: number) => void;
};

export type DownloadJob = {
  /** Means nothing to the next run of the app. */
  jobId: number;
  /** Gives the server's HTTP status, or nothing when the job was stopped. A transfer that breaks off fails. */
  end: Promise<number | undefined>;
};

/** Downloads into one folder on the device. */
export type Downloads = {
  start(request: DownloadRequest): DownloadJob;
  /** Ends when the file is free to be deleted. Of a job that is over, nothing happens. */
  stop(jobId: number): Promise<void>;
  /**
   * Says that the end of a job has been dealt with. A phone that woke the app for it lets it sleep again, and may end it
   * then without a word.
   */
  release(jobId: number): void;
  /** Those of an earlier run of the app, too. */
  stopAll(): Promise<void>;

  /** All files in the folder that are downloads. */
  list(): Promise<string[]>;
  /** A file without content counts as missing. */
  exists(fileName: string): Promise<boolean>;
  remove(fileName: string): Promise<void>;
  /** Where the file lies, or will lie, in this run of the app: an update may move the folder. */
  getPath(fileName: string): string;
  /** What a player opens; nothing for a missing file. */
  getAddress(fileName: string): Promise<string | undefined>;
};

/** Other things may lie in the folder. */
export const isDownload = (fileName: string) => fileName.endsWith('.mp4');
