import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import type { ThemeVariant } from '~/core/theme/ThemeVariant';
import { setThemeVariant, themeVariantSelector } from './localSettingsSlice';

/** The chosen variant, which may be an automatic one, and the one way to change it. */
export function useThemeVariant() {
  const dispatch = useDispatch();
  const themeVariant = useSelector(themeVariantSelector);

  const changeThemeVariant = useCallback(
    (variant: ThemeVariant) => {
      dispatch(setThemeVariant(variant));
      analytics.logChangeMyTheme({ themeVariant: variant });
    },
    [dispatch],
  );

  return { themeVariant, changeThemeVariant };
}
