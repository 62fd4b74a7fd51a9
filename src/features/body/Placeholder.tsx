import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

type PlaceholderProps = { title: string; subtitle: string; style?: StyleProp<ViewStyle> };

/** A dark pane that says how to begin, over what will be there then. */
export const Placeholder = ({ title, subtitle, style }: PlaceholderProps) => (
  <Pane style={style}>
    <Line $isBold>{title}</Line>
    <Line>{subtitle}</Line>
  </Pane>
);

const Pane = styled.View`
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x5}px;
  background-color: rgba(28, 28, 28, 0.7);
`;

const Line = styled(AppText)<{ $isBold?: boolean }>`
  font-weight: ${({ theme, $isBold }) => theme.fontWeights[$isBold ? 'bold' : 'regular']};
  font-size: ${({ theme }) => theme.fontSizes.s2}px;
  line-height: ${({ theme }) => theme.margins.x6}px;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
