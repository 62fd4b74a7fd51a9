import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

type NumberIconProps = {
  /** In px. */
  size: number;
  number: number;
  /** Gives the disc its colour. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const NumberIcon = ({ size, number, style, textStyle }: NumberIconProps) => (
  <Disc $size={size} style={style}>
    <Digits allowFontScaling={false} style={textStyle}>
      {number}
    </Digits>
  </Disc>
);

const Disc = styled.View<{ $size: number }>`
  align-items: center;
  justify-content: center;
  width: ${({ $size }) => $size}px;
  height: ${({ $size }) => $size}px;
  border-radius: ${({ $size }) => $size / 2}px;
`;

const Digits = styled(AppText)`
  text-align: center;
`;
