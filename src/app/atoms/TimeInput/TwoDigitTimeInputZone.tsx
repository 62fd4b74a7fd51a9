import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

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
  const field = useRef<TextInput>(null);
  const [isActive, setIsActive] = useState(isAutoFocus);
  const [knownAutoFocus, setKnownAutoFocus] = useState(isAutoFocus);
  if (knownAutoFocus !== isAutoFocus) {
    setKnownAutoFocus(isAutoFocus);
    setIsActive(isAutoFocus);
  }

  function focus() {
    setIsActive(true);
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
      {/* Screen readers meet the field itself. */}
      <Digits aria-hidden allowFontScaling={false} suppressHighlighting $isActive={isActive} onPress={focus}>
        {value.padStart(2, '0')}
      </Digits>
    </View>
  );
}

const HiddenField = styled.TextInput`
  position: absolute;
  width: 100%;
  height: 0;
  padding: 0;
  opacity: 0;
`;

const Digits = styled(AppText)<{ $isActive: boolean }>`
  ${({ theme }) => theme.fonts.digits_XXL.css}
  padding-top: ${({ theme }) => theme.fonts.digits_XXL.fontVerticalOffset ?? 0}px;
  color: ${({ theme, $isActive }) => ($isActive ? theme.colors.text.modal : theme.colors.text.modalDisabled)};
`;
