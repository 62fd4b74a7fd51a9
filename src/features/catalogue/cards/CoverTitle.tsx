import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps, ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** Darkens the lower end of a picture for what stands there. */
export const ThumbnailInfoGradient = ({ children }: { children?: ReactNode }) =>
  children ? (
    <Gradient colors={['#1C1C1C00', '#1C1C1CFF']} pointerEvents="none">
      {children}
    </Gradient>
  ) : null;

type CoverTitleProps = Omit<ComponentProps<typeof AppText>, 'children'> & { children: string };

/** A title painted over a picture. A single long word shrinks where it can't wrap. */
export function CoverTitle({ children, ...props }: CoverTitleProps) {
  const isSingleWord = !children.trim().includes(' ');
  return (
    <Title
      allowFontScaling={false}
      numberOfLines={isSingleWord ? 1 : undefined}
      adjustsFontSizeToFit={isSingleWord}
      minimumFontScale={0.5}
      {...props}
    >
      {children}
    </Title>
  );
}

const Gradient = styled(LinearGradient)`
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  color: ${({ theme }) => theme.colors.text.overMedia};
  text-align: center;
`;
