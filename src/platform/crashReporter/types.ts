export type ListenToUncaughtErrors = (listeners: {
  onError: (error: unknown) => void;
  /** The app ends once the promise has settled. */
  onCrash: (error: unknown) => Promise<void>;
}) => void;
