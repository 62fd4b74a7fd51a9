export type Sound = {
  /**
   * From its beginning, over and over. Fails when the system won't have it: a browser keeps a page silent until the user
   * touches it.
   */
  play(): Promise<void>;
  /** Does nothing when it is silent. */
  stop(): void;
};

/** Takes what `require` gives for a sound file. */
export type CreateSound = (file: number | string) => Sound;
