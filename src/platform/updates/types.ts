export type RunningUpdate = { label: string };

/** The over-the-air update that is running, or null when the app runs the scripts it was built with. */
export type GetRunningUpdate = () => Promise<RunningUpdate | null>;

/** Whether the server has an update for this build. Fails where updates are switched off. */
export type HasNewUpdate = () => Promise<boolean>;

/** Fetches the update, which runs from the next start on. */
export type DownloadUpdate = () => Promise<void>;

/** From 0 to 1 while an update is downloaded. */
export type UseDownloadProgress = () => number | undefined;
