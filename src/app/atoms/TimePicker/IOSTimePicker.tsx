import { useLingui } from '@lingui/react';
import DateTimePicker from '@react-native-community/datetimepicker';
import { format } from 'date-fns';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import type { IOSTimePickerProps } from './types';

/** The system's time wheel. */
export function IOSTimePicker({ width, initialValue, onTimeChange }: IOSTimePickerProps) {
  const { i18n } = useLingui();
  const theme = useTheme();
  const [value, setValue] = useState(initialValue);
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      locale={i18n.locale}
      themeVariant={theme.datePickerIOSThemeVariant}
      style={{ width }}
      value={value}
      onValueChange={(_, date) => {
        setValue(date);
        onTimeChange(format(date, 'HH:mm'));
      }}
    />
  );
}
