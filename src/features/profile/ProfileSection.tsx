import type { ReactNode } from 'react';
import styled, { type DefaultTheme } from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import { LabelPresentation } from '~/app/atoms/LabelPresentation/LabelPresentation';

export const getMyProfileSectionGap = ({ margins }: DefaultTheme) => margins.x8;

/** One titled part of the Profile tab. */
export const ProfileSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <Block>
    <Title label={title} />
    {children}
  </Block>
);

/** As high as its neighbours, even with little in it. */
export const ProfileCard = styled(Card)`
  min-height: 343px;
`;

const Block = styled.View`
  margin: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => getMyProfileSectionGap(theme)}px;
`;

const Title = styled(LabelPresentation)`
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;
