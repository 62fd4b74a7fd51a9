import { type ComponentType, memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

type Props = {
  title: string;
  iconColor: string;
  textColor: string;
  TabIcon: ComponentType<{ size: number; color: string }>;
  titleLines?: number;
  style?: StyleProp<ViewStyle>;
};

/** "Entraînement" then fits a tab of the smallest phones. Android shrinks titles that fit, too, when told to fit them. */
const MAX_FONT_SCALE = 1.15;

/** An icon over its title. */
export const TabItem = memo(({ title, iconColor, textColor, TabIcon, titleLines = 1, style }: Props) => (
  <Column style={style}>
    <TabIcon size={24} color={iconColor} />
    <Title $color={textColor} numberOfLines={titleLines} maxFontSizeMultiplier={MAX_FONT_SCALE}>
      {title}
    </Title>
  </Column>
));

const Column = styled.View`
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Title = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.body_XS.css}
  width: 100%;
  text-align: center;
  color: ${({ $color }) => $color};
`;
