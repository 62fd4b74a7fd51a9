import femalePicture from '~/assets/images/femalePicture.webp';
import malePicture from '~/assets/images/malePicture.webp';
import { Gender } from '~/core/schemaEnums';

/** Stands in for a user's missing picture. */
export const getGenderDefaultPicture = (gender?: Gender | null) =>
  gender === Gender.Female ? femalePicture : malePicture;
