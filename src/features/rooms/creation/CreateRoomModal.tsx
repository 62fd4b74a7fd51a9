/*
 * Draws the dialog that explains training together and offers one button to create the room. It
 * holds no state: visibility, loading and both actions come from its parent, which also decides
 * when it closes after a press.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type CreateRoomModalProps = {
  isModalVisible: boolean;
  hideModal: () => void;
  onCreateRoom: () => void;
  loading: boolean;
};

export function CreateRoomModal({ isModalVisible, hideModal, onCreateRoom, loading }: CreateRoomModalProps) {
  const { i18n } = useLingui();
  return (
    <ModalWithTitle title={i18n._('Create visio')} visible={isModalVisible} onRequestClose={hideModal}>
      <Explanation>
        {i18n._(
          "You can train with a zestmate who has the QRN visio app! If you can't hear the sound, use Bluetooth headphones for greater comfort.",
        )}
      </Explanation>
      <AppButton title={i18n._('Create')} loading={loading} onPress={onCreateRoom} />
    </ModalWithTitle>
  );
}

/**
 * Declared below its use, which works because CreateRoomModal reads it only when it renders, after
 * the module has been evaluated.
 */
const Explanation = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  margin-bottom: ${({ theme }) => theme.margins.x3}px;
  color: ${({ theme }) => theme.colors.text.modal};
`;
