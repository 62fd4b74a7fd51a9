import { useLingui } from '@lingui/react';
import { useImperativeHandle, useRef } from 'react';
import { Platform, type StyleProp, type TextInput, useWindowDimensions, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ErrorText } from '~/app/atoms/ErrorText/ErrorText';
import { EyeIconBarred } from '~/app/atoms/icons/interfaceIcons';
import { SimpleTextInput, type SimpleTextInputProps } from '~/app/atoms/SimpleTextInput/SimpleTextInput';
import type { AppTheme } from '~/core/theme/createTheme';
import { os } from '~/platform/os';
import { useHidePasswordState } from './useHidePasswordState';
import { useTextInputFocus } from './useTextInputFocus';

export type AppTextInputProps = Omit<SimpleTextInputProps, 'style' | 'color'> & {
  /** Of the area around the box. */
  style?: StyleProp<ViewStyle>;
  /** The title, once the field has the focus or a text. Otherwise that is the placeholder. */
  focusedPlaceholder?: string;
  /** Shown under the box. */
  error?: string | null;
  colorVariant?: keyof AppTheme['colors']['textInput'];
  /** Android gets a password's first letters wrong while it hides them: the field starts with the password shown. */
  enableAndroidWorkaroundSecureTextEntry?: boolean;
};

/** The outlined field of forms, with a title, an error and, for passwords, an eye. */
export function AppTextInput({
  ref,
  type,
  style,
  value,
  placeholder,
  focusedPlaceholder,
  editable = true,
  error,
  colorVariant = 'overPage',
  onFocus: parentOnFocus,
  onBlur: parentOnBlur,
  enableAndroidWorkaroundSecureTextEntry,
  multiline,
  ...props
}: AppTextInputProps) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  const { fontScale } = useWindowDimensions();
  const { border, borderFocused, text, title: titleColor } = colors.textInput[colorVariant];
  const { hidePassword, onShowPasswordButtonPress } = useHidePasswordState({
    type,
    enableAndroidWorkaroundSecureTextEntry,
  });
  const { isFocused, onFocus, onBlur } = useTextInputFocus({
    autoFocus: props.autoFocus,
    parentOnFocus,
    parentOnBlur,
  });
  const inputRef = useRef<TextInput>(null);
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => inputRef.current, []);

  const title = focusedPlaceholder || placeholder;
  const isTitleShown = !!title && (!!value || isFocused);
  const isPassword = type === 'password';
  /** Without any, Android draws a hidden password in another font. */
  const placeholderInFocus = isPassword && os === 'android' ? ' ' : undefined;

  return (
    <AppPressable
      style={style}
      accessible={false}
      accessibilityRole={undefined}
      tabIndex={-1}
      activeOpacity={1}
      onPress={() => inputRef.current?.focus()}
    >
      <Box
        $borderColor={error ? colors.text.error : isFocused ? borderFocused : border}
        $height={multiline ? undefined : 56 * fontScale}
        $isEditable={editable}
        $isTitleShown={isTitleShown}
      >
        {isTitleShown && <Title $color={titleColor}>{title}</Title>}
        <Input
          accessible
          accessibilityLabel={title}
          aria-invalid={!!error}
          ref={inputRef}
          type={type}
          value={value}
          placeholder={isFocused ? placeholderInFocus : placeholder}
          secureTextEntry={hidePassword}
          color={text}
          multiline={multiline}
          {...props}
          editable={editable}
          onFocus={onFocus}
          onBlur={onBlur}
          $isTitleShown={isTitleShown}
          $hasEye={isPassword}
        />
        {isPassword && (
          <EyeToggle
            accessibilityLabel={hidePassword ? i18n._('Show the password') : i18n._('Hide the password')}
            hitSlop={hitSlops.s1}
            onPress={onShowPasswordButtonPress}
          >
            <EyeIconBarred color={text} size={24} isClosed={hidePassword} />
          </EyeToggle>
        )}
      </Box>
      {!!error && <FieldError>{error}</FieldError>}
    </AppPressable>
  );
}

type BoxProps = { $borderColor: string; $height?: number; $isEditable: boolean; $isTitleShown: boolean };

const Box = styled.View<BoxProps>`
  justify-content: center;
  ${({ $height }) => ($height ? `height: ${$height}px;` : '')}
  padding: ${({ theme, $isTitleShown }) => theme.margins[$isTitleShown ? 'x2' : 'x4']}px
    ${({ theme }) => theme.margins.x4}px;
  border: 1.5px solid ${({ $borderColor }) => $borderColor};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  opacity: ${({ $isEditable }) => ($isEditable ? 1 : 0.4)};
`;

const Title = styled(AppText).attrs({ numberOfLines: 1 })<{ $color: string }>`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ $color }) => $color};
`;

/** Android's own field keeps some space around its text. */
const Input = styled(SimpleTextInput)<{ $isTitleShown: boolean; $hasEye: boolean }>`
  padding: ${({ theme }) => theme.fonts.body_M.fontVerticalOffset ?? 0}px 0;
  font-size: ${({ theme }) => theme.fonts.body_M.textStyle.fontSize}px;
  ${({ theme, $hasEye }) => ($hasEye ? `padding-right: ${theme.margins.x8}px;` : '')}
  ${({ $isTitleShown }) => (Platform.OS === 'android' ? `margin-left: -4px; ${$isTitleShown ? 'margin-top: -6px;' : ''}` : '')}
`;

const EyeToggle = styled(AppPressable)`
  position: absolute;
  right: ${({ theme }) => theme.margins.x3}px;
  bottom: 16px;
`;

const FieldError = styled(ErrorText)`
  margin-top: ${({ theme }) => theme.margins.x1}px;
`;
