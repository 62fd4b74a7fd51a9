/*
 * Combines the chosen theme variant with the current colour scheme into one theme, and passes each
 * new result to `setLastAppliedTheme` once the render is committed.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useSafeColorScheme } from '~/core/hooks/useSafeColorScheme';
import { themeVariantSelector } from '~/core/localSettings/localSettingsSlice';
import { setLastAppliedTheme } from './getTheme';
import { inferTheme } from './inferTheme';

export function useThemeForProvider() {
  const theme = inferTheme(useSelector(themeVariantSelector), useSafeColorScheme());
  useEffect(() => setLastAppliedTheme(theme), [theme]);
  return { theme };
}
