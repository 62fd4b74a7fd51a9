/*
 * Shows up to three durations of a recipe, each with its icon, in a row that wraps when it runs
 * out of width. The fixed list of steps decides order and icon, and the recipe supplies the
 * minutes under the same names.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { FoodStepCookIcon, FoodStepPrepareIcon, HourglassIcon } from '~/app/atoms/icons/contentIcons';
import { getReadableDuration } from '~/core/dates/getReadableDuration';

/** In minutes. */
type Durations = {
  /**
   * Null and 0 are treated alike: the step is left out.
   */
  preparationTime: number | null;
  cookingTime: number | null;
  restingTime: number | null;
};

type RecipeDurationsProps = {
  recipeDurations: Durations;
  iconSize: number;
  /** That of the text when left out. */
  iconColor?: string;
  textStyle: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * The order here is the order on screen. `as const` keeps the names literal, so they can index the
 * durations.
 */
const steps = [
  ['preparationTime', FoodStepPrepareIcon],
  ['cookingTime', FoodStepCookIcon],
  ['restingTime', HourglassIcon],
] as const;

/** How long a recipe takes to prepare, to cook and to rest. */
export function RecipeDurations({ recipeDurations, iconSize, iconColor, textStyle, style }: RecipeDurationsProps) {
  // The text style may be nested arrays or nothing at all, hence the flattening and the empty
  // fallback. A colour that is not a string is not passed to the icon.
  const { color } = StyleSheet.flatten(textStyle) ?? {};
  return (
    <Row style={style}>
      {steps.map(([name, Icon]) => {
        const minutes = recipeDurations[name];
        // The formatter is given seconds: 75 minutes go in as 4500 and come out as "1h15".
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
  row-gap: ${({ theme }) => theme.margins.x1}px;
  column-gap: ${({ theme }) => theme.margins.x4}px;
`;

const Step = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;
