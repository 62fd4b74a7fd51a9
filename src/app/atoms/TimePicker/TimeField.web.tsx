import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';

type TimeFieldProps = { width: number | string; initialValue: string; onChange: (time: string) => void };

/** The browser's own time input. It reports "HH:mm", or nothing while a part of the time is missing. */
export function TimeField({ width, initialValue, onChange }: TimeFieldProps) {
  const { i18n } = useLingui();
  const { colors, fonts, fontSizes, keyboardColor, margins } = useTheme();
  return (
    <input
      type="time"
      required
      aria-label={i18n._('Choose a time')}
      defaultValue={initialValue}
      onChange={event => event.target.value && onChange(event.target.value)}
      style={{
        width,
        maxWidth: '100%',
        boxSizing: 'border-box',
        padding: margins.x4,
        border: 0,
        background: 'none',
        color: colors.text.modal,
        colorScheme: keyboardColor,
        fontFamily: fonts.digits_XXL.textStyle.fontFamily,
        fontSize: fontSizes.s7,
        fontWeight: fonts.digits_XXL.textStyle.fontWeight,
        textAlign: 'center',
      }}
    />
  );
}
