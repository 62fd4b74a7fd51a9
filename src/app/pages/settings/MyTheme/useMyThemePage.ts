import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { useThemeVariant } from '~/core/localSettings/useThemeVariant';
import { ThemeVariant } from '~/core/theme/ThemeVariant';

const automaticVariants: ThemeVariant[] = [ThemeVariant.AUTOMATIC, ThemeVariant.AUTOMATIC_BLUE_BEIGE];
const blueAndBeige: ThemeVariant[] = [ThemeVariant.DARK_BLUE, ThemeVariant.LIGHT_BEIGE];

export function useMyThemePage() {
  const { themeVariant, changeThemeVariant } = useThemeVariant();
  const { themeVariant: actualThemeVariant } = useTheme();
  const isAutomatic = automaticVariants.includes(themeVariant);
  useLogVisit({ logVisit: analytics.logMyThemeVisit, logLeave: analytics.logMyThemeLeave });

  /** Switched off, the theme on screen stays. Switched on, the pair of the chosen theme follows the system. */
  function toggleAutomatic() {
    if (isAutomatic) changeThemeVariant(actualThemeVariant);
    else if (blueAndBeige.includes(themeVariant)) changeThemeVariant(ThemeVariant.AUTOMATIC_BLUE_BEIGE);
    else changeThemeVariant(ThemeVariant.AUTOMATIC);
  }

  return { actualThemeVariant, isAutomatic, toggleAutomatic, changeThemeVariant };
}
