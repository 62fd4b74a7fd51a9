export type RunningUpdate = { label: string };

/** The over-the-air update that is running, or null when the app runs the scripts it was built with. */
export type GetRunningUpdate = () => Promise<RunningUpdate | null>;
