/*
 * Gives both sign-up forms the same head and spacing: Blocks parts the large groups, Fields what
 * belongs together within one.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AuthFormTitle } from '~/features/auth/AuthFormTitle';
import { GlobalErrorText } from '~/features/auth/GlobalErrorText';

/**
 * An empty string counts as no error.
 */
export function FormHead({ error }: { error?: string }) {
  const { i18n } = useLingui();
  return (
    <Fields>
      <AuthFormTitle>{i18n._('Account info')}</AuthFormTitle>
      {!!error && <GlobalErrorText>{error}</GlobalErrorText>}
    </Fields>
  );
}

export const Blocks = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
`;

export const Fields = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;
