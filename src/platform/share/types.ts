export type SharedContent = { title?: string; message?: string; url?: string };

export type ShareResult = {
  /** On Android an app was chosen; what the user did there isn't known. */
  isShared: boolean;
  /** Where to, in the system's words, if it tells. */
  activityType?: string;
  /** There is no share sheet, so the text lies in the clipboard. */
  isCopied?: boolean;
};

export type Share = {
  /** Shows the system's share sheet, until the user has chosen or closed it. */
  open(content: SharedContent): Promise<ShareResult>;
  /** The same for a PNG file. In a browser only links are shared. */
  openPicture?(url: string): Promise<ShareResult>;
};
