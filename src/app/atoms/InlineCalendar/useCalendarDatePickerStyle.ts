import { useMemo } from 'react';
import { useTheme } from 'styled-components/native';

/** The colours of a day cell. */
export function useCalendarDatePickerStyle(isSelected: boolean, dimmed: boolean) {
  const { colors } = useTheme();
  const backgroundColor = isSelected ? colors.background.components.CalendarDatePickerElementActive : undefined;
  const color = dimmed ? colors.text.cardDisabled : colors.text.card;

  return useMemo(() => {
    const textStyle = { color };
    return { containerStyle: { backgroundColor }, firstLineTextStyle: textStyle, secondLineTextStyle: textStyle };
  }, [backgroundColor, color]);
}
