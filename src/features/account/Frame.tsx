import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';

/** A titled card. */
export const Frame = ({ title, children }: { title: string; children?: ReactNode }) => (
  <Card>
    <Title accessibilityRole="header">{title}</Title>
    {children}
  </Card>
);

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;
