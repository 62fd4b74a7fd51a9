export type SharedContent = { title?: string; message?: string; url?: string };

export type Share = {
  available: boolean;
  /** Shows the system's share sheet, until the user has chosen or closed it. Fails where there is none. */
  open(content: SharedContent): Promise<void>;
};
