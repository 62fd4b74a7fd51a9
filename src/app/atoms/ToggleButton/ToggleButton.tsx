import { useEffect } from 'react';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';

const KNOB_TRAVEL = 16;

type ToggleButtonProps = Omit<AppPressableProps, 'children'> & {
  isToggled: boolean;
  /** What it switches, for screen readers. */
  accessibilityLabel: string;
};

/** A switch. Its owner flips `isToggled` on press. */
export function ToggleButton({ isToggled, ...props }: ToggleButtonProps) {
  const { hitSlops } = useTheme();
  const { fadeOut, fadeIn, slide } = useToggleAnimation(isToggled);
  return (
    <Frame accessibilityRole="switch" aria-checked={isToggled} activeOpacity={0.8} hitSlop={hitSlops.s2} {...props}>
      <OffTrack style={fadeOut} />
      <OnTrack style={fadeIn} />
      <OffKnob style={[fadeOut, slide]} />
      <OnKnob style={[fadeIn, slide]} />
    </Frame>
  );
}

/** The spring swings past its end: the knob stays on the track, and what has faded out stays away. */
function useToggleAnimation(isToggled: boolean) {
  const progress = useSharedValue(isToggled ? 1 : 0);
  useEffect(() => {
    progress.value = withSpring(isToggled ? 1 : 0);
  }, [isToggled, progress]);

  const fadeOut = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, 1], [1, 0], Extrapolation.CLAMP),
  }));
  const fadeIn = useAnimatedStyle(() => ({ opacity: progress.value }));
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(progress.value, [0, 1], [0, KNOB_TRAVEL], Extrapolation.CLAMP) }],
  }));
  return { fadeOut, fadeIn, slide };
}

const Frame = styled(AppPressable)`
  width: 40px;
  height: 24px;
`;

const Track = styled(Animated.View)`
  position: absolute;
  width: 40px;
  height: 24px;
  border-radius: 100px;
`;

const OffTrack = styled(Track)`
  border: 1.5px solid ${({ theme }) => theme.buttonsColors.primary.backgroundColor};
`;

const OnTrack = styled(Track)`
  background-color: ${({ theme }) => theme.buttonsColors.primary.backgroundColor};
`;

const Knob = styled(Animated.View)`
  position: absolute;
  top: 4px;
  left: 4px;
  width: 16px;
  height: 16px;
  border-radius: 8px;
`;

const OffKnob = styled(Knob)`
  background-color: ${({ theme }) => theme.buttonsColors.primary.backgroundColor};
`;

const OnKnob = styled(Knob)`
  border: 1.5px solid ${({ theme }) => theme.buttonsColors.primary.textColor};
  background-color: ${({ theme }) => theme.buttonsColors.primary.textColor};
`;
