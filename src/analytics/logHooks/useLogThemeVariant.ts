import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { themeVariantSelector } from '~/core/localSettings/localSettingsSlice';

/** The variant that the user chose, which may be automatic, and the one in use. */
export function useLogThemeVariant() {
  const chosenVariant = useSelector(themeVariantSelector);
  const { themeVariant } = useTheme();

  useEffect(() => void analytics.setUserProperty('theme_variant', chosenVariant), [chosenVariant]);
  useEffect(() => void analytics.setUserProperty('current_theme_variant', themeVariant), [themeVariant]);
}
