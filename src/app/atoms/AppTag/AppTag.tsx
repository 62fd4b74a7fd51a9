import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from 'react-native';
import styled, { css, useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

/** What the tag is drawn over, and how the theme calls its colours there. */
const tokens = { overCard: 'TagOverCard', overImage: 'TagOverImage', overPage: 'TagOverPage' } as const;

type TagContext = keyof typeof tokens;

type AppTagProps = {
  name: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Draws an outline in place of the surface. */
  inverted?: boolean;
  textStyle?: StyleProp<TextStyle>;
  context: TagContext;
};

export function AppTag({ name, onPress, style, inverted = false, textStyle, context }: AppTagProps) {
  const { colors, hitSlops } = useTheme();
  const token = tokens[context];
  const textColor = colors.text.components[inverted ? (`${token}Inverted` as const) : token];
  const label = (
    <Name $color={textColor} style={textStyle}>
      {name.toLowerCase()}
    </Name>
  );
  const chip = { style, $context: context, $outlineColor: inverted ? textColor : undefined };
  if (!onPress) return <Chip {...chip}>{label}</Chip>;
  return (
    <PressableChip {...chip} hitSlop={hitSlops.s1} onPress={onPress}>
      {label}
    </PressableChip>
  );
}

const BORDER_WIDTH = 1.5;

type ChipProps = { $context: TagContext; $outlineColor?: string };

const chipStyle = css<ChipProps>`
  flex-direction: row;
  align-items: center;
  margin: ${({ theme }) => `${theme.margins.x2}px ${theme.margins.x2}px 0 0`};
  padding: ${({ theme: { margins }, $context }) =>
    `${margins.x1}px ${$context === 'overCard' ? margins.x2 : margins.x4}px`};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme, $context }) => theme.colors.background.components[tokens[$context]]};
  ${({ theme, $outlineColor }) =>
    $outlineColor &&
    css`
      padding-top: ${theme.margins.x1 - BORDER_WIDTH}px;
      padding-bottom: ${theme.margins.x1 - BORDER_WIDTH}px;
      border: ${BORDER_WIDTH}px solid ${$outlineColor};
      background-color: transparent;
    `}
`;

const Chip = styled(View)<ChipProps>`
  ${chipStyle}
`;

const PressableChip = styled(AppPressable)<ChipProps>`
  ${chipStyle}
  ${({ theme }) => getShadowStyle('buttonMain', theme)}
`;

const Name = styled(AppText)<{ $color: string }>`
  color: ${({ $color }) => $color};
  text-transform: capitalize;
`;
