/*
 * Tells the user that the shopping list has reached its limit and offers to edit it or to leave
 * things as they are. Visibility belongs to the caller: each way out goes through hideModal, and
 * the dialog keeps no state of its own.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { navigate } from '~/navigation/navigate';

/** Stands in place of what would add one recipe too many. */
export function FullShoppingListModal({ isVisible, hideModal }: { isVisible: boolean; hideModal: () => void }) {
  const { i18n } = useLingui();

  // Navigating does not change isVisible, so the dialog has to be hidden explicitly or the caller
  // would still hold it open.
  function edit() {
    navigate('MyShoppingList', { origin: 'update-full-shopping-list-modal' });
    hideModal();
  }

  return (
    <ModalWithTitle
      title={i18n._('Your shopping list is already full!')}
      visible={isVisible}
      onRequestClose={hideModal}
    >
      <Content>
        <Paragraph>{i18n._("You've reached the limit of available recipes in your shopping list.")}</Paragraph>
        <Paragraph>{i18n._('Modify your current recipe list if you want to add this one.')}</Paragraph>
        <AppButton title={i18n._('Edit')} onPress={edit} />
        <AppButton outline title={i18n._('OK')} onPress={hideModal} />
      </Content>
    </ModalWithTitle>
  );
}

const Content = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Paragraph = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;
