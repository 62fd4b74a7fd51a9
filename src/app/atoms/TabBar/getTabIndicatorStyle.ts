import { css } from 'styled-components/native';
import type { AppTheme } from '~/core/theme/createTheme';

const colors = { inHeader: 'tabBarIndicatorInHeader', inPage: 'tabBarIndicatorInPage' } as const;

/** The line under the current tab, as a rule of a styled component. */
export const getTabIndicatorStyle =
  (kind: keyof typeof colors) =>
  ({ theme }: { theme: AppTheme }) =>
    css`
    height: 4px;
    border-top-left-radius: ${theme.borderRadius.small}px;
    border-top-right-radius: ${theme.borderRadius.small}px;
    background-color: ${theme.colors.background[colors[kind]]};
  `;
