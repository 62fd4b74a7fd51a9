import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type EraseDownloadOfflineVideoModalProps = { isVisible: boolean; hideModal: () => void; remove: () => void };

/** Asks before a video goes from the device. */
export function EraseDownloadOfflineVideoModal({ isVisible, hideModal, remove }: EraseDownloadOfflineVideoModalProps) {
  const { i18n } = useLingui();

  function confirm() {
    hideModal();
    remove();
  }

  return (
    <ModalWithTitle title={i18n._('Remove stored video?')} visible={isVisible} onRequestClose={hideModal}>
      <Buttons>
        <AppButton title={i18n._('Keep')} outline onPress={hideModal} />
        <AppButton title={i18n._('Remove')} LeftComponent={OutlineTrash} onPress={confirm} />
      </Buttons>
    </ModalWithTitle>
  );
}

const OutlineTrash = ({ color }: { color: string }) => <TrashIcon outline size={20} color={color} />;

const Buttons = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x2}px;
`;
