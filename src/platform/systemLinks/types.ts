/** Links as the system opens them: those that come to the app, and those that leave it. */
export type SystemLinks = {
  /** The one that started the app. */
  getInitialLink(): Promise<string | null>;
  /** Tells each one that is opened while the app runs. Gives the function that ends it. */
  onLink(listener: (link: string) => void): () => void;
  /** A link of the app's own comes back to it. Fails when nothing on the device can open the link. */
  open(link: string): Promise<void>;
  /** The app's page of the system's settings. Fails where there is none. */
  openSettings(): Promise<void>;
};
