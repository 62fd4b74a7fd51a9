import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

const ICON_SIZE = 24;

export type FactIcon = ReactNode | ((icon: { size: number; color: string }) => ReactNode);

type IconPresentationProps = { text: string | { localized: string }; children: FactIcon };

/** One fact of a program or session, after the icon that stands for its kind. */
export const IconPresentation = ({ text, children }: IconPresentationProps) => (
  <FactRow icon={children}>
    <FactText>{typeof text === 'string' ? text : text.localized}</FactText>
  </FactRow>
);

export function FactRow({ icon, children }: { icon: FactIcon; children: ReactNode }) {
  const color = useTheme().colors.text.iconOverPage;
  return (
    <Row>
      {typeof icon === 'function' ? icon({ size: ICON_SIZE, color }) : icon}
      <Texts>{children}</Texts>
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
  margin: ${({ theme }) => theme.margins.x1}px 0;
`;

const Texts = styled.View`
  flex: 1;
`;

export const FactText = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ theme }) => theme.colors.text.overPage};
`;
