import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { getActionPropsFromSubmitProps } from '~/app/atoms/Modal/getActionPropsFromSubmitProps';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type PickerModalProps = {
  opened: boolean;
  title?: string;
  onCancel: () => void;
  onSubmit: () => void;
  isSubmitting?: boolean;
  disabledConfirmButton?: boolean;
  submitLabel?: string;
  /** The picker. */
  children: ReactNode;
};

export function PickerModal({
  opened,
  title,
  onCancel,
  disabledConfirmButton,
  submitLabel,
  children,
  ...submitProps
}: PickerModalProps) {
  const { i18n } = useLingui();
  return (
    <ModalWithTitle noContentPadding visible={opened} onRequestClose={onCancel} title={title}>
      <Picker>{children}</Picker>
      <Footer>
        <AppButton
          title={submitLabel ?? i18n._('Confirm')}
          disabled={disabledConfirmButton}
          {...getActionPropsFromSubmitProps(submitProps)}
        />
      </Footer>
    </ModalWithTitle>
  );
}

const Picker = styled.View`
  width: 100%;
  padding: 0 ${({ theme }) => theme.margins.x1}px;
`;

const Footer = styled.View`
  width: 100%;
  padding: 0 ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x6}px;
`;
