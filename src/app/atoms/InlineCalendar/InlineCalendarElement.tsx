import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AnimatedAppText } from '~/app/atoms/AppText/AppText';
import { useCalendarDatePickerStyle } from './useCalendarDatePickerStyle';

export type InlineCalendarElementProps = {
  topLabel: string;
  bottomLabel: string;
  isSelected: boolean;
  /** The selection's style comes after it. */
  style?: ComponentProps<typeof Animated.View>['style'];
  disabled?: boolean;
  dimmed?: boolean;
  onPress: () => void;
  /** Cells with a colour keep the dot's place when they have none. */
  dotColor?: string;
  hasDot?: boolean;
};

/** A day, week or month in a row of them. */
export function InlineCalendarElement({
  topLabel,
  bottomLabel,
  isSelected,
  style,
  disabled = false,
  dimmed = false,
  onPress,
  dotColor,
  hasDot,
}: InlineCalendarElementProps) {
  const { containerStyle, firstLineTextStyle, secondLineTextStyle } = useCalendarDatePickerStyle(isSelected, dimmed);
  return (
    <AppPressable
      activeOpacity={1}
      accessibilityLabel={`${topLabel} ${bottomLabel}`}
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={disabled}
      onPress={onPress}
    >
      <Box style={[style, containerStyle]}>
        <TopLabel numberOfLines={1} allowFontScaling={false} style={firstLineTextStyle}>
          {topLabel}
        </TopLabel>
        <BottomLabel allowFontScaling={false} style={secondLineTextStyle}>
          {bottomLabel}
        </BottomLabel>
        {dotColor && (
          <DotPlace>
            <Dot style={{ backgroundColor: hasDot ? dotColor : 'transparent' }} />
          </DotPlace>
        )}
      </Box>
    </AppPressable>
  );
}

const Box = styled(Animated.View)`
  align-items: center;
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x2}px 0;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;

const TopLabel = styled(AnimatedAppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin-bottom: ${({ theme }) => theme.margins.x1}px;
`;

const BottomLabel = styled(AnimatedAppText)`
  ${({ theme }) => theme.fonts.body_M.css}
`;

const DotPlace = styled.View`
  flex-grow: 1;
  justify-content: center;
  margin-top: ${({ theme }) => theme.margins.x1}px;
`;

const Dot = styled.View`
  width: 8px;
  height: 8px;
  border-radius: 4px;
`;
