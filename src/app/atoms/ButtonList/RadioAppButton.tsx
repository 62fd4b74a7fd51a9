/*
 * Draws one radio option on top of the app's button. The one `selected` flag drives both the
 * checked state told to assistive technology and the look, so the two can't drift apart.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import type { ButtonVariant } from '~/core/theme/createTheme';

type RadioAppButtonProps = {
  text: string;
  selected: boolean;
  onPress: () => void;
  /** Colours of the selected button. */
  selectedButtonTheme?: ButtonVariant;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function RadioAppButton({ text, selected, selectedButtonTheme = 'primary', ...props }: RadioAppButtonProps) {
  return (
    <StartButton
      accessibilityRole="radio"
      aria-checked={selected}
      title={text}
      variant={selected ? selectedButtonTheme : 'tertiary'}
      outline={!selected}
      buttonSize="SMALL"
      isSelectable
      {...props}
    />
  );
}

/**
 * Without this a parent that stretches its children, React Native's default, would widen the
 * button in a column.
 */
const StartButton = styled(AppButton)`
  align-self: flex-start;
`;
