import { Platform } from 'react-native';
import { css } from 'styled-components/native';
import type { AppTheme } from '~/core/theme/createTheme';

export type ShadowName = keyof AppTheme['boxShadows'];

/** The one way to draw a theme shadow: a piece of a styled component's rules. Android has its own kind of shadows. */
export function getShadowStyle(name: ShadowName, theme: AppTheme) {
  const { shadow, android_elevation, android_shadowColor } = theme.boxShadows[name];
  return Platform.select({
    android: css`
      elevation: ${android_elevation};
      shadow-color: ${android_shadowColor};
    `,
    default: css`
      box-shadow: ${shadow};
    `,
  });
}
