import type { AppTheme } from '~/core/theme/createTheme';

/** Size that action buttons give their icons, in px. */
export const ACTION_LIST_ICON_SIZE = 24;

/**
 * Either all buttons fit at their largest width, or the last one that shows is cut in half,
 * which tells that the row scrolls.
 */
export function getActionButtonWidth(buttonCount: number, listWidth: number, { margins }: AppTheme) {
  const smallWidth = ACTION_LIST_ICON_SIZE + 2.5 * margins.x4;
  const largeWidth = ACTION_LIST_ICON_SIZE + 3.5 * margins.x4;
  if (buttonCount * largeWidth <= listWidth) return largeWidth;

  const widthWithHalfAButton = listWidth / (Math.floor(listWidth / largeWidth) + 0.5);
  if (widthWithHalfAButton <= largeWidth) return widthWithHalfAButton;
  return listWidth / (Math.floor(listWidth / smallWidth) + 0.5);
}
