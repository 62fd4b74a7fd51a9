import { useLingui } from '@lingui/react';
import { useEffect } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { InsetShadows } from '~/app/atoms/InsetShadows/InsetShadows';

type ProgressionBarProps = {
  /** In percent. */
  progressionValue: number;
  style?: StyleProp<ViewStyle>;
  /** Writes the value after the bar, if there is a `textStyle`. */
  withText?: boolean;
  textStyle?: StyleProp<TextStyle>;
  fillColor?: string;
  /** Moves to each new value, and from empty to the first. */
  animated?: boolean;
};

export function ProgressionBar({
  progressionValue,
  style,
  withText,
  textStyle,
  fillColor,
  animated,
}: ProgressionBarProps) {
  const { i18n } = useLingui();
  const percentage = `${progressionValue}%` as const;
  return (
    <Row
      style={style}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={i18n._('Progress')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={progressionValue}
    >
      <Track>
        <InsetShadows shadowColor="black" shadowOpacity={0.4} shadowOffset={{ width: 0, height: 4 }} shadowRadius={5} />
        {animated ? (
          <AnimatedFill progressionValue={progressionValue} fillColor={fillColor} />
        ) : (
          <Fill $color={fillColor} style={{ width: percentage }} />
        )}
      </Track>
      {withText && textStyle && <Percentage style={textStyle}>{percentage}</Percentage>}
    </Row>
  );
}

/** As wide as the track, and shifted to its left by what is missing. */
function AnimatedFill({ progressionValue, fillColor }: Pick<ProgressionBarProps, 'progressionValue' | 'fillColor'>) {
  const progress = useSharedValue(0);

  useEffect(() => {
    progress.value = withTiming(progressionValue, { duration: 200 });
  }, [progress, progressionValue]);

  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: `${progress.value - 100}%` }] }));
  return <Fill $color={fillColor} style={[{ width: '100%' }, shift]} />;
}

const HEIGHT = 8;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  width: 100%;
`;

const Track = styled.View`
  flex: 1;
  height: ${HEIGHT}px;
  border-radius: ${HEIGHT / 2}px;
  overflow: hidden;
  background-color: ${({ theme }) => theme.colors.background.components.ProgressionBar};
`;

const Fill = styled(Animated.View)<{ $color?: string }>`
  position: absolute;
  height: ${HEIGHT}px;
  border-radius: ${HEIGHT / 2}px;
  background-color: ${({ theme, $color }) => $color ?? theme.colors.background.components.ProgressionBarFilling};
`;

const Percentage = styled(AppText)`
  margin-left: ${({ theme }) => theme.margins.x2}px;
`;
