import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getActionPropsFromSubmitProps } from '~/app/atoms/Modal/getActionPropsFromSubmitProps';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';

type DeletionModalProps = {
  opened: boolean;
  title?: string;
  description?: string;
  onCancel: () => void;
  onSubmit: () => void;
  isSubmitting?: boolean;
};

/** Asks before something goes. The cross, a press outside and the back button cancel. */
export function DeletionModal({ opened, title, description, onCancel, ...submitProps }: DeletionModalProps) {
  const { i18n } = useLingui();
  return (
    <ModalWithTitle
      visible={opened}
      onRequestClose={onCancel}
      title={title || i18n._('Are you sure you want to delete?')}
    >
      {!!description && <Description>{description}</Description>}
      <AppButton title={i18n._('Confirm')} {...getActionPropsFromSubmitProps(submitProps)} />
    </ModalWithTitle>
  );
}

const Description = styled(AppText)`
  width: 100%;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
  font-size: ${({ theme }) => theme.fontSizes.s2}px;
  color: ${({ theme }) => theme.colors.deprecated_actionColor};
`;
