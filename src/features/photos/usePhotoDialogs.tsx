import { useLingui } from '@lingui/react';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { useModal } from '~/app/atoms/Modal/useModal';
import type { TransformationPhoto } from './documents';
import { PhotoDatePicker } from './PhotoDatePicker';
import { useDeleteTransformationPhoto, useUpdateTransformationPhoto } from './useTransformationPhotoChanges';

/** Changing the photo's day and deleting it. The dialogs go with the photo, so their owner draws each photo by its `key`. */
export function usePhotoDialogs({ id, calendarDateOfTaking }: TransformationPhoto) {
  const { i18n } = useLingui();
  const datePicker = useModal();
  const deletion = useModal();
  const { updateTransformationPhotoDate, isLoading: isUpdating } = useUpdateTransformationPhoto(id);
  const { deleteTransformationPhoto, isLoading: isDeleting } = useDeleteTransformationPhoto(id);

  const dialogs = (
    <>
      {datePicker.isModalVisible && (
        <PhotoDatePicker
          title={i18n._('Change photo date')}
          initialCalendarDate={calendarDateOfTaking}
          isSubmitting={isUpdating}
          onSubmit={day => {
            void updateTransformationPhotoDate(day);
            datePicker.hideModal();
          }}
          onCancel={datePicker.hideModal}
        />
      )}
      <DeletionModal
        opened={deletion.isModalVisible}
        onCancel={deletion.hideModal}
        onSubmit={deleteTransformationPhoto}
        isSubmitting={isDeleting}
      />
    </>
  );
  return { askForDate: datePicker.showModal, askForDeletion: deletion.showModal, isDeleting, dialogs };
}
