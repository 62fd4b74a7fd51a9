import { useState } from 'react';
import type { PickedImage } from '~/app/atoms/PhotoPicker/useImagePicker';
import { useChange } from '~/core/client/useChange';
import type { Gender } from '~/core/schemaEnums';
import { SAVE_PROFILE_PICTURE } from '~/features/profile/documents';
import { getGenderDefaultPicture } from '~/features/profile/getGenderDefaultPicture';
import { useMyProfilePicture } from '~/features/profile/useMyProfilePicture';

/** The user's picture as it will be: nothing is sent before `saveProfilePicture`. */
export function useProfilePicture(gender: Gender | null) {
  const { profilePicture, onLoadError } = useMyProfilePicture();
  const [savePicture] = useChange(SAVE_PROFILE_PICTURE, { context: { hasUpload: true } });
  /** Undefined leaves the picture as it is, null deletes it. */
  const [change, setChange] = useState<PickedImage | null>();
  const address = change === undefined ? profilePicture?.url : change?.path;

  /** Tells whether the server has the picture that shows. */
  async function saveProfilePicture() {
    if (change === undefined) return true;
    const file = change && { uri: change.path, name: change.name, type: change.type };
    const { data } = await savePicture({ file });
    return !!data;
  }

  return {
    profilePictureSource: address ?? getGenderDefaultPicture(gender),
    hasProfilePictureToDelete: !!address,
    onProfilePictureLoadError: onLoadError,
    prepareChangingProfilePicture: setChange,
    prepareDeletionProfilePicture: () => setChange(null),
    saveProfilePicture,
  };
}
