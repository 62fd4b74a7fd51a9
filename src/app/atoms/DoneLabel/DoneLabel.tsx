import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { DoneIcon } from '~/app/atoms/icons/interfaceIcons';

export function DoneLabel() {
  const { i18n } = useLingui();
  return (
    <Row>
      <Label>{i18n._('Done')}</Label>
      <DoneIcon done size={22} doneFillColor={useTheme().colors.text.success} />
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: center;
`;

const Label = styled(AppText)`
  margin-right: ${({ theme }) => theme.margins.x2}px;
  color: ${({ theme }) => theme.colors.text.success};
`;
