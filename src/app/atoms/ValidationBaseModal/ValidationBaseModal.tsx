import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithKeyboard } from '~/app/atoms/ModalWithKeyboard/ModalWithKeyboard';

type ValidationBaseModalProps = {
  title: string;
  description?: string;
  testId: string;
  children?: ReactNode;
  onCancel: () => void;
  onConfirm: () => void;
  confirmLabel?: string;
  /** Adds a skip link. It stays pressable during its own spinner: ignore a second press while the first one runs. */
  onSkip?: () => void;
  skipLabel?: string;
  isVisible: boolean;
  isConfirmActionDisabled?: boolean;
  isConfirming?: boolean;
  isSkipping?: boolean;
  hideButtons?: boolean;
};

export function ValidationBaseModal({
  title,
  description,
  testId,
  children,
  onCancel,
  onConfirm,
  confirmLabel,
  onSkip,
  skipLabel,
  isVisible,
  isConfirmActionDisabled = false,
  isConfirming = false,
  isSkipping = false,
  hideButtons = false,
}: ValidationBaseModalProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  return (
    <ModalWithKeyboard title={title} isVisible={isVisible} onClose={onCancel}>
      {!!description && <Description>{description}</Description>}
      {children}
      {!hideButtons && (
        <ConfirmButton
          testID={`Confirm-${testId}`}
          title={confirmLabel || i18n._('Confirm')}
          onPress={onConfirm}
          loading={isConfirming}
          disabled={isConfirmActionDisabled || isSkipping}
        />
      )}
      {!hideButtons && onSkip && (
        <SkipLink
          testID={`Skip-${title}`}
          text={skipLabel || i18n._('Skip')}
          color={colors.text.modal}
          onPress={onSkip}
          loading={isSkipping}
          disabled={isConfirming}
        />
      )}
    </ModalWithKeyboard>
  );
}

const Description = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  margin: ${({ theme }) => theme.margins.x4}px 0 ${({ theme }) => theme.margins.x2}px;
  color: ${({ theme }) => theme.colors.text.modal};
`;

const ConfirmButton = styled(AppButton)`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;

const SkipLink = styled(AppLinkTouchable)`
  margin-top: ${({ theme }) => theme.margins.x3}px;
  padding-bottom: 0;
`;
