import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { AppState, Platform } from 'react-native';
import { useActionSheet } from '~/app/atoms/ActionSheet/useActionSheet';
import { translateThemeVariant } from '~/core/localSettings/translateThemeVariant';
import { useThemeVariant } from '~/core/localSettings/useThemeVariant';
import { colorPalette } from '~/core/theme/baseTheme';
import { ThemeVariant } from '~/core/theme/ThemeVariant';
import { NavigationService } from '~/navigation/NavigationService';
import { showAlert } from '~/platform/alert';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { isTestLabAccount } from './isTestLabAccount';

const WINDOW_MS = 5000;
const RETURNS_NEEDED = 3;

const themeVariants = [
  ThemeVariant.LIGHT_BEIGE,
  ThemeVariant.DARK_BLUE,
  ThemeVariant.AUTOMATIC_BLUE_BEIGE,
  ThemeVariant.LIGHT,
  ThemeVariant.DARK,
  ThemeVariant.AUTOMATIC,
];

/** In builds with developer tools, three returns to the app within five seconds open the developer menu. */
export function useCheatcodesMenu() {
  const onOpenThemes = useThemeSheet();
  const hasJustShownMenu = useRef(false);

  const showMenu = useEffectEvent(() => {
    hasJustShownMenu.current = true;
    showAlert({
      title: 'Dev Menu',
      cancelable: true,
      buttons: [
        { text: 'Change theme', onPress: onOpenThemes },
        { text: 'Debug page', onPress: () => NavigationService.navigate('Debug') },
        { text: 'Cancel', style: 'cancel' },
      ],
    });
  });

  useEffect(() => {
    if (!env.FEATURE_FLAG_CHEAT_CODES) return;
    let returns = 0;

    function countReturn() {
      if (isTestLabAccount(identity.currentUser)) return;
      returns += 1;
      if (returns > 1) return;
      setTimeout(() => {
        if (returns >= RETURNS_NEEDED) showMenu();
        returns = 0;
      }, WINDOW_MS);
    }

    // A browser that plays Android has no "focus" event, so the real system decides.
    const subscription =
      Platform.OS === 'android'
        ? AppState.addEventListener('focus', () => {
            // Closing the menu gives the app the focus back.
            if (hasJustShownMenu.current) hasJustShownMenu.current = false;
            else countReturn();
          })
        : AppState.addEventListener('change', state => {
            if (state === 'active') countReturn();
          });
    return () => subscription.remove();
  }, []);
}

/** The themes, the one in use greyed. */
function useThemeSheet() {
  const { themeVariant, changeThemeVariant } = useThemeVariant();
  const choices = useMemo(
    () =>
      themeVariants.map(variant => ({
        label: translateThemeVariant(variant),
        onPress: () => changeThemeVariant(variant),
        isDestructive: variant === themeVariant,
      })),
    [themeVariant, changeThemeVariant],
  );
  return useActionSheet({ choices, destructiveColor: colorPalette.darkGray }).onOpenActionSheet;
}
