export type DeviceType = 'phone' | 'tablet' | 'desktop' | 'tv';

/** What is known of the device. What a system doesn't tell is undefined. */
export type Device = {
  systemName?: string;
  systemVersion?: string;
  /** Of Android only: 33 for Android 13. */
  apiLevel?: number;
  brand?: string;
  /** The maker's name for the model, such as "iPhone17,1". */
  modelId?: string;
  /** The name it is sold under, such as "iPhone 16 Pro". */
  modelName?: string;
  type?: DeviceType;
  isTablet: boolean;
  /** The same for every app of ours on this device. On iOS it is known a moment after the start. */
  readonly id?: string;
  getUserAgent(): Promise<string | undefined>;
  /** In bytes. The maximum is what the app may use on Android, and all that the device has elsewhere. */
  getMemory(): Promise<{ used?: number; maximum?: number }>;
  /** Milliseconds since the epoch. */
  getFirstInstallTime(): Promise<number | undefined>;
};
