import { Platform } from 'react-native';
import type { AppTheme } from '~/core/theme/createTheme';

/** Colour of a text input's cursor and selection. Android paints the selection solid, so there it must differ from the text. */
export function getSelectionColor(theme: AppTheme, textColor: string) {
  return Platform.OS === 'android' ? theme.colors.background.indicator : textColor;
}
