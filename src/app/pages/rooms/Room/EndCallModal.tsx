/*
 * Asks for confirmation before the user leaves a room. The dialog keeps no state: its owner shows
 * it through `isModalVisible` and supplies the two callbacks, as StreamActionButtons does with the
 * stream's own `endCall`. Dismissing it calls `hideModal` alone, so the call goes on.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { PhoneIcon } from '~/app/atoms/icons/callIcons';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type EndCallModalProps = { isModalVisible: boolean; hideModal: () => void; endCall: () => void };

export function EndCallModal({ isModalVisible, hideModal, endCall }: EndCallModalProps) {
  const { i18n } = useLingui();
  return (
    <ModalWithTitle title={i18n._('Leave room')} visible={isModalVisible} onRequestClose={hideModal}>
      <Question>{i18n._('Are you sure you want to leave this room ?')}</Question>
      <AppButton
        variant="destructive"
        title={i18n._('Leave')}
        LeftComponent={PhoneIcon}
        onPress={() => {
          // Ending the call doesn't hide the dialog by itself, so both callbacks run in the same
          // press.
          endCall();
          hideModal();
        }}
      />
    </ModalWithTitle>
  );
}

const Question = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  width: 100%;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
  color: ${({ theme }) => theme.colors.text.modal};
`;
