import { useContext, useRef, useState } from 'react';
import { Platform, type TextInput, View } from 'react-native';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { AutoFocusContext } from '~/app/atoms/ModalWithKeyboard/AutoFocusTextInputInModalProvider';

type TwoDigitTimeInputZoneProps = {
  accessibilityLabel: string;
  /** Empty for an empty zone. */
  value: string;
  onChangeText: (text: string) => void;
  isAutoFocus?: boolean;
  onInputPress?: () => void;
};

/** Two large digits over the text field that takes them. Larger ones would leave no room for three zones. */
export function TwoDigitTimeInputZone({
  accessibilityLabel,
  value,
  onChangeText,
  isAutoFocus = false,
  onInputPress,
}: TwoDigitTimeInputZoneProps) {
  // Browsers give a field no focus before its dialog shows: then the dialog does.
  const dialogField = useContext(AutoFocusContext)?.textInputRef;
  const ownField = useRef<TextInput>(null);
  const field = (isAutoFocus && dialogField) || ownField;
  const [isActive, setIsActive] = useState(false);
  const digits = value.padStart(2, '0');

  function focus() {
    field.current?.focus();
    onInputPress?.();
  }

  return (
    <View>
      <HiddenField
        ref={field}
        accessibilityLabel={accessibilityLabel}
        keyboardType="number-pad"
        maxLength={2}
        selectTextOnFocus
        placeholder="00"
        value={value}
        onChangeText={onChangeText}
        autoFocus={isAutoFocus}
        onFocus={() => setIsActive(true)}
        onBlur={() => setIsActive(false)}
      />
      <AppPressable activeOpacity={1} onPress={focus} {...describe(accessibilityLabel, digits)}>
        <Digits allowFontScaling={false} $isActive={isActive}>
          {digits}
        </Digits>
      </AppPressable>
    </View>
  );
}

/** Phones' screen readers skip a field that can't be seen, and press the digits instead. In browsers they meet the field. */
const describe = (label: string, value: string) =>
  Platform.OS === 'web'
    ? { 'aria-hidden': true, tabIndex: -1 as const }
    : { accessibilityLabel: label, 'aria-valuetext': value };

/** Android gives a field without a height no focus. */
const HiddenField = styled.TextInput`
  position: absolute;
  width: 100%;
  height: 1px;
  padding: 0;
  opacity: 0;
`;

const Digits = styled(AppText)<{ $isActive: boolean }>`
  ${({ theme }) => theme.fonts.digits_XXL.css}
  padding-top: ${({ theme }) => theme.fonts.digits_XXL.fontVerticalOffset ?? 0}px;
  color: ${({ theme, $isActive }) => ($isActive ? theme.colors.text.modal : theme.colors.text.modalDisabled)};
`;
