import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';

export const VerticalSeparator = ({ style, color }: { style?: StyleProp<ViewStyle>; color: string }) => (
  <Line $color={color} style={style} />
);

const Line = styled.View<{ $color: string }>`
  width: 1px;
  align-self: stretch;
  background-color: ${({ $color }) => $color};
`;
