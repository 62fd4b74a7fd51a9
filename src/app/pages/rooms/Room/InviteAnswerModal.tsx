/*
 * Shows an invited person who is calling and lets them accept or decline. Accepting starts the
 * connection and hides the dialog; declining is left wholly to the caller. The wording comes from
 * `describeInvitation`, based on the sender's first name.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Modal } from '~/app/atoms/Modal/Modal';
import { useModal } from '~/app/atoms/Modal/useModal';
import { describeInvitation } from './describeInvitation';

type InviteAnswerModalProps = {
  connect: () => Promise<void>;
  isInitiator?: boolean;
  senderFirstName?: string;
  /**
   * The dialog doesn't hide itself after this call. RoomPage removes the whole page here, and the
   * dialog goes with it.
   */
  onDecline: () => void;
};

/** Asks who was invited, before anybody sees or hears them. It stays until it is answered. */
export function InviteAnswerModal({ connect, isInitiator, senderFirstName, onDecline }: InviteAnswerModalProps) {
  const { i18n } = useLingui();
  // The strict comparison matters: an undefined `isInitiator` doesn't open the dialog, only an
  // explicit false does.
  const { isModalVisible, hideModal } = useModal(isInitiator === false);
  const { title, message } = describeInvitation(senderFirstName);
  return (
    <Modal visible={isModalVisible} aria-label={title} containerStyle={{ width: '100%' }}>
      <Dialog>
        <Title accessibilityRole="header">{title}</Title>
        <Text>{message}</Text>
        <AppButton
          title={i18n._('Accept')}
          onPress={() => {
            // Not awaited, so the dialog goes at once while the connection is still being made.
            void connect();
            hideModal();
          }}
        />
        <AppButton outline title={i18n._('Decline')} onPress={onDecline} />
      </Dialog>
    </Modal>
  );
}

const Dialog = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x6}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Text = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;
