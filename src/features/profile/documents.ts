import { graphql } from '~/core/graphql';

export const BaseMeFragment = graphql(`
  fragment BaseMe on User { id firstName gender email }
`);

export const GET_ME = graphql(`query myProfile { me { id ...BaseMe createdAt } }`, [BaseMeFragment]);

export const GET_MY_PROFILE_PICTURE = graphql(`query myProfilePicture { me { id profilePicture { id url } } }`);

export const GET_MY_GENDER = graphql(`query myGender { me { id gender } }`);

/** Without a file the picture is deleted. */
export const SAVE_PROFILE_PICTURE = graphql(`
  mutation saveProfilePicture($file: Upload) {
    updateUser(updateUserData: { profilePictureFile: $file }) { id profilePicture { id url } }
  }
`);
