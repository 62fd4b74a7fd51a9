/*
 * Draws a dialog that asks the user to turn battery optimization off, and leaves every decision to
 * its parent through two callbacks.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type BatterySaverModalProps = { opened: boolean; onCancel: () => void; onSubmit: () => void };

/**
 * Keeps no state of its own: it stays until the parent sets `opened` to false. A close request
 * from the modal counts as Cancel. Settings calls only `onSubmit`, so the parent has to close the
 * dialog in that case too.
 */
export function BatterySaverModal({ opened, onCancel, onSubmit }: BatterySaverModalProps) {
  const { i18n } = useLingui();
  return (
    <ModalWithTitle visible={opened} onRequestClose={onCancel} title={i18n._('Battery Saver Mode')}>
      <Message>
        {i18n._('To ensure notifications are delivered, please disable battery optimization for the app.')}
      </Message>
      <Buttons>
        <AppButton buttonSize="SMALL" outline title={i18n._('Cancel')} onPress={onCancel} />
        <AppButton buttonSize="SMALL" title={i18n._('Settings')} onPress={onSubmit} />
      </Buttons>
    </ModalWithTitle>
  );
}

const Message = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
  color: ${({ theme }) => theme.colors.text.modal};
  text-align: center;
`;

/**
 * Wraps, so that long translations put the buttons below each other instead of squeezing them into
 * one row.
 */
const Buttons = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
