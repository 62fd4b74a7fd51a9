/** The people of a call watch one video, each in their own app. */
export type SharedSession = {
  /** A text from the app of whoever started it. */
  extraInfo: string;
};

type Events = {
  available: (event: { isAvailable: boolean }) => void;
  /** It is offered, not joined yet. */
  newSession: (session: SharedSession) => void;
  sessionJoined: (session: SharedSession) => void;
  sessionInvalidated: () => void;
};

type Activity = {
  extraInfo: string;
  /** For those who don't have the app. */
  fallbackURL: string;
  /** Asks the user first whether to watch together or alone. */
  prepareFirst: boolean;
};

export type SharePlay = {
  isSharePlayAvailable(): Promise<boolean>;
  /** The session that was offered before anybody listened. */
  getInitialSession(): Promise<SharedSession | null>;
  joinSession(): Promise<void>;
  /** Tells whether it has started: the user may have chosen to watch alone. */
  startActivity(title: string, activity: Activity): Promise<boolean>;
  /** The others go on. */
  leaveSession(): Promise<void>;
  endSession(): Promise<void>;
  /** From now on this phone's player does what the others do, and they what it does. */
  keepInStep(player: object): Promise<void>;
  addListener<Name extends keyof Events>(name: Name, listener: Events[Name]): { remove(): void };
};
