/** A dated photo. Its file lies apart from the uploads, which anybody may read. */
export type StoredPhoto = {
  id: string;
  /** Key of the file. */
  file: string;
  /** yyyy-MM-dd */
  day: string;
};
