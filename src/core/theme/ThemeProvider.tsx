import type { ReactNode } from 'react';
import { ThemeProvider as StyledThemeProvider } from 'styled-components/native';
import { useThemeForProvider } from './useThemeForProvider';

/** Gives the tree the theme that the user chose. To force one on a screen, nest the styling library's own provider. */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const { theme } = useThemeForProvider();
  return <StyledThemeProvider theme={theme}>{children}</StyledThemeProvider>;
}
