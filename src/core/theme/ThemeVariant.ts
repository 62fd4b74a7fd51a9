/** What a user can choose. The two automatic ones follow the system's light or dark appearance. */
export const ThemeVariant = {
  LIGHT: 'light',
  DARK: 'dark',
  DARK_BLUE: 'dark-blue',
  LIGHT_BEIGE: 'light-beige',
  AUTOMATIC: 'automatic',
  AUTOMATIC_BLUE_BEIGE: 'automatic-blue-beige',
} as const;
export type ThemeVariant = (typeof ThemeVariant)[keyof typeof ThemeVariant];

/** The variants that have a theme of their own. */
export type FixedThemeVariant = Exclude<ThemeVariant, 'automatic' | 'automatic-blue-beige'>;
