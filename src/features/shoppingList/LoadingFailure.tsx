/*
 * Shows a general error message above a retry button. The caller owns the attempt: it starts one
 * in onRetry and may pass isRetrying to show the button as loading, which is left out where
 * another view replaces this one meanwhile.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';

/** In a dialog or on a card, for what could not be loaded. */
export function LoadingFailure({ onRetry, isRetrying }: { onRetry: () => void; isRetrying?: boolean }) {
  const { i18n } = useLingui();
  return (
    <Column>
      <Message>{i18n._('An unknown error occurred, please try again.')}</Message>
      <AppButton title={i18n._('Retry')} loading={isRetrying} onPress={onRetry} />
    </Column>
  );
}

const Column = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Message = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;
