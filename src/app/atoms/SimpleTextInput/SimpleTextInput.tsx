import type { Ref } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import { getSelectionColor } from './getSelectionColor';

export type SimpleTextInputProps = TextInputProps & {
  ref?: Ref<TextInput>;
  /** Gives the field its keyboard and what the phone proposes to fill in. */
  type?: 'email' | 'password';
  startWithLowerCase?: boolean;
  /** Of the text and, unless it has its own, of the placeholder. */
  color: string;
};

/** The bare field in the theme's look. Give it an `accessibilityLabel`. */
export function SimpleTextInput({ type, startWithLowerCase = false, color, style, ...props }: SimpleTextInputProps) {
  const theme = useTheme();
  return (
    <TextInput
      autoCapitalize={startWithLowerCase ? 'none' : 'sentences'}
      autoComplete={type}
      keyboardType={type === 'email' ? 'email-address' : 'default'}
      placeholderTextColor={color}
      selectionColor={getSelectionColor(theme, color)}
      keyboardAppearance={theme.keyboardColor}
      style={[{ color, fontFamily: theme.fontFamily.main, outlineStyle: 'solid', outlineWidth: 0 }, style]}
      {...props}
      // A browser's field knows no other press.
      {...(Platform.OS === 'web' && { onClick: props.onPressIn })}
    />
  );
}
