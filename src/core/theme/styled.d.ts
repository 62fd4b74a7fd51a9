/*
 * Types the `theme` that styled components receive as `AppTheme`.
 */
import type { AppTheme } from './createTheme';

declare module 'styled-components/native' {
  export interface DefaultTheme extends AppTheme {}
}
