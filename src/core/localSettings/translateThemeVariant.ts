import type { ThemeVariant } from '~/core/theme/ThemeVariant';

/** The themes' names, the same in every language. */
const labels: Record<ThemeVariant, string> = {
  light: 'Light',
  dark: 'Dark',
  'dark-blue': 'Steel blue',
  'light-beige': 'Vanilla shake',
  automatic: 'Auto (dark/light)',
  'automatic-blue-beige': 'Auto (blue/vanilla)',
};

export const translateThemeVariant = (themeVariant: ThemeVariant) => labels[themeVariant];
