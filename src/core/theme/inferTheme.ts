import { Appearance } from 'react-native';
import { darkBlueTheme } from './darkBlueTheme';
import { darkTheme } from './darkTheme';
import { lightBeigeTheme } from './lightBeigeTheme';
import { lightTheme } from './lightTheme';
import { ThemeVariant } from './ThemeVariant';

/** The theme to apply. An unknown variant counts as "automatic"; without any colour scheme, the dark theme wins. */
export function inferTheme(themeVariant?: string, colorScheme?: string | null) {
  const isLight = (colorScheme || Appearance.getColorScheme()) === 'light';
  switch (themeVariant) {
    case ThemeVariant.LIGHT_BEIGE:
      return lightBeigeTheme;
    case ThemeVariant.DARK_BLUE:
      return darkBlueTheme;
    case ThemeVariant.DARK:
      return darkTheme;
    case ThemeVariant.LIGHT:
      return lightTheme;
    case ThemeVariant.AUTOMATIC_BLUE_BEIGE:
      return isLight ? lightBeigeTheme : darkBlueTheme;
    default:
      return isLight ? lightTheme : darkTheme;
  }
}
