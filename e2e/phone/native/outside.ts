import type { NotificationContentInput } from 'expo-notifications';

type Answer = { status: number; url: string; redirected: boolean; headers: [string, string][]; bytes: ArrayBuffer };

/** What the phone gets from Node.js. */
export type Outside = {
  os: 'android' | 'ios';
  locale: 'en' | 'fr';
  /** The values that the app keeps on the device. They outlive a start. */
  storage: Map<string, string>;
  /** They outlive a start, too. */
  downloads: {
    /** The sizes of the files on the device, by their addresses. */
    files: Map<string, number>;
    /** What the system is downloading. */
    jobs: Set<string>;
    /** The addresses of files that an iPhone's backup leaves out. */
    withoutBackup: Set<string>;
    /** New ones come to no end. */
    areStuck: boolean;
  };
  /** What the system is to notify of, and when, by id. It outlives a start, too. */
  notifications: Map<string, { content: NotificationContentInput; date: Date }>;
  /** What is being played, and what is only paused: a phone starts it again after a call. */
  sounds: Set<unknown>;
  /** The app's configuration as its build carries it. */
  manifest: string;
  setTimeout: (callback: () => void, milliseconds: number) => unknown;
  clearTimeout: (timer: unknown) => void;
  request: (address: string, init: RequestInit) => { answer: Promise<Answer>; cancel: () => void };
  fillRandomly: (bytes: Uint8Array) => void;
  randomUUID: () => string;
  /** Fails the journey. */
  fail: (error: unknown) => void;
};
