/** The device's key-value store. Every call may fail. */
export type Storage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  multiRemove(keys: string[]): Promise<void>;
  getAllKeys(): Promise<string[]>;
  clear(): Promise<void>;
  /**
   * Runs the task while no other tab of the browser runs one. A playing film holds it until it ends, so nothing else may
   * wait for it.
   */
  alone<Result>(task: () => Promise<Result>): Promise<Result>;
  /** Of browsers only: tells which key another tab has written. */
  onChangeElsewhere?(listener: (key: string) => void): void;
};
