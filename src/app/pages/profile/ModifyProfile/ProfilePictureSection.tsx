/*
 * Shows the picture with a button over it that opens a sheet to take, choose or delete a photo. A
 * picked image goes up through `onProfilePictureChange`, a deletion through
 * `onDeleteProfilePicture`, and the parent answers with a new source. The section keeps no state
 * of its own, so it draws what the props say.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { EditIcon } from '~/app/atoms/icons/interfaceIcons';
import { type PickedImage, useImagePicker } from '~/app/atoms/PhotoPicker/useImagePicker';
import { usePhotoActionSheet } from '~/app/atoms/PhotoPicker/usePhotoActionSheet';
import { ProfileIcon } from '~/features/profile/ProfileIcon';

type ProfilePictureSectionProps = {
  /** An address, or a picture of the app's own. */
  profilePictureSource: string | number;
  /**
   * Follows the picture that shows, pending changes included: it turns false as soon as a deletion
   * is chosen, before anything is saved.
   */
  hasProfilePictureToDelete: boolean;
  onProfilePictureLoadError: () => void;
  /**
   * Receives the image after picking. The form only keeps it until the user saves.
   */
  onProfilePictureChange: (image: PickedImage) => void;
  onDeleteProfilePicture: () => void;
};

/**
 * Stands outside the component so that each render passes the same object to the picker.
 */
const cropperSettings = { hasCircularOverlay: false };

export function ProfilePictureSection({
  profilePictureSource,
  hasProfilePictureToDelete,
  onProfilePictureLoadError,
  onProfilePictureChange,
  onDeleteProfilePicture,
}: ProfilePictureSectionProps) {
  const { i18n } = useLingui();
  const { takePicture, chooseFromLibrary } = useImagePicker(onProfilePictureChange, 1, cropperSettings);
  const { onOpenActionSheet } = usePhotoActionSheet(takePicture, chooseFromLibrary, onDeleteProfilePicture, {
    canDeletePicture: hasProfilePictureToDelete,
    // Gives back an element instead of calling the function directly, because the title uses a
    // hook and needs React to render it.
    renderTitle: () => <ActionSheetTitle />,
  });
  return (
    <Frame>
      <Picture testID="profile-picture-image" source={profilePictureSource} onError={onProfilePictureLoadError} />
      <EditButton variant="secondary" accessibilityLabel={i18n._('Change your photo')} onPress={onOpenActionSheet}>
        {({ size, color }) => <EditIcon size={size} color={color} />}
      </EditButton>
    </Frame>
  );
}

function ActionSheetTitle() {
  const { i18n } = useLingui();
  return (
    <TitleRow>
      <ProfileIcon />
      <Title accessibilityRole="header">{i18n._('Change your photo')}</Title>
    </TitleRow>
  );
}

/**
 * Just as wide as the picture, so that the button's offset of -30px counts from the picture's edge
 * and not from the screen's.
 */
const Frame = styled.View`
  align-self: center;
  width: 100px;
  margin: ${({ theme }) => theme.margins.x8}px 0;
`;

/**
 * A radius of half the side, 50 of 100, makes the square a circle.
 */
const Picture = styled(AppImage)`
  width: 100px;
  height: 100px;
  border-radius: 50px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

/** Over the picture's lower right. */
const EditButton = styled(IconButton)`
  position: absolute;
  right: -30px;
  bottom: 0;
`;

const TitleRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  margin: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x2}px;
  padding-bottom: ${({ theme }) => theme.margins.x3}px;
  border-bottom-width: 1px;
  border-bottom-color: ${({ theme }) => theme.colors.background.separatorOverModal};
`;

/**
 * Takes the width that the icon leaves, so a long translation wraps inside the row.
 */
const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.modal};
`;
