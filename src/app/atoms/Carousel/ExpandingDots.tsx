import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { AnimatedDot, type DotOptions } from './AnimatedDot';

type ExpandingDotsProps = DotOptions & {
  scrollX: SharedValue<number>;
  numberOfDots: number;
  containerStyle?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
};

/** One dot a slide: the current one's is wide and dark. */
export const ExpandingDots = ({ numberOfDots, containerStyle, dotStyle, ...dot }: ExpandingDotsProps) => (
  <Row style={containerStyle} aria-hidden>
    {Array.from({ length: numberOfDots }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
      <AnimatedDot key={index} index={index} style={dotStyle} {...dot} />
    ))}
  </Row>
);

const Row = styled.View`
  flex-direction: row;
`;
