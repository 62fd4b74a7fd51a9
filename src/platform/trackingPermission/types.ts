export type TrackingStatus = 'granted' | 'denied' | 'undetermined' | 'unavailable';

export type TrackingPermission = {
  /** Asks the user, once in an installation's life; later calls give the answer. */
  request(): Promise<TrackingStatus>;
  /** Reads the answer without asking. */
  getStatus(): Promise<TrackingStatus>;
  /** The phone's advertising id, if the user lets the app have it. */
  getAdvertisingId(): string | null;
};
