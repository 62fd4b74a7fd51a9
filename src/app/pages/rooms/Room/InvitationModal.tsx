/*
 * Draws the dialog from which a link to the room is shared, with an optional choice to name the
 * sender in it. All state lives with the caller: InviteButtonModal makes the link, opens the share
 * sheet and hides the dialog once sharing has succeeded.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Checkbox } from '~/app/atoms/Checkbox/Checkbox';
import { CopyIcon } from '~/app/atoms/icons/callIcons';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type InvitationModalProps = {
  isModalVisible: boolean;
  hideModal: () => void;
  /**
   * True from the press until the link has been made and the share sheet has answered; the button
   * shows it as loading.
   */
  isSharing: boolean;
  onShare: () => void;
  /**
   * While this is undefined or empty, the checkbox row is left out.
   */
  myFirstName?: string;
  shouldShareFirstName: boolean;
  toggleShouldShareFirstName: () => void;
};

export function InvitationModal({
  isModalVisible,
  hideModal,
  isSharing,
  onShare,
  myFirstName,
  shouldShareFirstName,
  toggleShouldShareFirstName,
}: InvitationModalProps) {
  const { i18n } = useLingui();
  // Serves both as the checkbox's accessible name and as the visible text beside it. That text can
  // be pressed too, but is hidden from screen readers so that they don't meet the same choice
  // twice.
  const label = i18n._('Display your first name ({myFirstName}) in the invitation', { myFirstName });
  return (
    <ModalWithTitle title={i18n._('Invite a friend')} visible={isModalVisible} onRequestClose={hideModal}>
      <Content>
        <Text>{i18n._('Beware, this link is public, so share it only in private messages.')}</Text>
        {!!myFirstName && (
          <Row>
            <Checkbox
              accessibilityLabel={label}
              value={shouldShareFirstName}
              onValueChange={toggleShouldShareFirstName}
            />
            <Choice accessible={false} aria-hidden tabIndex={-1} onPress={toggleShouldShareFirstName}>
              <Text>{label}</Text>
            </Choice>
          </Row>
        )}
        <AppButton title={i18n._('Share link')} LeftComponent={CopyIcon} loading={isSharing} onPress={onShare} />
      </Content>
    </ModalWithTitle>
  );
}

const Content = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
`;

const Choice = styled(AppPressable)`
  flex: 1;
`;

const Text = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;
