import type { AppTheme } from './createTheme';
import { inferTheme } from './inferTheme';

let lastAppliedTheme: AppTheme | undefined;

/** The applied theme, for code outside components. Components use `useTheme`. */
export function getTheme() {
  lastAppliedTheme ??= inferTheme();
  return lastAppliedTheme;
}

export function setLastAppliedTheme(theme: AppTheme) {
  lastAppliedTheme = theme;
}
