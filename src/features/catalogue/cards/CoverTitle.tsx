import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, type ReactNode, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { overPictureStyle } from './cardSurface';

/** Darkens the lower end of a picture for what stands there. */
export const ThumbnailInfoGradient = ({ children }: { children?: ReactNode }) =>
  children ? (
    <Gradient colors={['#1C1C1C00', '#1C1C1CFF']} pointerEvents="none">
      {children}
    </Gradient>
  ) : null;

type CoverTitleProps = Omit<ComponentProps<typeof AppText>, 'children'> & { children: string };

/** A title painted over a picture. It shrinks where its longest word would break, down to half its size. */
export function CoverTitle({ children, style, ...props }: CoverTitleProps) {
  const [width, setWidth] = useState<number>();
  const { fontSize, lineHeight = fontSize } = useTheme().fonts.title_XXL.textStyle;
  const words = children.trim().split(/\s+/);
  const longestWord = Math.max(...words.map(word => word.length)) * fontSize * LETTER_WIDTH;
  const isSingleWord = words.length === 1;
  // The estimate may fall short. A single word can also be left to the system, but Android shrinks what fits, too.
  const neededWidth = isSingleWord ? longestWord / 0.8 : longestWord;
  const scale = width ? Math.min(Math.max(width / longestWord, 0.5), 1) : 1;
  return (
    <Title
      allowFontScaling={false}
      numberOfLines={Math.min(words.length, 3)}
      adjustsFontSizeToFit={isSingleWord && neededWidth > (width ?? NARROWEST_TITLE)}
      minimumFontScale={0.5}
      // Most titles fit every card, and needn't be measured.
      onLayout={neededWidth > NARROWEST_TITLE ? ({ nativeEvent }) => setWidth(nativeEvent.layout.width) : undefined}
      style={[scale < 1 && { fontSize: fontSize * scale, lineHeight: lineHeight * scale }, style]}
      {...props}
    >
      {children}
    </Title>
  );
}

/** On the smallest cards, in px. */
const NARROWEST_TITLE = 75;

/** Of a bold letter, on average, in parts of the font's size. */
const LETTER_WIDTH = 0.6;

const Gradient = styled(LinearGradient)`
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  ${overPictureStyle}
  text-align: center;
`;
