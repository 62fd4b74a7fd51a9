export type PhotoLibrary = {
  /** Asks for the permission to add photos, if need be. */
  requestPermission(): Promise<boolean>;
  /** Keeps a picture where the user's photos are. */
  savePhoto(address: string): Promise<void>;
};
