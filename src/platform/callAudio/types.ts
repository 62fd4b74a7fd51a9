/** Where the others are heard during a call. */
export type CallAudio = {
  /** Ends when the call may use the microphone, and fails otherwise. */
  checkPermission(): Promise<void>;
  /** The loudspeaker, or the headphones while there are any. */
  start(): void;
  stop(): void;
};
