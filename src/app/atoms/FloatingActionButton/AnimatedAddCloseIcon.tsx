import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { useAnimatedProgression } from './useAnimatedProgression';

const LINE_LENGTH = 16;

/** A plus that turns into a cross. */
export function AnimatedAddCloseIcon({ isOpen }: { isOpen: boolean }) {
  const { lineAnimatedStyle, addCloseAnimatedStyle } = useAddCloseIconAnimation(isOpen);
  return (
    <Holder style={addCloseAnimatedStyle}>
      <HorizontalLine style={lineAnimatedStyle} />
      <VerticalLine style={lineAnimatedStyle} />
    </Holder>
  );
}

function useAddCloseIconAnimation(isOpen: boolean) {
  const { IconButtonPrimary, IconButtonSecondary } = useTheme().colors.text.components;
  const { animatedIsOpen } = useAnimatedProgression(isOpen);

  const lineAnimatedStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(animatedIsOpen.value, [0, 1], [IconButtonPrimary, IconButtonSecondary]),
  }));
  const addCloseAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${45 * animatedIsOpen.value}deg` }],
  }));
  return { lineAnimatedStyle, addCloseAnimatedStyle };
}

const Holder = styled(Animated.View)`
  align-items: center;
  justify-content: center;
`;

const Line = styled(Animated.View)`
  position: absolute;
  width: 3px;
  height: 3px;
  border-radius: 3px;
`;

const HorizontalLine = styled(Line)`
  width: ${LINE_LENGTH}px;
`;

const VerticalLine = styled(Line)`
  height: ${LINE_LENGTH}px;
`;
