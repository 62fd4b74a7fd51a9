import { getIconButtonSizePixels } from '~/app/atoms/IconButton/iconButtonSizes';
import type { AppTheme } from '~/core/theme/createTheme';

/** Diameter of the main button. Pages pad their lists by it and by the space under it. */
export const BUTTON_SIZE = getIconButtonSizePixels('big').total;
export const SMALL_BUTTON_SIZE = getIconButtonSizePixels('medium').total;

/** Between the main button and the safe area's bottom edge. */
export const getFloatingButtonBottomSpace = ({ margins }: AppTheme) => margins.x4;
