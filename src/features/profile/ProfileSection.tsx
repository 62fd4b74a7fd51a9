import type { ComponentProps, ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import { LabelPresentation } from '~/app/atoms/LabelPresentation/LabelPresentation';
import { AddButton } from '~/app/atoms/RoundButton/AddButton';
import type { AppTheme } from '~/core/theme/createTheme';

/** Between the sections of the Profile tab. */
export const getMyProfileSectionGap = ({ margins }: AppTheme) => margins.x8;

/** A titled part of the Profile tab. */
export function ProfileSection({ title, children }: { title: string; children: ReactNode }) {
  const { margins } = useTheme();
  return (
    <Section>
      <LabelPresentation label={title} style={{ marginBottom: margins.x4 }} />
      {children}
    </Section>
  );
}

const Section = styled.View`
  margin: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => getMyProfileSectionGap(theme)}px;
`;

const MIN_HEIGHT = 343;

export const ProfileCard = ({ style, ...props }: ComponentProps<typeof Card>) => (
  <Card {...props} style={[{ minHeight: MIN_HEIGHT }, style]} />
);

const ADD_BUTTON_SIZE = 56;

/** Leads from a card to where the user adds to it. */
export function ProfileCardAddButton(props: Pick<ComponentProps<typeof AddButton>, 'accessibilityLabel' | 'onPress'>) {
  const { background, text } = useTheme().colors;
  return (
    <AddButton
      {...props}
      size={ADD_BUTTON_SIZE}
      color={background.buttonMain}
      iconColor={text.overButtonMain}
      withShadow
    />
  );
}
