import type { AppTheme } from '~/core/theme/createTheme';

/** Padding of keyboard dialogs. Owners align their own content with it. */
export const getModalPadding = ({ margins }: AppTheme) => margins.x6;
