import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

type LabelPresentationProps = {
  label: string;
  /** Writes "Welcome to" before the label. */
  welcome?: boolean;
  style?: StyleProp<ViewStyle>;
  actionNode?: ReactNode;
};

/** The title of a section, with an action beside it. */
export function LabelPresentation({ label, welcome, style, actionNode }: LabelPresentationProps) {
  const { i18n } = useLingui();
  return (
    <Row style={style}>
      <Title accessibilityRole="header" numberOfLines={2}>
        {welcome ? `${i18n._('Welcome to')} ${label}` : label}
      </Title>
      {actionNode && <Action>{actionNode}</Action>}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  margin-top: ${({ theme }) => theme.margins.x3}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
`;

const Action = styled.View`
  align-items: center;
  justify-content: center;
  margin-left: ${({ theme }) => theme.margins.x4}px;
`;
