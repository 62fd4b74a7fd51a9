import { useLingui } from '@lingui/react';
import { useIsFocused } from '@react-navigation/native';
import { useTheme } from 'styled-components/native';
import { AddPhotoButton } from '~/app/atoms/PhotoPicker/AddPhotoButton';
import { useImagePicker } from '~/app/atoms/PhotoPicker/useImagePicker';
import { usePhotoActionSheet } from '~/app/atoms/PhotoPicker/usePhotoActionSheet';
import { PhotoDatePicker } from './PhotoDatePicker';
import { useAddTransformationPhotoForm } from './useAddTransformationPhotoForm';
import { useAddTransformationPhoto } from './useTransformationPhotoChanges';
import { TRANSFORMATION_PHOTO_ASPECT_RATIO } from './viewers/ViewerFrame';

const PICKER_SETTINGS = { hasCircularOverlay: false };

/** Asks for a photo, then for its day. */
export function AddTransformationPhotoButton() {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const isFocused = useIsFocused();
  const { addTransformationPhoto, isLoading } = useAddTransformationPhoto();
  const { photoToDate, onImagePick, onSubmit, onCancel } = useAddTransformationPhotoForm(addTransformationPhoto);
  const { takePicture, chooseFromLibrary } = useImagePicker(
    onImagePick,
    TRANSFORMATION_PHOTO_ASPECT_RATIO,
    PICKER_SETTINGS,
  );
  const { onOpenActionSheet } = usePhotoActionSheet(takePicture, chooseFromLibrary);
  return (
    <>
      <AddPhotoButton
        size={56}
        iconSize={20}
        color={colors.background.buttonMain}
        iconColor={colors.text.overButtonMain}
        withShadow
        isLoading={isLoading}
        onPress={onOpenActionSheet}
      />
      {photoToDate && isFocused && (
        <PhotoDatePicker
          key={photoToDate.idempotencyKey}
          title={i18n._("Photo's date of taking")}
          initialCalendarDate={photoToDate.calendarDateOfTaking}
          onSubmit={onSubmit}
          onCancel={onCancel}
        />
      )}
    </>
  );
}
