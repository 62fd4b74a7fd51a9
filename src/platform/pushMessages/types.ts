export type PushStatus = 'notDetermined' | 'denied' | 'authorized' | 'provisional' | 'ephemeral';

export type PushMessage = {
  /** What the system shows. A message without it only carries data. */
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
};

/** The messages that the server sends through the phone's push service. */
export type PushMessages = {
  /** Without it no token is given and no message comes. The permission is real all the same: our own notifications need it. */
  available: boolean;
  /** Android says "denied" too while the user was never asked: then `canAskAgain` is still true. */
  getPermission(): Promise<{ status: PushStatus; canAskAgain: boolean }>;
  /** A provisional permission, which only iOS knows, is given without asking: notifications then come silently. */
  requestPermission(options?: { provisional: boolean }): Promise<PushStatus>;

  getToken(): Promise<string>;

  /** The listeners' calls give the function that removes the listener. */
  onTokenRefresh(listener: (token: string) => void): () => void;
  /** A message that comes while the app is in the foreground. The system doesn't show it then. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** The user pressed a message's notification while the app ran. */
  onOpened(listener: (message: PushMessage) => void): () => void;
  /** The message whose press started the app. */
  getInitialMessage(): PushMessage | undefined;

  /**
   * For messages that come while no screen may be there: the system starts the app's scripts for them. To be called
   * when the scripts start. A message in the foreground may come here as well.
   */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
};
