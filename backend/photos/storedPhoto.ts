/** A dated photo. Its file lies apart from the uploads, which anybody may read. */
export type StoredPhoto = {
  id: string;
  /** Key of the file. */
  file: string;
  /** yyyy-MM-dd */
  day: string;
};

/** The key of a photo without a file. It says what to draw: from where, and how much the body has changed, in percent. */
export const DRAWN_PHOTO = /^(front|side)-(\d+)\.jpg$/;
