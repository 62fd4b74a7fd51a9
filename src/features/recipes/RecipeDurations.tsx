import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { FoodStepCookIcon, FoodStepPrepareIcon, HourglassIcon } from '~/app/atoms/icons/contentIcons';
import { getReadableDuration } from '~/core/dates/getReadableDuration';

type Durations = {
  preparationTimeInMinutes?: number | null;
  cookingTimeInMinutes?: number | null;
  restingTimeInMinutes?: number | null;
};

type RecipeDurationsProps = {
  recipeDurations: Durations;
  iconSize: number;
  /** That of the text when left out. */
  iconColor?: string;
  textStyle: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

const steps = [
  ['preparationTimeInMinutes', FoodStepPrepareIcon],
  ['cookingTimeInMinutes', FoodStepCookIcon],
  ['restingTimeInMinutes', HourglassIcon],
] as const;

/** How long a recipe takes to prepare, to cook and to rest. */
export function RecipeDurations({ recipeDurations, iconSize, iconColor, textStyle, style }: RecipeDurationsProps) {
  const { color } = StyleSheet.flatten(textStyle) ?? {};
  return (
    <Row style={style}>
      {steps.map(([name, Icon]) => {
        const minutes = recipeDurations[name];
        return minutes ? (
          <Step key={name}>
            <Icon size={iconSize} color={iconColor ?? (typeof color === 'string' ? color : undefined)} />
            <AppText style={textStyle}>{getReadableDuration(minutes * 60)}</AppText>
          </Step>
        ) : null;
      })}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  gap: ${({ theme }) => `${theme.margins.x1}px ${theme.margins.x4}px`};
`;

const Step = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;
