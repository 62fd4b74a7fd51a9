import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { DELETE_ALL_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS, firstSubsequentPrograms } from './documents';

/** Hides what is recommended after the latest program, and with it the section in which it stands. */
export function DeleteMySubsequentProgramsButton() {
  const { i18n } = useLingui();
  const { isModalVisible, showModal, hideModal } = useModal();
  const [deleteAll] = useChange(DELETE_ALL_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS);
  const [confirm, isDeleting] = useLoadingCallback(async () => {
    const { data } = await deleteAll(firstSubsequentPrograms);
    if (!data) return;
    void analytics.logResetMyRecommendedSubsequentPrograms();
    toast.showSuccess(i18n._('Your recommendations have been removed'), { shouldForceDisplayOnMainView: true });
  });
  return (
    <>
      <IconButton variant="secondary" accessibilityLabel={i18n._('Hide these recommendations')} onPress={showModal}>
        {({ color }) => <TrashIcon outline size={20} color={color} />}
      </IconButton>
      <DeletionModal
        opened={isModalVisible}
        title={i18n._('Do you really want to hide these recommendations?')}
        onCancel={hideModal}
        onSubmit={() => void confirm()}
        isSubmitting={isDeleting}
      />
    </>
  );
}
