export type RunningUpdate = {
  label: string;
  /** What its developer said of it. */
  description?: string;
  /** It has never run on this device before. */
  isFirstRun: boolean;
};

/** The over-the-air update that is running, or null when the app runs the scripts it was built with. */
export type GetRunningUpdate = () => Promise<RunningUpdate | null>;

/** Whether the server has an update for this build. Fails where updates are switched off. */
export type HasNewUpdate = () => Promise<boolean>;

/** Fetches the update, which runs from the next start on. */
export type DownloadUpdate = () => Promise<void>;

/** Whether a fetched update waits for the next start. */
export type IsUpdatePending = () => boolean;

/** Removes all fetched updates. The next start runs the scripts that the app was built with. */
export type ClearUpdates = () => Promise<void>;

/** From 0 to 1 while an update is downloaded. */
export type UseDownloadProgress = () => number | undefined;
