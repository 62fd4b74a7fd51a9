import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

/** A text that stays readable over any photo. */
export const DateTag = ({ date, style }: { date: string; style?: StyleProp<ViewStyle> }) => (
  <Pill style={style} pointerEvents="none">
    <Label>{date}</Label>
  </Pill>
);

const Pill = styled.View`
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x1}px ${({ theme }) => theme.margins.x2}px;
  border-radius: 999px;
  background-color: ${({ theme }) => theme.colors.text.overMedia};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_S.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overLightMedia};
`;
