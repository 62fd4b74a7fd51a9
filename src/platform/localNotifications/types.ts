/** Android lists the channels in its settings, where the user can silence each. */
export type NotificationChannel = {
  id: string;
  name: string;
  /** The name of a sound file in the build. The system's own sound when left out. */
  sound?: string;
};

export type LocalNotification = {
  /** A notification replaces the one with the same id, shown or scheduled. */
  id: string;
  title: string;
  body: string;
  channel: NotificationChannel;
  /** While the app is open it makes no sound: the app rings itself. */
  isSilentInApp?: boolean;
  data?: Record<string, unknown>;
};

export type ScheduledNotification = { id: string; date: Date; data: Record<string, unknown> };

export type PressedNotification = { id: string; data: Record<string, unknown> };

/** The notifications that the app posts on its own, without the server. */
export type LocalNotifications = {
  isAllowed(): Promise<boolean>;
  /** Asks the user where the system still lets us, and tells whether notifications are allowed now. */
  requestPermission(): Promise<boolean>;

  schedule(notification: LocalNotification & { date: Date }): Promise<void>;
  getScheduled(): Promise<ScheduledNotification[]>;
  /** Takes them back from the schedule. Those already shown stay. */
  cancel(ids: string[]): Promise<void>;
  /** Shown and scheduled ones. */
  cancelAll(): Promise<void>;

  /** Gives the function that removes the listener. */
  onPress(listener: (notification: PressedNotification) => void): () => void;
  /** The notification whose press started the app. */
  getInitialPress(): PressedNotification | undefined;
};
